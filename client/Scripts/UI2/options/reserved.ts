import { page, popup } from "../UIType";

/** Names that nothing opens. The table shows its death screen by itself; the other two have no screen at all. */
export const reservedViews = {
  Dead: popup("Game", "Prefab/Ending/Dead", { modal: false, animation: null }),
  HighLevelGameRecords: page("GameExample", "Prefab/HighLevelGameRecords", { autoRelease: true }),
  PartyNotRealName: popup("Party", "Prefab/PartyNotRealName"),
};
