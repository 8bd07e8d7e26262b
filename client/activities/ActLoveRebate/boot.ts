/*
 * Binds activity 24 to its bundle and its page when loaded.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 24, bundleName: "ActLoveRebate", prefabPath: "Prefab/ActLoveRebateView" });
