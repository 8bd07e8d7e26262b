/*
 * Lays out the sheet that previews a ring: animation, name, motto, story and effect above a footer
 * with the price. The column layout stacks the two parts, whose heights of 712 and 140 add up to
 * the sheet's 852, so a change to one needs the other or the sheet changed too.
 */
import { Layout, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { ACCENT, FAINT, ROSE, Text } from "client/Common/Blocks/text";
import { RingItemPreview } from "../../Scripts/Store/RingItemPreview";

const $ = wire(RingItemPreview);

/**
 * The `stand` node carries the 1.9 scale, so whatever is put in `animation` is enlarged without
 * touching its own scale. In the footer the price button and the `obtain` plate share y 24; the
 * plate starts inactive because the two would cover each other.
 */
export default prefab(
  RingItemPreview,
  {},
  <Picture name="RingItemPreview" frame="Common|Texture/sheet" sliced size={[750, 852]}>
    <Layout kind="column" fitContent />
    <node name="ring" size={[750, 712]}>
      <Picture
        ref={$.lining}
        name="lining"
        frame="Find|Texture/Store/lining"
        sliced
        size={[690, 450]}
        y={98}
      />
      <node name="stand" scale={1.9} y={152}>
        <node ref={$.animation} name="animation" />
      </node>
      <Text name="name" label={$.nameLabel} title fontSize={46} y={-38} />
      <Text name="motto" label={$.motto} fontSize={26} y={-92} />
      <Text text="戒指物语" bold fontSize={30} color={ROSE} y={-170} />
      <Text name="story" label={$.story} fontSize={28} size={[660, 72]} y={-228} />
      <Text name="effect" label={$.effect} fontSize={24} color={FAINT} size={[680, 36]} y={-296} />
      <PictureButton name="close" frame="Common|Texture/close" x={314} y={296} click={$.close} />
    </node>
    <node ref={$.footer} name="footer" size={[750, 140]}>
      <PriceButton price={$.price} click={$.onRingBtnClick} size={[400, 100]} y={24} />
      <Picture name="obtain" frame="Common|Texture/row" sliced size={[280, 80]} y={24} active={false}>
        <Text label={$.obtain} bold fontSize={30} color={ACCENT} y={2} />
      </Picture>
    </node>
  </Picture>,
);
