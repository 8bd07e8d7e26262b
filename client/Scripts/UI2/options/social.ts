import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { FriendStausList } from "client/social/Friend/Scripts/FriendStausList";
import type { Notice } from "client/social/Friend/Scripts/Notice/Notice";
import type { ChooseTeamIconAlert } from "client/social/Friend/Scripts/Team/ChooseTeamIconAlert";
import type { CreateTeamAlert } from "client/social/Friend/Scripts/Team/CreateTeamAlert";
import type {
  TeamDescAlert,
  TeamPowerLevelDesc,
  TeamUserPowerAlert,
} from "client/social/Friend/Scripts/Team/power";
import type { RecommendTeam } from "client/social/Friend/Scripts/Team/RecommendTeam";
import type { Team } from "client/social/Friend/Scripts/Team/Team";
import type { TeamApplyAlert } from "client/social/Friend/Scripts/Team/TeamApplyAlert";
import type { IMConversion } from "client/social/IM/Scripts/IMConversion";
import type { IMSetting } from "client/social/IM/Scripts/IMSetting";
import type { LoverProposeDivorce, LoverProposeMarriage } from "client/social/Lover/Scripts/answerPages";
import type { LoverBlessHistory } from "client/social/Lover/Scripts/LoverBlessHistory";
import type { LoverExplain } from "client/social/Lover/Scripts/LoverExplain";
import type { LoverHome } from "client/social/Lover/Scripts/LoverHome";
import type { LoverLetterPreview } from "client/social/Lover/Scripts/LoverLetterPreview";
import type { LoverRingConfirm } from "client/social/Lover/Scripts/LoverRingConfirm";
import type { LoverTypeChoose } from "client/social/Lover/Scripts/LoverTypeChoose";
import { UILayer } from "../types";
import { page, popup, within } from "../UIType";

/** Chat, clubs and couples. */
export const socialViews = mergeTables(
  within("IM", {
    IMConversation: page<IMConversion>({ animation: null }),
    IMSetting: page<IMSetting>({ animation: null }),
  }),
  within("Friend/Prefab/Team", {
    Team: page<Team>({ animation: null }),
    RecommendTeam: page<RecommendTeam>({ animation: null }),
    CreateTeamAlert: popup<CreateTeamAlert>({ modal: false, animation: null }),
    ChooseTeamIconAlert: popup<ChooseTeamIconAlert>({ modal: false, animation: null }),
    TeamApplyAlert: popup<TeamApplyAlert>({ modal: false, animation: null }),
    TeamUserPowerAlert: popup<TeamUserPowerAlert>({
      modal: false,
      animation: null,
      layer: UILayer.BaseLayer,
    }),
    TeamDescAlert: popup<TeamDescAlert>({ modal: false, animation: null, autoRelease: true }),
    TeamPowerLevelDesc: popup<TeamPowerLevelDesc>({ modal: false, animation: null }),
  }),
  within("Friend/Prefab/Notice", { Notice: page<Notice>({ animation: null }) }),
  within("Friend", { FriendStatusList: page<FriendStausList>({ animation: null }) }),
  within("Lover/Prefabs", {
    LoverTypeChoose: page<LoverTypeChoose>(),
    LoverHome: page<LoverHome>(),
    LoverLetterPreview: page<LoverLetterPreview>(),
    LoverProposeMarriage: page<LoverProposeMarriage>(),
    LoverProposeDivorce: page<LoverProposeDivorce>(),
    BlessHistory: popup<LoverBlessHistory>({ file: "LoverBlessHistory", layer: UILayer.BaseLayer }),
    LoverRingConfirm: popup<LoverRingConfirm>(),
    LoverExplain: popup<LoverExplain>({ animation: null }),
  }),
);
