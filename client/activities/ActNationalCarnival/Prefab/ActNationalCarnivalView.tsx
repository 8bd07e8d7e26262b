import { carnival } from "client/activities/Carnival/Blocks/track";
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";

export default carnival({
  theme: "ActNationalCarnival",
  goodsId: SpecialGiftGoodsId.NationalCarnivalGift2025,
  offer: "豪华礼包（8元）",
  rulePopup: "ActNationalCarnivalRulePopup",
  rewardPopup: "ActNationalCarnivalRewardPopup",
  frameColors: [0xff8c78, 0xe75a42],
});
