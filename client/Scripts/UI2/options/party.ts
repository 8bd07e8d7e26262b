import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { PartyCreate } from "client/social/Party/Scripts/Create/PartyCreate";
import type { PartySetting } from "client/social/Party/Scripts/Create/PartySetting";
import type { FindMateSelector } from "client/social/Party/Scripts/FindMate/FindMateSelector";
import type { FindMateSuccess } from "client/social/Party/Scripts/FindMate/FindMateSuccess";
import type { InputMateRequire } from "client/social/Party/Scripts/FindMate/Requirement";
import type { UpPrice } from "client/social/Party/Scripts/FindMate/UpPrice";
import type { ReportOrDelete } from "client/social/Party/Scripts/Friend/ReportOrDelete";
import type { PartyMemberList } from "client/social/Party/Scripts/Members/PartyMemberList";
import type { PartyMusic } from "client/social/Party/Scripts/Music/PartyMusic";
import type { PartySwitchConfirm, PartyUnsitConfirm } from "client/social/Party/Scripts/PartyConfirms";
import type { Party } from "client/social/Party/Scripts/Room/Party";
import type { PartyEmojiList } from "client/social/Party/Scripts/Seat/PartyEmojiList";
import type { PartySeatManage } from "client/social/Party/Scripts/Seat/PartySeatManage";
import { page, popup, sheet, within } from "../UIType";

/** Party voice rooms. */
export const partyViews = mergeTables(
  within("Party", {
    Party: page<Party>({ animation: null }),
    FindMateSelector: popup<FindMateSelector>(),
    PartySwitchConfirm: popup<PartySwitchConfirm>({ animation: null, closeOnModalTap: false }),
    PartyUnsitConfirm: popup<PartyUnsitConfirm>({ animation: null, closeOnModalTap: false }),
    PartyMusicWidget: popup({ modal: false, animation: null }),
    PartyCreate: sheet<PartyCreate>(),
    PartyMemberList: sheet<PartyMemberList>(),
    FindMateUpPrice: sheet<UpPrice>(),
    InputMateRequire: sheet<InputMateRequire>(),
    PartySeatManage: sheet<PartySeatManage>(),
    ReportOrDelete: sheet<ReportOrDelete>(),
    PartyEmojiList: sheet<PartyEmojiList>({ modalOpacity: 0 }),
    PartySetting: sheet<PartySetting>({ modalOpacity: 0 }),
  }),
  within("Party/Prefab/FindMateSuccess", { FindMateSuccess: popup<FindMateSuccess>() }),
  within("Party/Prefab/PartyMusic", { PartyMusic: sheet<PartyMusic>({ modalOpacity: 0 }) }),
);
