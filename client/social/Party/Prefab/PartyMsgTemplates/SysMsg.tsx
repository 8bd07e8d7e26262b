/*
 * Lays out the chat line for a system message as one rich text, which is given the bell picture
 * for its images.
 */
import { prefab, RichText, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { atStart, plate } from "../../Blocks/sender";
import { LINE, PartySysMsg } from "../../Scripts/Messages/templates";

export default prefab(
  PartySysMsg,
  {},
  <Picture name="SysMsg" {...plate}>
    <node name="msg" {...atStart}>
      <RichText ref={wire(PartySysMsg).msg} lineHeight={LINE.height} images={["Party|Texture/bell"]} />
    </node>
  </Picture>,
);
