/*
 * Lays out one flying comment: a text, a gift picture with its count and a further rich text, set
 * in a row over a stretchable ground.
 */
import { Layout, prefab, RichText, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Danmu } from "client/Scripts/Component/Danmu";

const $ = wire(Danmu);

/**
 * Everything is anchored at its left edge, so a longer line grows to the right. The ground is a
 * sibling of the line, not part of its Layout, and does not widen with it; Danmu has wires to
 * both.
 */
export default prefab(
  Danmu,
  { speed: 150 },
  <node name="Danmu" size={[0, 54]} anchor={[0, 0.5]}>
    <Picture
      ref={$.ground}
      name="ground"
      frame="Common|Texture/danmu"
      sliced
      size={[60, 54]}
      anchor={[0, 0.5]}
    />
    <node name="line" size={[0, 54]} anchor={[0, 0.5]}>
      <Layout ref={$.layout} left={30} right={20} fitContent />
      <Text name="text" label={$.text} title edge={4} fontSize={32} lineHeight={40} />
      <Picture name="gift" sprite={$.gift} size={[88, 88]}>
        <Text
          name="count"
          label={$.giftNum}
          title
          edge={3}
          edgeColor={0x191042}
          color={0xffd154}
          x={44}
          y={-10}
        />
      </Picture>
      <node name="giftText" color={0xffffff}>
        <RichText ref={$.giftText} family="title" fontSize={32} lineHeight={48} />
      </node>
    </node>
  </node>,
);
