/*
 * Binds each festival's activity id to its bundle and view, so `ActLoveCarnival` opens
 * `Prefab/ActLoveCarnivalView`.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

const festivals = {
  ActLoveCarnival: 23,
  ActNationalCarnival: 29,
  ActHalloweenCarnival: 34,
  ActWinterCarnival: 38,
  ActNewYearCarnival: 43,
  ActLunarYearCarnival: 48,
};

for (const [bundleName, actId] of Object.entries(festivals)) {
  bindActivity({ actId, bundleName, prefabPath: `Prefab/${bundleName}View` });
}
