import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import { page, popup, within } from "../UIType";

/** Registry names that nothing opens. */
export const reservedViews = mergeTables(
  // The table, the activity page and the gift-pack page put these three prefabs up themselves.
  within("Game/Prefab/Ending", { Dead: popup({ modal: false, animation: null }) }),
  within("ActMidAutumn", { ActMidAutumn: page({ animation: null }) }),
  within("ActGiftPack", { ActGiftPackViewLimit: page({ animation: null, autoRelease: true }) }),
  // These two have no screen.
  within("GameExample", { HighLevelGameRecords: page({ autoRelease: true }) }),
  within("Party", { PartyNotRealName: popup() }),
);
