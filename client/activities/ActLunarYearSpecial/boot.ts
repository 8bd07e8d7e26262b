/*
 * Binds activity 51 to its bundle and view prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 51, bundleName: "ActLunarYearSpecial", prefabPath: "Prefab/ActLunarYearSpecialView" });
