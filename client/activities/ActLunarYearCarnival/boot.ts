/*
 * Binds activity 48 to its bundle and its page's prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({
  actId: 48,
  bundleName: "ActLunarYearCarnival",
  prefabPath: "Prefab/ActLunarYearCarnivalView",
});
