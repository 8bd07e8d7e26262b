import { carnival } from "client/activities/Carnival/Blocks/track";
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";

export default carnival({
  theme: "ActWinterCarnival",
  goodsId: SpecialGiftGoodsId.HalloweenCarnivalGift2025,
  offer: "购买礼包(8元)",
  rulePopup: "ActWinterCarnivalRulePopup",
  rewardPopup: "ActWinterCarnivalRewardPopup",
  frameColors: [0xf56381, 0xe74263],
});
