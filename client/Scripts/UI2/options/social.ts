import { UILayer } from "../types";
import { page, popup } from "../UIType";

/** Chat, clubs and couples. */
export const socialViews = {
  // IM
  IMConversation: page("IM", "Prefab/IMConversation", { animation: null }),
  IMSetting: page("IM", "Prefab/IMSetting", { animation: null }),

  // Friend
  Team: page("Friend", "Prefab/Team/Team", { animation: null }),
  RecommendTeam: page("Friend", "Prefab/Team/RecommendTeam", { animation: null }),
  Notice: page("Friend", "Prefab/Notice/Notice", { animation: null }),
  FriendStatusList: page("Friend", "Prefab/FriendStatusList", { animation: null }),
  CreateTeamAlert: popup("Friend", "Prefab/Team/CreateTeamAlert", { modal: false, animation: null }),
  ChooseTeamIconAlert: popup("Friend", "Prefab/Team/ChooseTeamIconAlert", { modal: false, animation: null }),
  TeamApplyAlert: popup("Friend", "Prefab/Team/TeamApplyAlert", { modal: false, animation: null }),
  TeamUserPowerAlert: popup("Friend", "Prefab/Team/TeamUserPowerAlert", {
    modal: false,
    animation: null,
    layer: UILayer.BaseLayer,
  }),
  TeamDescAlert: popup("Friend", "Prefab/Team/TeamDescAlert", {
    modal: false,
    animation: null,
    autoRelease: true,
  }),
  TeamPowerLevelDesc: popup("Friend", "Prefab/Team/TeamPowerLevelDesc", { modal: false, animation: null }),

  // Lover
  LoverTypeChoose: page("Lover", "Prefabs/LoverTypeChoose"),
  LoverHome: page("Lover", "Prefabs/LoverHome"),
  LoverLetterPreview: page("Lover", "Prefabs/LoverLetterPreview"),
  LoverProposeMarriage: page("Lover", "Prefabs/LoverProposeMarriage"),
  LoverProposeDivorce: page("Lover", "Prefabs/LoverProposeDivorce"),
  BlessHistory: popup("Lover", "Prefabs/LoverBlessHistory", { layer: UILayer.BaseLayer }),
  LoverRingConfirm: popup("Lover", "Prefabs/LoverRingConfirm"),
  LoverExplain: popup("Lover", "Prefabs/LoverExplain", { animation: null }),
};
