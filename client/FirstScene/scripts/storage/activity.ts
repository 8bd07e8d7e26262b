/** Activities, packs and purchases. */
export const activityKeys = {
  ActivityRead: "activityRead",
  LastActAlertDate: "lastActAlertDate",
  InviteNewFlagShowed: "inviteNewFlagShowed",
  BattlePassPreRewardPopup: "battlePassPreRewardPopup",
  GiftPackSnapshop: "gift_pack_snapshop",
  ActLoveSkyStarTipShowed: "act_love_sky_star_tip_showed",
  FirstChargePackShowed: "first_charge_pack_showed",
  ActSort: "act_sort",
  /** Orders that the host may have been paid for, and that the server has not delivered. */
  PaidOrders: "paid_orders",
  UnrewardedVideo: "unrewarded_video",
} as const;
