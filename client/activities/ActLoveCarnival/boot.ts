/*
 * Binds activity 23 to its bundle and its page when loaded.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 23, bundleName: "ActLoveCarnival", prefabPath: "Prefab/ActLoveCarnivalView" });
