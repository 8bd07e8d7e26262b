import type { BattlePassView } from "client/activities/BattlePass/Scripts/BattlePassView";
import type { BattlePassBuyLevelPopup } from "client/activities/BattlePass/Scripts/Popups/BattlePassBuyLevelPopup";
import type { BattlePassClaimPopup } from "client/activities/BattlePass/Scripts/Popups/BattlePassClaimPopup";
import type { BattlePassPreRewardPopup } from "client/activities/BattlePass/Scripts/Popups/BattlePassPreRewardPopup";
import type { BattlePassUnlockGiftPopup } from "client/activities/BattlePass/Scripts/Popups/BattlePassUnlockGiftPopup";
import type { InviteeList } from "client/activities/InviteNew/Scripts/InviteeList";
import type { InviteNewTabbar } from "client/activities/InviteNew/Scripts/InviteNewTabbar";
import type { InviteRankRewards } from "client/activities/InviteNew/Scripts/InviteRankRewards";
import type { InviteRewardPreview } from "client/activities/InviteNew/Scripts/InviteRewardPreview";
import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { ClanChallengeRankView } from "client/home/ClanChallenge/Scripts/ClanChallengeRankView";
import type { ClanChallengeRewardView } from "client/home/ClanChallenge/Scripts/ClanChallengeRewardView";
import { UILayer } from "../types";
import { page, popup, receipt, within } from "../UIType";

/** Battle pass, invitations and the club challenge. */
export const growthViews = mergeTables(
  within("BattlePass", {
    BattlePassView: page<BattlePassView>({ animation: null, autoRelease: true }),
    BattlePassRulePopup: popup({ animation: null, autoRelease: true }),
    BattlePassBuyLevelPopup: popup<BattlePassBuyLevelPopup>({ animation: null, autoRelease: true }),
    BattlePassUnlockGiftPopup: popup<BattlePassUnlockGiftPopup>({ animation: null, autoRelease: true }),
    BattlePassClaimPopup: receipt<BattlePassClaimPopup>({ animation: null, autoRelease: true }),
    BattlePassPreRewardPopup: popup<BattlePassPreRewardPopup>({
      animation: null,
      autoRelease: true,
      closeOnModalTap: false,
    }),
  }),
  within("InviteNew", {
    InviteNew: page<InviteNewTabbar>({ animation: null, autoRelease: true }),
    InviteNewExplain: popup(),
    InviteRewardPreview: receipt<InviteRewardPreview>(),
    InviteeList: popup<InviteeList>({ layer: UILayer.BaseLayer }),
    InviteRankRewards: popup<InviteRankRewards>(),
  }),
  within("ClanChallenge", {
    ClanChallengeRewardView: page<ClanChallengeRewardView>({ animation: null }),
    ClanChallengeRankView: page<ClanChallengeRankView>({ animation: null }),
    ClanChallengeRule: popup({ closeOnModalTap: false }),
  }),
);
