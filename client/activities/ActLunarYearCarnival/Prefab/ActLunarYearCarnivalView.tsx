import { carnival } from "client/activities/Carnival/Blocks/track";
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";

export default carnival({
  theme: "ActLunarYearCarnival",
  goodsId: SpecialGiftGoodsId.HalloweenCarnivalGift2025,
  offer: "购买礼包(8元)",
  rulePopup: "ActLunarYearCarnivalRulePopup",
  rewardPopup: "ActLunarYearCarnivalRewardPopup",
  frameColors: [0xd3975c, 0xff8c3a],
  cursorColors: [0xf6a75a, 0xfea72b],
  showsEnd: true,
});
