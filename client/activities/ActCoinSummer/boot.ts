/*
 * Ties activity 21 to its bundle and its view's prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 21, bundleName: "ActCoinSummer", prefabPath: "Prefab/ActCoinSummerView" });
