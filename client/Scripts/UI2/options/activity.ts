import { UILayer } from "../types";
import { page, popup, sheet } from "../UIType";

/** Activities, one bundle each. */
export const activityViews = {
  // ActCarnival
  ActCarnivalRulePopup: popup("ActCarnival", "Prefab/ActCarnivalRulePopup", {
    animation: null,
    autoRelease: true,
  }),
  ActCarnivalRewardPopup: popup("ActCarnival", "Prefab/ActCarnivalRewardPopup", {
    animation: null,
    autoRelease: true,
  }),

  // ActChristmas
  ActChristmasRewardPreview: popup("ActChristmas", "Prefab/ActChristmasRewardPreview", { autoRelease: true }),
  ActChristmasRule: popup("ActChristmas", "Prefab/ActChristmasRule", { autoRelease: true }),
  ActChristmasConfirm: popup("ActChristmas", "Prefab/ActChristmasConfirm", { autoRelease: true }),

  // ActCoinSummer
  ActCoinSummerRulePopup: popup("ActCoinSummer", "Prefab/ActCoinSummerRulePopup", {
    animation: null,
    autoRelease: true,
  }),
  ActCoinSummerRewardPopup: popup("ActCoinSummer", "Prefab/ActCoinSummerRewardPopup", {
    animation: null,
    autoRelease: true,
  }),

  // ActFirstCharge
  FirstChargePack: popup("ActFirstCharge", "Prefab/FirstChargePack", { autoRelease: true }),
  FirstChargePackPreview: popup("ActFirstCharge", "Prefab/FirstChargePackPreview", { autoRelease: true }),

  // ActGiftPack
  ActGiftPackView: page("ActGiftPack", "Prefab/ActGiftPackTabbar", { animation: null, autoRelease: true }),
  ActGiftPackPreview: popup("ActGiftPack", "Prefab/ActGiftPackPreview"),
  ActGiftPackPreviewLimit: popup("ActGiftPack", "Prefab/ActGiftPackPreviewLimit"),
  ActGiftPackRewardOptions: sheet("ActGiftPack", "Prefab/ActGiftPackRewardOptions"),
  ActGiftPackRewardOptionsLimit: sheet("ActGiftPack", "Prefab/ActGiftPackRewardOptionsLimit"),

  // ActHalloweenCarnival
  ActHalloweenCarnivalRulePopup: popup("ActHalloweenCarnival", "Prefab/ActHalloweenCarnivalRulePopup", {
    autoRelease: true,
  }),
  ActHalloweenCarnivalRewardPopup: popup("ActHalloweenCarnival", "Prefab/ActHalloweenCarnivalRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActHalloweenParty
  ActHalloweenPartyRulePopup: popup("ActHalloweenParty", "Prefab/ActHalloweenPartyRulePopup", {
    autoRelease: true,
  }),
  ActHalloweenPartyRewardPopup: popup("ActHalloweenParty", "Prefab/ActHalloweenPartyRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActHalloweenRebate
  ActHalloweenRebateRulePopup: popup("ActHalloweenRebate", "Prefab/ActHalloweenRebateRulePopup", {
    autoRelease: true,
  }),
  ActHalloweenRebateRewardPopup: popup("ActHalloweenRebate", "Prefab/ActHalloweenRebateRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActHeartbeat
  ActHeartbeatRulePopup: popup("ActHeartbeat", "Prefab/ActHeartbeatRulePopup", { animation: null }),
  ActHeartbeatDetailsPopup: popup("ActHeartbeat", "Prefab/ActHeartbeatDetailsPopup", { animation: null }),
  ActHeartbeatRewardPopup: popup("ActHeartbeat", "Prefab/ActHeartbeatRewardPopup", { animation: null }),

  // Activity
  ActPage: page("Activity", "Prefab/ActivityPage", { animation: null }),
  ActRewardPreviewer: popup("Activity", "Prefab/ActRewardPreviewer"),
  ActChipAskOrGive: popup("Activity", "Prefab/ActivityTemplates/ActCollectChip/ActChipGiveOrAsk", {
    animation: null,
  }),
  ActChipRule: popup("Activity", "Prefab/ActChipRule", { animation: null }),
  ActFriendList: popup("Activity", "Prefab/ActFriendList", { animation: null }),
  ActInviteList: popup("Activity", "Prefab/ActInviteList", { animation: null }),
  ActChipCombineSuccess: popup("Activity", "Prefab/ActChipCombineSuccess", { animation: null }),

  // ActLimiteStore
  ActLimiteStoreChooseRewardPopup: popup("ActLimiteStore", "Prefab/ActLimiteStoreChooseRewardPopup", {
    autoRelease: true,
  }),
  ActLimiteStoreDetailsPopup: popup("ActLimiteStore", "Prefab/ActLimiteStoreDetailsPopup", {
    autoRelease: true,
  }),
  ActLimiteStorePreviewRewardPopup: popup("ActLimiteStore", "Prefab/ActLimiteStorePreviewRewardPopup", {
    autoRelease: true,
  }),
  ActLimiteStoreRewardPopup: popup("ActLimiteStore", "Prefab/ActLimiteStoreRewardPopup", {
    autoRelease: true,
  }),
  ActLimiteStoreRulePopup: popup("ActLimiteStore", "Prefab/ActLimiteStoreRulePopup", { autoRelease: true }),

  // ActLoveAction
  ActLoveActionRewardPreview: popup("ActLoveAction", "Prefab/ActLoveActionRewardPreview", {
    autoRelease: true,
  }),
  ActLoveActionRule: popup("ActLoveAction", "Prefab/ActLoveActionRule"),
  ActLoveActionBlessSuccess: popup("ActLoveAction", "Prefab/ActLoveActionBlessSuccess", {
    autoRelease: true,
  }),
  ActLoveActionBlessTransfer: sheet("ActLoveAction", "Prefab/ActLoveActionBlessTransfer", {
    autoRelease: true,
  }),
  ActLoveActionBlessRecords: sheet("ActLoveAction", "Prefab/ActLoveActionBlessRecords"),

  // ActLoveCarnival
  ActLoveCarnivalRulePopup: popup("ActLoveCarnival", "Prefab/ActLoveCarnivalRulePopup", {
    autoRelease: true,
  }),
  ActLoveCarnivalRewardPopup: popup("ActLoveCarnival", "Prefab/ActLoveCarnivalRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActLoveRebate
  ActLoveRebateRulePopup: popup("ActLoveRebate", "Prefab/ActLoveRebateRulePopup", { autoRelease: true }),
  ActLoveRebateRewardPopup: popup("ActLoveRebate", "Prefab/ActLoveRebateRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActLoveSky
  ActLoveSkyWide: page("ActLoveSky", "Prefab/ActLoveSkyWide", { animation: null, autoRelease: true }),
  ActLoveSkyRule: popup("ActLoveSky", "Prefab/ActLoveSkyRule", { autoRelease: true }),
  ActLoveSkyRewardPreview: popup("ActLoveSky", "Prefab/ActLoveSkyRewardPreview", { autoRelease: true }),
  ActLoveSkyRewardRecords: popup("ActLoveSky", "Prefab/ActLoveSkyRewardRecords", { autoRelease: true }),
  ActLoveSkyNameStarTip: popup("ActLoveSky", "Prefab/ActLoveSkyNameStarTip", { autoRelease: true }),
  ActLoveSkyShineStarTip: popup("ActLoveSky", "Prefab/ActLoveSkyShineStarTip", { autoRelease: true }),
  ActLoveSkyNameStar: sheet("ActLoveSky", "Prefab/ActLoveSkyNameStar", { autoRelease: true }),

  // ActLoveWalk
  ActLoveWalkRule: popup("ActLoveWalk", "Prefab/ActLoveWalkRule", { autoRelease: true }),
  ActLoveWalkTaskList: popup("ActLoveWalk", "Prefab/ActLoveWalkTaskList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActLoveWalkRewardRecords: popup("ActLoveWalk", "Prefab/ActLoveWalkRewardRecords", { autoRelease: true }),
  ActLoveWalkRewardPreview: popup("ActLoveWalk", "Prefab/ActLoveWalkRewardPreview", { autoRelease: true }),

  // ActLunarYearCarnival
  ActLunarYearCarnivalRulePopup: popup("ActLunarYearCarnival", "Prefab/ActLunarYearCarnivalRulePopup", {
    autoRelease: true,
  }),
  ActLunarYearCarnivalRewardPopup: popup("ActLunarYearCarnival", "Prefab/ActLunarYearCarnivalRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActLunarYearLimit
  ActLunarYearLimitRule: popup("ActLunarYearLimit", "Prefab/ActLunarYearLimitRule", { autoRelease: true }),
  ActLunarYearLimitRewardPreview: popup("ActLunarYearLimit", "Prefab/ActLunarYearLimitRewardPreview"),

  // ActLunarYearLove
  ActLunarYearLoveRewardPreview: popup("ActLunarYearLove", "Prefab/ActLunarYearLoveRewardPreview"),
  ActLunarYearLoveScoreRule: popup("ActLunarYearLove", "Prefab/ActLunarYearLoveScoreRule", {
    autoRelease: true,
  }),
  ActLunarYearLoveBoxPreview: popup("ActLunarYearLove", "Prefab/ActLunarYearLoveBoxPreview", {
    autoRelease: true,
  }),
  ActLunarYearLoveScoreLog: popup("ActLunarYearLove", "Prefab/ActLunarYearLoveScoreLog", {
    autoRelease: true,
  }),
  ActLunarYearLoveRule: popup("ActLunarYearLove", "Prefab/ActLunarYearLoveRule", { autoRelease: true }),

  // ActLunarYearPrayer
  ActLunarYearPrayerGetLanternPopup: popup("ActLunarYearPrayer", "Prefab/ActLunarYearPrayerGetLanternPopup", {
    autoRelease: true,
  }),
  ActLunarYearPrayerSendLanternPopup: popup(
    "ActLunarYearPrayer",
    "Prefab/ActLunarYearPrayerSendLanternPopup",
    { autoRelease: true },
  ),
  ActLunarYearPrayerRulePopup: popup("ActLunarYearPrayer", "Prefab/ActLunarYearPrayerRulePopup", {
    autoRelease: true,
  }),
  ActLunarYearPrayerRewardPopup: popup("ActLunarYearPrayer", "Prefab/ActLunarYearPrayerRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActLunarYearRebate
  ActLunarYearRebateRulePopup: popup("ActLunarYearRebate", "Prefab/ActLunarYearRebateRulePopup", {
    autoRelease: true,
  }),
  ActLunarYearRebateRewardPopup: popup("ActLunarYearRebate", "Prefab/ActLunarYearRebateRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActLunarYearSpecial
  ActLunarYearSpecialRulePopup: popup("ActLunarYearSpecial", "Prefab/ActLunarYearSpecialRulePopup", {
    autoRelease: true,
    emitTopUI: false,
  }),
  ActLunarYearSpecialRewardPopup: popup("ActLunarYearSpecial", "Prefab/ActLunarYearSpecialRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActLunarYearSpecialGetStepPopup: popup("ActLunarYearSpecial", "Prefab/ActLunarYearSpecialGetStepPopup", {
    autoRelease: true,
  }),
  ActLunarYearSpecialSpecifyStepPopup: popup(
    "ActLunarYearSpecial",
    "Prefab/ActLunarYearSpecialSpecifyStepPopup",
    { animation: null, autoRelease: true, emitTopUI: false },
  ),

  // ActMidAutumn
  ActMidAutumnRule: popup("ActMidAutumn", "Prefab/ActMidAutumnRule", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActMidAutumnRewardPreview: popup("ActMidAutumn", "Prefab/ActMidAutumnRewardPreview", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActMidAutumnConfirm: popup("ActMidAutumn", "Prefab/ActMidAutumnConfirm", { autoRelease: true }),

  // ActNationalCarnival
  ActNationalCarnivalRulePopup: popup("ActNationalCarnival", "Prefab/ActNationalCarnivalRulePopup", {
    autoRelease: true,
  }),
  ActNationalCarnivalRewardPopup: popup("ActNationalCarnival", "Prefab/ActNationalCarnivalRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActNationalRebate
  ActNationalRebateRulePopup: popup("ActNationalRebate", "Prefab/ActNationalRebateRulePopup", {
    autoRelease: true,
  }),
  ActNationalRebateRewardPopup: popup("ActNationalRebate", "Prefab/ActNationalRebateRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActNationalTravel
  ActNationalTravelRulePopup: popup("ActNationalTravel", "Prefab/ActNationalTravelRulePopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActNationalTravelRewardPopup: popup("ActNationalTravel", "Prefab/ActNationalTravelRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActNationalTravelAddScorePopup: popup("ActNationalTravel", "Prefab/ActNationalTravelAddScorePopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActNationalTravelScoreDetailsPopup: popup(
    "ActNationalTravel",
    "Prefab/ActNationalTravelScoreDetailsPopup",
    { autoRelease: true, closeOnModalTap: false },
  ),
  ActNationalTravelInviteListPopup: popup("ActNationalTravel", "Prefab/ActNationalTravelInviteListPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActNationalTravelInviteSuccPopup: popup("ActNationalTravel", "Prefab/ActNationalTravelInviteSuccPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActNationalTravelBeinvitePopup: popup("ActNationalTravel", "Prefab/ActNationalTravelBeinvitePopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActNationalTravelDisbindPopup: popup("ActNationalTravel", "Prefab/ActNationalTravelDisbindPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActNewYearCarnival
  ActNewYearCarnivalRulePopup: popup("ActNewYearCarnival", "Prefab/ActNewYearCarnivalRulePopup", {
    autoRelease: true,
  }),
  ActNewYearCarnivalRewardPopup: popup("ActNewYearCarnival", "Prefab/ActNewYearCarnivalRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActNewYearMusic
  ActNewYearMusicRulePopup: popup("ActNewYearMusic", "Prefab/ActNewYearMusicRulePopup", {
    autoRelease: true,
  }),
  ActNewYearMusicRewardPopup: popup("ActNewYearMusic", "Prefab/ActNewYearMusicRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
  ActNewYearMusicMusicDetailsPopup: popup("ActNewYearMusic", "Prefab/ActNewYearMusicMusicDetailsPopup", {
    autoRelease: true,
  }),
  ActNewYearMusicAddMusicPopup: popup("ActNewYearMusic", "Prefab/ActNewYearMusicAddMusicPopup", {
    autoRelease: true,
  }),
  ActNewYearMusicRewardDetailsPopup: popup("ActNewYearMusic", "Prefab/ActNewYearMusicRewardDetailsPopup", {
    autoRelease: true,
  }),
  ActNewYearMusicTaskPopup: popup("ActNewYearMusic", "Prefab/ActNewYearMusicTaskPopup", {
    autoRelease: true,
  }),

  // ActNewYearRebate
  ActNewYearRebateRulePopup: popup("ActNewYearRebate", "Prefab/ActNewYearRebateRulePopup", {
    autoRelease: true,
  }),
  ActNewYearRebateRewardPopup: popup("ActNewYearRebate", "Prefab/ActNewYearRebateRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActPlayPairs
  ActPlayPairsInteralDetailsPopup: popup("ActPlayPairs", "Prefab/ActPlayPairsInteralDetailsPopup", {
    animation: null,
  }),
  ActPlayPairsInvitePopup: popup("ActPlayPairs", "Prefab/ActPlayPairsInvitePopup", { animation: null }),
  ActPlayPairsRulePopup: popup("ActPlayPairs", "Prefab/ActPlayPairsRulePopup", { animation: null }),
  ActPlayPairsExchangePopup: popup("ActPlayPairs", "Prefab/ActPlayPairsExchangePopup", { animation: null }),
  ActPlayPairsRewardPopup: popup("ActPlayPairs", "Prefab/ActPlayPairsRewardPopup", { animation: null }),

  // ActRebate
  ActRebateRewardPopup: popup("ActRebate", "Prefab/ActRebateRewardPopup", {
    animation: null,
    closeOnModalTap: false,
  }),

  // ActRebateSummer
  ActRebateSummerRulePopup: popup("ActRebateSummer", "Prefab/ActRebateSummerRulePopup", {
    animation: null,
    autoRelease: true,
  }),
  ActRebateSummerRewardPopup: popup("ActRebateSummer", "Prefab/ActRebateSummerRewardPopup", {
    animation: null,
    autoRelease: true,
  }),

  // ActSignInGift
  ActSignInGiftRewardPopup: popup("ActSignInGift", "Prefab/ActSignInGiftRewardPopup", {
    animation: null,
    closeOnModalTap: false,
  }),

  // ActWinterAdventure
  ActWinterAdventureRule: popup("ActWinterAdventure", "Prefab/ActWinterAdventureRule", { autoRelease: true }),
  ActWinterAdventureInviteeList: popup("ActWinterAdventure", "Prefab/ActWinterAdventureInviteeList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureInviteSuccess: popup("ActWinterAdventure", "Prefab/ActWinterAdventureInviteSuccess", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureInviterEmpty: popup("ActWinterAdventure", "Prefab/ActWinterAdventureInviterEmpty", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureInviterList: popup("ActWinterAdventure", "Prefab/ActWinterAdventureInviterList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureScoreRule: popup("ActWinterAdventure", "Prefab/ActWinterAdventureScoreRule", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureScoreLog: popup("ActWinterAdventure", "Prefab/ActWinterAdventureScoreLog", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureTaskList: popup("ActWinterAdventure", "Prefab/ActWinterAdventureTaskList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureDiceRoll: popup("ActWinterAdventure", "Prefab/ActWinterAdventureDiceRoll", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ActWinterAdventureRewardPreview: popup("ActWinterAdventure", "Prefab/ActWinterAdventureRewardPreview", {
    autoRelease: true,
  }),
  ActWinterAdventureConfirmJoin: popup("ActWinterAdventure", "Prefab/ActWinterAdventureConfirmJoin", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),

  // ActWinterCarnival
  ActWinterCarnivalRulePopup: popup("ActWinterCarnival", "Prefab/ActWinterCarnivalRulePopup", {
    autoRelease: true,
  }),
  ActWinterCarnivalRewardPopup: popup("ActWinterCarnival", "Prefab/ActWinterCarnivalRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // ActWinterRebate
  ActWinterRebateRulePopup: popup("ActWinterRebate", "Prefab/ActWinterRebateRulePopup", {
    autoRelease: true,
  }),
  ActWinterRebateRewardPopup: popup("ActWinterRebate", "Prefab/ActWinterRebateRewardPopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
};
