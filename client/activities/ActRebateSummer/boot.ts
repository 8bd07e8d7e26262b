/*
 * Importing this module binds activity 20 to its bundle and prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 20, bundleName: "ActRebateSummer", prefabPath: "Prefab/ActRebateSummerView" });
