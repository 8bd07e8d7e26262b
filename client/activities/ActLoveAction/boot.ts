/*
 * Binds activity 26 to its bundle and its page when loaded.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 26, bundleName: "ActLoveAction", prefabPath: "Prefab/ActLoveAction" });
