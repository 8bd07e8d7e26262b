/*
 * Lays out the banner that scrolls a message across the screen, with room for decoration behind
 * and in front of it. The message itself is put together at run time by GlobalBarrage, which has
 * wires to the rows to fill and to the pieces to fill them with.
 */
import { Layout, Mask, prefab, wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { GlobalBarrage } from "client/Scripts/Component/GlobalBarrage";

const $ = wire(GlobalBarrage);
const [width, height] = [690, 112];

/**
 * The root is anchored at its left edge, so parts centred on it need x = width / 2. The scroll box
 * runs from 120 to 660, and its mask cuts off what moves beyond that. BackBg and FrontBg lie on
 * either side of the content in drawing order. The templates' parent is inactive, which keeps the
 * originals out of sight.
 */
export default prefab(
  GlobalBarrage,
  {},
  <node name="GlobalBarrage" size={[width, height]} anchor={[0, 0.5]}>
    <Picture name="ground" frame="Common|Texture/shade" sliced size={[width, 72]} x={width / 2} />
    <node ref={$.backBg} name="BackBg" size={[width, height]} x={width / 2} />
    <node name="ScrollBox" size={[width - 150, 64]} anchor={[0, 0.5]} x={120}>
      <Mask />
      <node ref={$.scrollNode} name="scroll" anchor={[0, 0.5]}>
        <Layout gapX={40} fitContent />
        <node name="Danmu" size={[0, 64]} anchor={[0, 0.5]}>
          <Layout ref={$.danmuLayout} gapX={6} fitContent />
        </node>
        <node name="SubDanmu" size={[0, 64]} anchor={[0, 0.5]}>
          <Layout ref={$.danmuSubLayout} gapX={6} fitContent />
        </node>
      </node>
    </node>
    <node ref={$.contentNode} name="Content" x={62} />
    <node ref={$.frontBg} name="FrontBg" size={[width, height]} x={width / 2} />
    <node name="templates" active={false}>
      <Text ref={$.textTemplate} name="text" title fontSize={26} lineHeight={40} />
      <Avatar ref={$.avatarTemplate} size={48} />
    </node>
  </node>,
);
