import { carnival } from "client/activities/Carnival/Blocks/track";
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";

export default carnival({
  theme: "ActHalloweenCarnival",
  goodsId: SpecialGiftGoodsId.HalloweenCarnivalGift2025,
  offer: "购买礼包(6元)",
  rulePopup: "ActHalloweenCarnivalRulePopup",
  rewardPopup: "ActHalloweenCarnivalRewardPopup",
  frameColors: [0xff8c78, 0xe75a42],
});
