import type { Certification } from "client/Common/Scripts/Certification";
import type { GameAuth } from "client/Common/Scripts/GameAuth";
import type { GiftDanmuAlert } from "client/Common/Scripts/Gift/GiftDanmuAlert";
import type { GiftPanel } from "client/Common/Scripts/Gift/GiftPanel";
import type { GiftRankAlert } from "client/Common/Scripts/Gift/GiftRankAlert";
import type { GroupRankUp } from "client/Common/Scripts/Ranking/GroupRankUp";
import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { Tutorial } from "client/home/CommonGuide/Scripts/Tutorial";
import type { ChallengeListAlert } from "client/home/Secondary/Scripts/Challenge/ChallengeListAlert";
import type { ChallengeMatch } from "client/home/Secondary/Scripts/Challenge/ChallengeMatch";
import type { ChallengeFailed, ChallengeSpecAlert } from "client/home/Secondary/Scripts/Challenge/popups";
import type { ChangeSeatAlert } from "client/home/Secondary/Scripts/ChangeSeatAlert";
import type { AtList } from "client/home/Secondary/Scripts/Chat/AtList";
import type { GroupChat } from "client/home/Secondary/Scripts/Chat/GroupChat";
import type { IKnow } from "client/home/Secondary/Scripts/IKnow";
import type { InviteJoinAlert } from "client/home/Secondary/Scripts/InviteJoinAlert";
import type { JoinRoomAlert } from "client/home/Secondary/Scripts/JoinRoomAlert";
import type { ImageCrop } from "client/home/Secondary/Scripts/Profile/ImageCrop";
import type { PropDialog } from "client/home/Secondary/Scripts/PropDialog/PropDialog";
import type { Report } from "client/home/Secondary/Scripts/Report/Report";
import type { SupplyStrengthAlert } from "client/home/Secondary/Scripts/SupplyStrengthAlert";
import type { TopListAlert } from "client/home/Secondary/Scripts/TopList/TopListAlert";
import type { TopRewardRule } from "client/home/Secondary/Scripts/TopList/TopRewardRule";
import type { ActionSheet } from "client/Scripts/Component/ActionSheet";
import type { Confirm } from "client/Scripts/Component/Confirm";
import type { ReportParty } from "client/social/Report/Scripts/ReportParty";
import { page, popup, receipt, sheet, within } from "../UIType";

/** Dialogs that any feature opens. */
export const commonViews = mergeTables(
  within("Prefab", { Confirm: popup<Confirm>({ animation: null, closeOnModalTap: false }) }),
  within("Common/Prefab/GiftPanel", {
    GiftRankAlert: page<GiftRankAlert>({ animation: null }),
    GiftDanmuAlert: popup<GiftDanmuAlert>({ modal: false, animation: null }),
    GiftPanel: sheet<GiftPanel>(),
  }),
  within("Common/Prefab/GameAuth", { GameAuth: popup<GameAuth>({ modal: false, animation: null }) }),
  within("Common/Prefab/GroupRank", {
    GroupRankUp: receipt<GroupRankUp>({ modal: false, animation: null, isMessage: true }),
  }),
  within("Common/Prefab/Certification", {
    CertificationAlert: popup<Certification>({ modal: false, animation: null }),
  }),
  within("Common", { ActionSheet: sheet<ActionSheet>({ goesWithPage: true }) }),
  within("CommonGuide", { Tutorial: popup<Tutorial>({ modal: false, animation: null, autoRelease: true }) }),
  within("Secondary/Prefab/Report", { Report: page<Report>() }),
  within("Secondary/Prefab/TopList", {
    TopListAlert: page<TopListAlert>({ animation: null }),
    TopRewardRule: sheet<TopRewardRule>(),
  }),
  within("Secondary/Prefab/Challenge", {
    ChallengeAlert: page<ChallengeMatch>({ animation: null }),
    ChallengeListAlert: page<ChallengeListAlert>({ animation: null }),
    ChallengeFailed: popup<ChallengeFailed>({ modal: false, animation: null }),
    ChallengeSpecAlert: popup<ChallengeSpecAlert>({ modal: false, animation: null }),
  }),
  within("Secondary/Prefab/Profile", {
    ImageCrop: page<ImageCrop>({ animation: null }),
    CharmExplain: popup({ animation: null, autoRelease: true }),
  }),
  within("Secondary/Prefab/Chat", {
    AtList: popup<AtList>({ modal: false, animation: null }),
    GroupChat: sheet<GroupChat>({ modal: false, animation: null }),
  }),
  within("Secondary/Prefab/SupplyStrength", {
    SupplyStrengthAlert: popup<SupplyStrengthAlert>({ modal: false, animation: null }),
  }),
  within("Secondary/Prefab/JoinRoom", {
    JoinRoomAlert: popup<JoinRoomAlert>({ modal: false, animation: null }),
  }),
  within("Secondary/Prefab/Permission", {
    VoipPermissionDenied: popup<IKnow>({ modal: false, animation: null }),
    VoipPermissionApply: popup<IKnow>({ modal: false, animation: null }),
  }),
  within("Secondary/Prefab/InviteJoin", {
    InviteJoinAlert: popup<InviteJoinAlert>({ modal: false, animation: null, isMessage: true }),
  }),
  within("Secondary/Prefab/ChangeSeat", {
    ChangeSeatAlert: popup<ChangeSeatAlert>({ modal: false, animation: null, isMessage: true }),
  }),
  within("Secondary/Prefab/PropDialog", { PropDialog: popup<PropDialog>({ animation: null }) }),
  within("Report", { ReportParty: popup<ReportParty>({ animation: null }) }),
);
