/*
 * Binds activity 52 to its bundle and its page's prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 52, bundleName: "ActLunarYearLimit", prefabPath: "Prefab/ActLunarYearLimit" });
