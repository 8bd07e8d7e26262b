import { carnival } from "client/activities/Carnival/Blocks/track";
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";

export default carnival({
  theme: "ActNewYearCarnival",
  goodsId: SpecialGiftGoodsId.HalloweenCarnivalGift2025,
  offer: "购买礼包(8元)",
  rulePopup: "ActNewYearCarnivalRulePopup",
  rewardPopup: "ActNewYearCarnivalRewardPopup",
  frameColors: [0xf58ba1, 0xe74263],
  cursorColors: [0xf58ba1, 0xff7c66],
  showsEnd: true,
});
