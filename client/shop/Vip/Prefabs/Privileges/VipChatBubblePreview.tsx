import { prefab, Widget, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { IMChatBubble } from "client/Scripts/Component/IMChatBubble";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import { VipGoods } from "client/Scripts/Service/Constant";
import { LevelsPreview } from "../../Blocks/preview";
import { VipChatBubblePreview } from "../../Scripts/previews";

const $ = wire(VipChatBubblePreview);

const OVER = -12;
const corners = [
  { top: OVER, left: OVER },
  { top: OVER, right: OVER },
  { bottom: OVER, left: OVER },
  { bottom: OVER, right: OVER },
];

export default prefab(
  VipChatBubblePreview,
  {},
  <LevelsPreview
    title="聊天气泡"
    description="明星发言，自然与众不同"
    rows={VipGoods.VIP_CHAT_BUBBLE_CONFIG}
    gives={() => (
      <Picture name="bubble" frame="Common|Texture/bubble" sliced size={[340, 96]} x={56}>
        <IMChatBubble ref={$.bubbles} />
        <Text bold fontSize={30} label={$.names} />
        {corners.map((edges) => (
          <node name="corner" size={[48, 48]}>
            <Widget {...edges} />
            <SVGARender ref={wire(IMChatBubble).corners} />
          </node>
        ))}
      </Picture>
    )}
  />,
);
