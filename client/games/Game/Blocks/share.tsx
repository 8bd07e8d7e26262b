/*
 * Builds a share button with a reward note hanging from it. The note's node goes into the field
 * the caller passes as tips, so the caller can show or hide it.
 */
import type { Content, Node, NodeProps, Wire } from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PlatformVisible } from "client/Scripts/PlatformShare/PlatformVisible";

/** Shares a game. `tips` takes the promise of a reward, which hangs under it. */
export function ShareButton({
  tips,
  ...button
}: Omit<NodeProps, "color"> & { click: Click; tips: Wire<Node> }): Content {
  // The remaining props go to the button, not to the outer node that holds PlatformVisible, and
  // being spread last they win over the size set here.
  return (
    <node>
      <PlatformVisible oppo={false} />
      <TextButton text="分享" color="green" size={[128, 68]} {...button}>
        <Picture
          ref={tips}
          name="ShareTips"
          frame="Common|Texture/pill_cream"
          sliced
          size={[190, 42]}
          x={-24}
          y={-56}
        >
          <Text text="分享得100金币" fontSize={22} bold />
        </Picture>
      </TextButton>
    </node>
  );
}
