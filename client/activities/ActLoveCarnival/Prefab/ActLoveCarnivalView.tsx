import { carnival } from "client/activities/Carnival/Blocks/track";
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";

export default carnival({
  theme: "ActLoveCarnival",
  goodsId: SpecialGiftGoodsId.LoveCarnivalGift2025,
  offer: "豪华礼包（8元）",
  rulePopup: "ActLoveCarnivalRulePopup",
  rewardPopup: "ActLoveCarnivalRewardPopup",
  frameColors: [0xffc26c, 0xff9940],
});
