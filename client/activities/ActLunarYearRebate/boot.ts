/*
 * Binds activity 49 to its bundle and view prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 49, bundleName: "ActLunarYearRebate", prefabPath: "Prefab/ActLunarYearRebateView" });
