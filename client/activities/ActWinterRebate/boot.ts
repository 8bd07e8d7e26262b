/*
 * Registers activity 39 with its bundle and its view's prefab path.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 39, bundleName: "ActWinterRebate", prefabPath: "Prefab/ActWinterRebateView" });
