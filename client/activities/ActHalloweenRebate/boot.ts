/*
 * Binds activity 35 to its bundle and prefab on import.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 35, bundleName: "ActHalloweenRebate", prefabPath: "Prefab/ActHalloweenRebateView" });
