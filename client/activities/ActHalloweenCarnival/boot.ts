/*
 * Binds activity 34 to its bundle and prefab on import.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({
  actId: 34,
  bundleName: "ActHalloweenCarnival",
  prefabPath: "Prefab/ActHalloweenCarnivalView",
});
