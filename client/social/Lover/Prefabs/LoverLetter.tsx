/*
 * Lays out the stage on which a letter is written. One line hangs from the top edge with the
 * heading and the paper, another stands on the bottom edge with the preview button, so a taller
 * screen only widens the space between them.
 */
import { EditBox, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { INK, ROSE, Text } from "client/Common/Blocks/text";
import { Line, Stage } from "../Blocks/nest";
import { LoverLetter } from "../Scripts/LoverLetter";

const $ = wire(LoverLetter);

/**
 * There is no list, so `leastRows` is left out and the sheet fills the slot. The editor takes its
 * area from the node around it: 380 high at 46 a line gives eight full lines, while `maxLength` is
 * what limits the text.
 */
export default prefab(
  LoverLetter,
  {},
  <Stage name="LoverLetter">
    <Line top={30}>
      <Text text="请写下你要对TA说的话" bold fontSize={34} />
      <Picture name="paper" frame="Common|Texture/input" sliced size={[670, 520]} y={-310}>
        <Text
          name="greeting"
          label={$.greeting}
          bold
          fontSize={32}
          color={ROSE}
          align="left"
          size={[600, 46]}
          y={206}
        />
        <node name="editor" size={[600, 380]} y={-26} color={INK}>
          <EditBox
            ref={$.editor}
            kind="lines"
            fontSize={30}
            lineHeight={46}
            maxLength={200}
            placeholder="浪漫从此处开始…"
          />
        </node>
        <Picture frame="Lover|Texture/love_pink" x={314} y={246} angle={-18} />
      </Picture>
    </Line>
    <Line bottom={100}>
      <TextButton
        name="preview"
        text="预览邀请内容"
        frame="Lover|Texture/button"
        size={[420, 100]}
        click={$.onPreview}
      />
    </Line>
  </Stage>,
);
