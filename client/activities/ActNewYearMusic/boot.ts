/*
 * Binds activity id 45 to its bundle and its main prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 45, bundleName: "ActNewYearMusic", prefabPath: "Prefab/ActNewYearMusicView" });
