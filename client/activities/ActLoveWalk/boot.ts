/*
 * Binds activity 25 to its bundle and its page's prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 25, bundleName: "ActLoveWalk", prefabPath: "Prefab/ActLoveWalk" });
