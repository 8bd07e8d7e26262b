import { Layout, PageView, wire, type Content, type NodeProps, type Ref } from "engine";
import { MaskPro } from "client/Scripts/Component/MaskPro";
import { Swiper } from "client/Scripts/Component/Swiper";
import { Picture } from "./picture";

interface BannerProps extends NodeProps {
  size: readonly [width: number, height: number];
  /** The radius of the corners. */
  round?: number;
  /** The field that takes the swiper; give it its pictures with `setData`. */
  swiper?: Ref<Swiper>;
}

/** Pictures that turn by themselves. A tap sends "swiperClicked" up the tree. */
export function Banner({ size, round = 24, swiper, ...node }: BannerProps): Content {
  const $ = wire(Swiper);
  const [width, height] = size;
  return (
    <node name="Swiper" size={size} {...node}>
      <Swiper ref={swiper} />
      <node name="View" size={size}>
        <MaskPro type={MaskPro.Type.ROUNDED_RECT} radius={[round, round, round, round]} />
        <PageView ref={$.pageView} />
        <node ref={wire(PageView).content} name="Content" size={size} anchor={[0, 0.5]} />
      </node>
      <node ref={$.indicatorList} name="Indicator" size={[60, 6]} y={16 - height / 2} active={false}>
        <Layout gapX={8} fitContent />
        <Picture name="dot" frame="Common|Texture/dash" sliced size={[6, 6]} />
      </node>
      <Picture
        ref={$.redDotNode}
        name="红点"
        frame="Common|Texture/dot"
        x={width / 2 - 14}
        y={height / 2 - 14}
        active={false}
      />
    </node>
  );
}
