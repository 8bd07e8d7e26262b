import type { ActHalloweenPartyRewardPopup } from "client/activities/ActHalloweenParty/Scripts/ActHalloweenPartyRewardPopup";
import type { ActHeartbeatDetailsPopup } from "client/activities/ActHeartbeat/Scripts/ActHeartbeatDetailsPopup";
import type {
  ActRewardPopup,
  PocketedRewardPopup,
  TriggeredRewardPopup,
} from "client/activities/Activity/Scripts/ActRewardPopup";
import type { ActScoreLog } from "client/activities/Activity/Scripts/ActScoreLog";
import type { ChipAskOrGive } from "client/activities/Activity/Scripts/CollectChip/ChipAskOrGive";
import type { CombineSuccessPop } from "client/activities/Activity/Scripts/CollectChip/CombineSuccessPop";
import type { ActivityPage } from "client/activities/Activity/Scripts/Page/ActivityPage";
import type { ActFriendList } from "client/activities/Activity/Scripts/People/ActFriendList";
import type { ActInviteList } from "client/activities/Activity/Scripts/People/ActInviteList";
import type { TaskListPopup } from "client/activities/Activity/Scripts/Task/TaskListPopup";
import type { ActLimiteStoreChooseRewardPopup } from "client/activities/ActLimiteStore/Scripts/ActLimiteStoreChooseRewardPopup";
import type {
  ActLimiteStoreDetailsPopup,
  ActLimiteStorePreviewRewardPopup,
  ActLimiteStoreRewardPopup,
} from "client/activities/ActLimiteStore/Scripts/popups";
import type { ActLoveActionBlessRecords } from "client/activities/ActLoveAction/Scripts/ActLoveActionBlessRecords";
import type { ActLoveActionBlessSuccess } from "client/activities/ActLoveAction/Scripts/ActLoveActionBlessSuccess";
import type { ActLoveActionBlessTransfer } from "client/activities/ActLoveAction/Scripts/ActLoveActionBlessTransfer";
import type { ActLoveSkyNameStar } from "client/activities/ActLoveSky/Scripts/ActLoveSkyNameStar";
import type { ActLoveSkyRewardRecords } from "client/activities/ActLoveSky/Scripts/ActLoveSkyRewardRecords";
import type { ActLoveSkyWide } from "client/activities/ActLoveSky/Scripts/ActLoveSkyWide";
import type { ActLoveWalkRewardPreview } from "client/activities/ActLoveWalk/Scripts/ActLoveWalkRewardPreview";
import type { ActLoveWalkRewardRecords } from "client/activities/ActLoveWalk/Scripts/ActLoveWalkRewardRecords";
import type { ActLunarYearLoveBoxPreview } from "client/activities/ActLunarYearLove/Scripts/SignBox";
import type { ActLunarYearPrayerRewardPopup } from "client/activities/ActLunarYearPrayer/Scripts/ActLunarYearPrayerRewardPopup";
import type { ActLunarYearPrayerSendLanternPopup } from "client/activities/ActLunarYearPrayer/Scripts/ActLunarYearPrayerSendLanternPopup";
import type {
  ActNewYearMusicRewardDetailsPopup,
  ActNewYearMusicRewardPopup,
} from "client/activities/ActNewYearMusic/Scripts/rewardPopups";
import type { ActPlayPairsExchangePopup } from "client/activities/ActPlayPairs/Scripts/ActPlayPairsExchangePopup";
import type { ActPlayPairsInteralDetailsPopup } from "client/activities/ActPlayPairs/Scripts/ActPlayPairsInteralDetailsPopup";
import type { StepChooser } from "client/activities/DiceBoard/Scripts/StepChooser";
import type { ActMidAutumnConfirm } from "client/activities/FlipGrid/Scripts/ActMidAutumnConfirm";
import type { PairScoreRule } from "client/activities/TeamUp/Scripts/Popups/PairScoreRule";
import type { TeamInviteList } from "client/activities/TeamUp/Scripts/Popups/TeamInviteList";
import type { TeamInviterList } from "client/activities/TeamUp/Scripts/Popups/TeamInviterList";
import type { TeamLeave } from "client/activities/TeamUp/Scripts/Popups/TeamLeave";
import type { ActRewardPreviewer } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { ActGiftPackFirstCharge } from "client/shop/ActFirstCharge/Scripts/ActGiftPackFirstCharge";
import type { ActGiftPackPreview } from "client/shop/ActGiftPack/Scripts/ActGiftPackPreview";
import type { ActGiftPackRewardOptions } from "client/shop/ActGiftPack/Scripts/ActGiftPackRewardOptions";
import type { ActGiftPackTabbar } from "client/shop/ActGiftPack/Scripts/ActGiftPackTabbar";
import { UILayer } from "../types";
import { page, popup, receipt, sheet, within } from "../UIType";

/** Activities, one bundle each. */
export const activityViews = mergeTables(
  within("ActCarnival", {
    ActCarnivalRulePopup: popup({ animation: null, autoRelease: true }),
    ActCarnivalRewardPopup: receipt<ActRewardPopup>({ animation: null, autoRelease: true }),
  }),
  within("ActChristmas", {
    ActChristmasRewardPreview: receipt<ActRewardPreviewer>({ autoRelease: true, closeOnModalTap: false }),
    ActChristmasRule: popup({ autoRelease: true }),
    ActChristmasConfirm: popup<ActMidAutumnConfirm>({ autoRelease: true }),
  }),
  within("ActCoinSummer", {
    ActCoinSummerRulePopup: popup({ animation: null, autoRelease: true }),
    ActCoinSummerRewardPopup: receipt<ActRewardPopup>({ animation: null, autoRelease: true }),
  }),
  within("ActFirstCharge", {
    FirstChargePack: popup<ActGiftPackFirstCharge>({ autoRelease: true }),
    FirstChargePackPreview: receipt<ActGiftPackFirstCharge>({ autoRelease: true }),
  }),
  within("ActGiftPack", {
    ActGiftPackView: page<ActGiftPackTabbar>({
      file: "ActGiftPackTabbar",
      animation: null,
      autoRelease: true,
    }),
    ActGiftPackPreview: receipt<ActGiftPackPreview>(),
    ActGiftPackPreviewLimit: receipt<ActGiftPackPreview>(),
    ActGiftPackRewardOptions: sheet<ActGiftPackRewardOptions>(),
    ActGiftPackRewardOptionsLimit: sheet<ActGiftPackRewardOptions>(),
  }),
  within("ActHalloweenCarnival", {
    ActHalloweenCarnivalRulePopup: popup({ autoRelease: true }),
    ActHalloweenCarnivalRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActHalloweenParty", {
    ActHalloweenPartyRulePopup: popup({ autoRelease: true }),
    ActHalloweenPartyRewardPopup: receipt<ActHalloweenPartyRewardPopup>({
      autoRelease: true,
      closeOnModalTap: false,
    }),
  }),
  within("ActHalloweenRebate", {
    ActHalloweenRebateRulePopup: popup({ autoRelease: true }),
    ActHalloweenRebateRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActHeartbeat", {
    ActHeartbeatRulePopup: popup({ animation: null }),
    ActHeartbeatDetailsPopup: popup<ActHeartbeatDetailsPopup>({ animation: null }),
    ActHeartbeatRewardPopup: receipt<PocketedRewardPopup>({ animation: null }),
  }),
  within("Activity", {
    ActPage: page<ActivityPage>({ file: "ActivityPage", animation: null }),
    ActRewardPreviewer: receipt<ActRewardPreviewer>(),
    ActChipRule: popup({ animation: null }),
    ActFriendList: popup<ActFriendList>({ animation: null }),
    ActInviteList: popup<ActInviteList>({ animation: null }),
    ActChipCombineSuccess: receipt<CombineSuccessPop>({ animation: null }),
  }),
  within("Activity/Prefab/ActivityTemplates/ActCollectChip", {
    ActChipAskOrGive: popup<ChipAskOrGive>({ file: "ActChipGiveOrAsk", animation: null }),
  }),
  within("ActLimiteStore", {
    ActLimiteStoreChooseRewardPopup: popup<ActLimiteStoreChooseRewardPopup>({ autoRelease: true }),
    ActLimiteStoreDetailsPopup: popup<ActLimiteStoreDetailsPopup>({ autoRelease: true }),
    ActLimiteStorePreviewRewardPopup: popup<ActLimiteStorePreviewRewardPopup>({ autoRelease: true }),
    ActLimiteStoreRewardPopup: receipt<ActLimiteStoreRewardPopup>({ autoRelease: true }),
    ActLimiteStoreRulePopup: popup({ autoRelease: true }),
  }),
  within("ActLoveAction", {
    ActLoveActionRewardPreview: receipt<ActRewardPreviewer>({ autoRelease: true }),
    ActLoveActionRule: popup(),
    ActLoveActionBlessSuccess: popup<ActLoveActionBlessSuccess>({ autoRelease: true }),
    ActLoveActionBlessTransfer: sheet<ActLoveActionBlessTransfer>({ autoRelease: true }),
    ActLoveActionBlessRecords: sheet<ActLoveActionBlessRecords>(),
  }),
  within("ActLoveCarnival", {
    ActLoveCarnivalRulePopup: popup({ autoRelease: true }),
    ActLoveCarnivalRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActLoveRebate", {
    ActLoveRebateRulePopup: popup({ autoRelease: true }),
    ActLoveRebateRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActLoveSky", {
    ActLoveSkyWide: page<ActLoveSkyWide>({ animation: null, autoRelease: true }),
    ActLoveSkyRule: popup({ autoRelease: true }),
    ActLoveSkyRewardPreview: receipt<ActRewardPreviewer>({ autoRelease: true }),
    ActLoveSkyRewardRecords: popup<ActLoveSkyRewardRecords>({ autoRelease: true }),
    ActLoveSkyNameStarTip: popup({ autoRelease: true }),
    ActLoveSkyShineStarTip: popup({ autoRelease: true }),
    ActLoveSkyNameStar: sheet<ActLoveSkyNameStar>({ autoRelease: true }),
  }),
  within("ActLoveWalk", {
    ActLoveWalkRule: popup({ autoRelease: true }),
    ActLoveWalkTaskList: popup<TaskListPopup>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActLoveWalkRewardRecords: popup<ActLoveWalkRewardRecords>({ autoRelease: true }),
    ActLoveWalkRewardPreview: receipt<ActLoveWalkRewardPreview>({ autoRelease: true }),
  }),
  within("ActLunarYearCarnival", {
    ActLunarYearCarnivalRulePopup: popup({ autoRelease: true }),
    ActLunarYearCarnivalRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActLunarYearLimit", {
    ActLunarYearLimitRule: popup({ autoRelease: true }),
    ActLunarYearLimitRewardPreview: receipt<ActRewardPreviewer>(),
  }),
  within("ActLunarYearLove", {
    ActLunarYearLoveRewardPreview: receipt<ActRewardPreviewer>(),
    ActLunarYearLoveScoreRule: popup<PairScoreRule>({ autoRelease: true }),
    ActLunarYearLoveBoxPreview: popup<ActLunarYearLoveBoxPreview>({ autoRelease: true }),
    ActLunarYearLoveScoreLog: popup<ActScoreLog>({ autoRelease: true }),
    ActLunarYearLoveRule: popup({ autoRelease: true }),
  }),
  within("ActLunarYearPrayer", {
    ActLunarYearPrayerGetLanternPopup: popup({ autoRelease: true }),
    ActLunarYearPrayerSendLanternPopup: popup<ActLunarYearPrayerSendLanternPopup>({ autoRelease: true }),
    ActLunarYearPrayerRulePopup: popup({ autoRelease: true }),
    ActLunarYearPrayerRewardPopup: receipt<ActLunarYearPrayerRewardPopup>({
      autoRelease: true,
      closeOnModalTap: false,
    }),
  }),
  within("ActLunarYearRebate", {
    ActLunarYearRebateRulePopup: popup({ autoRelease: true }),
    ActLunarYearRebateRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActLunarYearSpecial", {
    ActLunarYearSpecialRulePopup: popup({ autoRelease: true, emitTopUI: false }),
    ActLunarYearSpecialRewardPopup: receipt<TriggeredRewardPopup>({
      autoRelease: true,
      closeOnModalTap: false,
    }),
    ActLunarYearSpecialGetStepPopup: popup<TaskListPopup>({ autoRelease: true }),
    ActLunarYearSpecialSpecifyStepPopup: popup<StepChooser>({
      animation: null,
      autoRelease: true,
      emitTopUI: false,
    }),
  }),
  within("ActMidAutumn", {
    ActMidAutumnRule: popup({ autoRelease: true, closeOnModalTap: false }),
    ActMidAutumnRewardPreview: receipt<ActRewardPreviewer>({ autoRelease: true, closeOnModalTap: false }),
    ActMidAutumnConfirm: popup<ActMidAutumnConfirm>({ autoRelease: true }),
  }),
  within("ActNationalCarnival", {
    ActNationalCarnivalRulePopup: popup({ autoRelease: true }),
    ActNationalCarnivalRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActNationalRebate", {
    ActNationalRebateRulePopup: popup({ autoRelease: true }),
    ActNationalRebateRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActNationalTravel", {
    ActNationalTravelRulePopup: popup({ autoRelease: true, closeOnModalTap: false }),
    ActNationalTravelRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
    ActNationalTravelAddScorePopup: popup<PairScoreRule>({ autoRelease: true, closeOnModalTap: false }),
    ActNationalTravelScoreDetailsPopup: popup<ActScoreLog>({ autoRelease: true, closeOnModalTap: false }),
    ActNationalTravelInviteListPopup: popup<TeamInviteList>({ autoRelease: true, closeOnModalTap: false }),
    ActNationalTravelInviteSuccPopup: popup({ autoRelease: true, closeOnModalTap: false }),
    ActNationalTravelBeinvitePopup: popup<TeamInviterList>({ autoRelease: true, closeOnModalTap: false }),
    ActNationalTravelDisbindPopup: popup<TeamLeave>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActNewYearCarnival", {
    ActNewYearCarnivalRulePopup: popup({ autoRelease: true }),
    ActNewYearCarnivalRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActNewYearMusic", {
    ActNewYearMusicRulePopup: popup({ autoRelease: true }),
    ActNewYearMusicRewardPopup: receipt<ActNewYearMusicRewardPopup>({
      autoRelease: true,
      closeOnModalTap: false,
    }),
    ActNewYearMusicMusicDetailsPopup: popup<ActScoreLog>({ autoRelease: true }),
    ActNewYearMusicAddMusicPopup: popup<PairScoreRule>({ autoRelease: true }),
    ActNewYearMusicRewardDetailsPopup: popup<ActNewYearMusicRewardDetailsPopup>({ autoRelease: true }),
    ActNewYearMusicTaskPopup: popup<TaskListPopup>({ autoRelease: true }),
  }),
  within("ActNewYearRebate", {
    ActNewYearRebateRulePopup: popup({ autoRelease: true }),
    ActNewYearRebateRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActPlayPairs", {
    ActPlayPairsInteralDetailsPopup: popup<ActPlayPairsInteralDetailsPopup>({ animation: null }),
    ActPlayPairsInvitePopup: popup<ActInviteList>({ animation: null }),
    ActPlayPairsRulePopup: popup({ animation: null }),
    ActPlayPairsExchangePopup: popup<ActPlayPairsExchangePopup>({ animation: null }),
    ActPlayPairsRewardPopup: receipt<PocketedRewardPopup>({ animation: null }),
  }),
  within("ActRebate", {
    ActRebateRewardPopup: receipt<PocketedRewardPopup>({ animation: null, closeOnModalTap: false }),
  }),
  within("ActRebateSummer", {
    ActRebateSummerRulePopup: popup({ animation: null, autoRelease: true }),
    ActRebateSummerRewardPopup: receipt<ActRewardPopup>({ animation: null, autoRelease: true }),
  }),
  within("ActSignInGift", {
    ActSignInGiftRewardPopup: receipt<PocketedRewardPopup>({ animation: null, closeOnModalTap: false }),
  }),
  within("ActWinterAdventure", {
    ActWinterAdventureRule: popup({ autoRelease: true }),
    ActWinterAdventureInviteeList: popup<TeamInviteList>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureInviteSuccess: popup({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureInviterEmpty: popup({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureInviterList: popup<TeamInviterList>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureScoreRule: popup<PairScoreRule>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureScoreLog: popup<ActScoreLog>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureTaskList: popup<TaskListPopup>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureDiceRoll: popup<StepChooser>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ActWinterAdventureRewardPreview: receipt<ActRewardPreviewer>({ autoRelease: true }),
    ActWinterAdventureConfirmJoin: popup<TeamLeave>({ autoRelease: true, layer: UILayer.BaseLayer }),
  }),
  within("ActWinterCarnival", {
    ActWinterCarnivalRulePopup: popup({ autoRelease: true }),
    ActWinterCarnivalRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
  within("ActWinterRebate", {
    ActWinterRebateRulePopup: popup({ autoRelease: true }),
    ActWinterRebateRewardPopup: receipt<ActRewardPopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
);
