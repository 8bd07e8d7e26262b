/*
 * Binds each festival's activity id to its bundle, whose name also gives the prefab:
 * `ActLoveRebate` opens `Prefab/ActLoveRebateView`.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

const festivals = {
  ActLoveRebate: 24,
  ActNationalRebate: 30,
  ActHalloweenRebate: 35,
  ActWinterRebate: 39,
  ActNewYearRebate: 44,
  ActLunarYearRebate: 49,
};

for (const [bundleName, actId] of Object.entries(festivals)) {
  bindActivity({ actId, bundleName, prefabPath: `Prefab/${bundleName}View` });
}
