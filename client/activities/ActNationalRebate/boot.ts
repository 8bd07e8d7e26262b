/*
 * Binds activity 30 to its bundle and view prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 30, bundleName: "ActNationalRebate", prefabPath: "Prefab/ActNationalRebateView" });
