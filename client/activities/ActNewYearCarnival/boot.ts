/*
 * Binds activity 43 to its bundle and its main prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 43, bundleName: "ActNewYearCarnival", prefabPath: "Prefab/ActNewYearCarnivalView" });
