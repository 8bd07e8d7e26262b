/*
 * Binds activity id 17 to its bundle and its main prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 17, bundleName: "ActPlayPairs", prefabPath: "Prefab/ActPlayPairsView" });
