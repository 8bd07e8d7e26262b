/*
 * Importing this module binds activity 15 to its bundle and prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 15, bundleName: "ActRebate", prefabPath: "Prefab/ActRebateView" });
