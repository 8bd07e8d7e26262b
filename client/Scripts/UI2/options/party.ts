import { page, popup, sheet } from "../UIType";

/** Party voice rooms. */
export const partyViews = {
  // Party
  Party: page("Party", "Prefab/Party", { animation: null }),
  FindMateSelector: popup("Party", "Prefab/FindMateSelector"),
  FindMateSuccess: popup("Party", "Prefab/FindMateSuccess/FindMateSuccess"),
  PartySwitchConfirm: popup("Party", "Prefab/PartySwitchConfirm", {
    animation: null,
    closeOnModalTap: false,
  }),
  PartyUnsitConfirm: popup("Party", "Prefab/PartyUnsitConfirm", { animation: null, closeOnModalTap: false }),
  PartyMusicWidget: popup("Party", "Prefab/PartyMusicWidget", { modal: false, animation: null }),
  PartyCreate: sheet("Party", "Prefab/PartyCreate"),
  PartyMemberList: sheet("Party", "Prefab/PartyMemberList"),
  FindMateUpPrice: sheet("Party", "Prefab/FindMateUpPrice"),
  InputMateRequire: sheet("Party", "Prefab/InputMateRequire"),
  PartySeatManage: sheet("Party", "Prefab/PartySeatManage"),
  ReportOrDelete: sheet("Party", "Prefab/ReportOrDelete"),
  PartyEmojiList: sheet("Party", "Prefab/PartyEmojiList", { modalOpacity: 0 }),
  PartySetting: sheet("Party", "Prefab/PartySetting", { modalOpacity: 0 }),
  PartyMusic: sheet("Party", "Prefab/PartyMusic/PartyMusic", { modalOpacity: 0 }),
};
