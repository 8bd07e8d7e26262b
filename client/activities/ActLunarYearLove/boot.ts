/*
 * Binds activity 50 to its bundle and prefab on loading.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 50, bundleName: "ActLunarYearLove", prefabPath: "Prefab/ActLunarYearLove" });
