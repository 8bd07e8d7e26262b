/*
 * Popup of the chat bubbles, with one row for each entry of the config. The rows differ only
 * through the script, which gets the bubbles and name labels by wire; gives itself ignores its
 * row.
 */
import { prefab, wire } from "engine";
import { ChatBubble } from "client/Common/Blocks/chatBubble";
import { Text } from "client/Common/Blocks/text";
import { VipGoods } from "client/Scripts/Service/Constant";
import { LevelsPreview } from "../../Blocks/preview";
import { VipChatBubblePreview } from "../../Scripts/previews";

const $ = wire(VipChatBubblePreview);

export default prefab(
  VipChatBubblePreview,
  {},
  <LevelsPreview
    title="聊天气泡"
    description="明星发言，自然与众不同"
    rows={VipGoods.VIP_CHAT_BUBBLE_CONFIG}
    gives={() => (
      <ChatBubble x={56} bubble={$.bubbles}>
        <Text bold fontSize={30} label={$.names} />
      </ChatBubble>
    )}
  />,
);
