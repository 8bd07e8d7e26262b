/*
 * Lays out the floating avatar that stands for a party left running, and the area it can be
 * dragged to in order to leave. PartyHangUp gets separate wires for the resting place, the dragged
 * node and the drop area.
 */
import { Graphics, prefab, Widget, wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { SoundWave } from "client/Scripts/Component/SoundWave";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { PartyHangUp } from "../Scripts/PartyHangUp";

const $ = wire(PartyHangUp);

/**
 * The Widget pins Rest to the right edge, and the drag happens on a node further in, so moving
 * DragNode doesn't disturb the pinned position. The drop area starts inactive and comes before
 * Rest, which keeps the avatar drawn over it. The guide sits at x = -206, to the left, because
 * there are only 8 units free on the right.
 */
export default prefab(
  PartyHangUp,
  {},
  <node name="PartyHangUp" size={[750, 1334]} zIndex={11}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <Picture
      ref={$.dismissArea}
      name="DismissArea"
      frame="Home|Texture/HangUp/target"
      sliced
      size={[750, 220]}
      active={false}
    >
      <Picture name="exit" frame="Home|Texture/HangUp/exit" y={36} />
      <Text text="拖到此处退出派对" title fontSize={34} y={-44} />
    </Picture>
    {/* Between the home page's large cards it hides no text and no small entry. */}
    <node name="Rest" size={[128, 128]}>
      <Widget right={8} top={568} />
      <node ref={$.place} name="Place">
        <node ref={$.dragNode} name="DragNode" size={[128, 128]}>
          <node name="wave" size={[128, 128]}>
            <Graphics />
            <SoundWave />
          </node>
          <Picture name="ring" frame="Home|Texture/HangUp/ring" />
          <Avatar size={108} avatar={$.avatar} click={null} />
          <Picture name="mark" frame="Home|Texture/HangUp/mark" x={44} y={-44} />
          <Picture
            ref={$.exitGuide}
            name="exit_room_guide_tooltip"
            frame="Home|Texture/HangUp/exit_room_guide_tooltip"
            x={-206}
          />
        </node>
      </node>
    </node>
  </node>,
);
