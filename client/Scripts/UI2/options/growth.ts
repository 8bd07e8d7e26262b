import { UILayer } from "../types";
import { page, popup } from "../UIType";

/** Battle pass, invitations and the club challenge. */
export const growthViews = {
  // BattlePass
  BattlePassView: page("BattlePass", "Prefab/BattlePassView", { animation: null, autoRelease: true }),
  BattlePassRulePopup: popup("BattlePass", "Prefab/BattlePassRulePopup", {
    animation: null,
    autoRelease: true,
  }),
  BattlePassBuyLevelPopup: popup("BattlePass", "Prefab/BattlePassBuyLevelPopup", {
    animation: null,
    autoRelease: true,
  }),
  BattlePassUnlockGiftPopup: popup("BattlePass", "Prefab/BattlePassUnlockGiftPopup", {
    animation: null,
    autoRelease: true,
  }),
  BattlePassClaimPopup: popup("BattlePass", "Prefab/BattlePassClaimPopup", {
    animation: null,
    autoRelease: true,
  }),
  BattlePassPreRewardPopup: popup("BattlePass", "Prefab/BattlePassPreRewardPopup", {
    animation: null,
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // InviteNew
  InviteNew: page("InviteNew", "Prefab/InviteNew", { animation: null, autoRelease: true }),
  InviteNewExplain: popup("InviteNew", "Prefab/InviteNewExplain"),
  InviteRewardPreview: popup("InviteNew", "Prefab/InviteRewardPreview"),
  InviteeList: popup("InviteNew", "Prefab/InviteeList", { layer: UILayer.BaseLayer }),
  InviteRankRewards: popup("InviteNew", "Prefab/InviteRankRewards"),

  // ClanChallenge
  ClanChallengeRewardView: page("ClanChallenge", "Prefab/ClanChallengeRewardView", { animation: null }),
  ClanChallengeRankView: page("ClanChallenge", "Prefab/ClanChallengeRankView", { animation: null }),
  ClanChallengeRule: popup("ClanChallenge", "Prefab/ClanChallengeRule", { closeOnModalTap: false }),
};
