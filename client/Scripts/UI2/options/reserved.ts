import { page, popup } from "../UIType";

/** Registry names that nothing opens. */
export const reservedViews = {
  // The table, the activity page and the gift-pack page put these three prefabs up themselves.
  Dead: popup("Game", "Prefab/Ending/Dead", { modal: false, animation: null }),
  ActMidAutumn: page("ActMidAutumn", "Prefab/ActMidAutumn", { animation: null }),
  ActGiftPackViewLimit: page("ActGiftPack", "Prefab/ActGiftPackViewLimit", {
    animation: null,
    autoRelease: true,
  }),
  // These two have no screen.
  HighLevelGameRecords: page("GameExample", "Prefab/HighLevelGameRecords", { autoRelease: true }),
  PartyNotRealName: popup("Party", "Prefab/PartyNotRealName"),
};
