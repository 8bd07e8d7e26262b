/*
 * Binds activity id 44 to its bundle and its main prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 44, bundleName: "ActNewYearRebate", prefabPath: "Prefab/ActNewYearRebateView" });
