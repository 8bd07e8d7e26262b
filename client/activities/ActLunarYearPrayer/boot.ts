/*
 * Binds activity 53 to its bundle and view prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 53, bundleName: "ActLunarYearPrayer", prefabPath: "Prefab/ActLunarYearPrayerView" });
