/*
 * Binds activity 29 to its bundle and view prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 29, bundleName: "ActNationalCarnival", prefabPath: "Prefab/ActNationalCarnivalView" });
