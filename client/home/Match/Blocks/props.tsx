/*
 * Lays out the lobby's strip of prop cards and the two offers of a free card recorder. Three
 * components drive it: `MatchPropItem` a single slot, `PropSelect` the row and `CardRecorderOffer`
 * the whole strip. The `wire` objects join their fields and handlers to the nodes below. The row
 * and both offers start inactive, and `CardRecorderOffer` holds a ref to each.
 */
import { Layout, prefab, wire, type Content, type NodeProps } from "engine";
import { PictureButton, TextButton, type Click } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CardRecorderOffer } from "../Scripts/Props/CardRecorderOffer";
import { MatchPropItem } from "../Scripts/Props/MatchPropItem";
import { PropSelect } from "../Scripts/Props/PropSelect";

const $slot = wire(MatchPropItem);
const $row = wire(PropSelect);
const $offer = wire(CardRecorderOffer);

/**
 * The size at which the slot pictures are drawn, so they show unscaled.
 */
const SLOT = [84, 84] as const;
/**
 * `art("add")` gives `MainAb|Texture/MatchAlert/prop_add`. What follows the bar has to be a key of
 * the table in props.art.ts.
 */
const art = (name: string) => `MainAb|Texture/MatchAlert/prop_${name}`;

/**
 * The template of one card, handed to `PropSelect` below as `propPrefab`. Both lists put the
 * unselected look first and the selected one second. The count is anchored at its right edge, so
 * more digits grow to the left and stay inside the slot.
 */
const Slot = prefab(
  MatchPropItem,
  {
    grounds: [art("unselect"), art("select")],
    marks: [art("circle"), "Common|Texture/check_green"],
    addGround: art("add"),
  },
  <PictureButton name="prop" size={SLOT} sprite={$slot.propBgSprite} click={$slot.onClickPropSelect}>
    <Picture name="picture" size={[60, 60]} sprite={$slot.propSprite} />
    <Picture name="mark" size={[34, 34]} x={30} y={30} sprite={$slot.selectSprite} />
    <Text name="count" title fontSize={26} x={34} y={-22} anchor={[1, 0.5]} label={$slot.propNumLabel} />
  </PictureButton>,
);

/**
 * The props of a node are let through, so a caller can give `ref` and `name` to the offer's outer
 * node.
 */
type OfferProps = NodeProps & { text: string; tip: string; click: Click; children?: Content };

/**
 * A green button over a line of small print. Children go inside the button and so move with it.
 * The spread comes after `x` and `active`, so a caller may override both.
 */
function Offer({ text, tip, click, children, ...node }: OfferProps): Content {
  return (
    <node x={190} active={false} {...node}>
      <Picture name="plate" frame="Common|Texture/pill_cream" sliced size={[354, 36]} y={-32} />
      <Text name="tip" text={tip} bold fontSize={19} size={[334, 28]} y={-31} />
      <TextButton
        name="earn"
        text={text}
        frame="Common|Texture/button_green_small"
        size={[260, 64]}
        fontSize={30}
        y={18}
        click={click}
      >
        {children}
      </TextButton>
    </node>
  );
}

/** The player's prop cards on the left, the free card recorder on the right. */
export function Props(node: NodeProps): Content {
  // `CardRecorderOffer` sits on the outer node, beside the parts it refers to and not inside one
  // that starts inactive. The row is anchored at its left edge and fits its content, so added
  // slots widen it to the right from x -360. The add button lies in the same list as the slots and
  // is laid out with them.
  return (
    <node name="props" {...node}>
      <CardRecorderOffer />
      <node ref={$offer.propArea} name="PropSelect" x={-360} active={false}>
        <PropSelect propPrefab={Slot} />
        <node name="row" size={[0, 84]} anchor={[0, 0.5]}>
          <Layout fitContent gapX={8} />
          <Text ref={$row.tip} name="tip" title text="选择道具" fontSize={26} size={[64, 70]} />
          <node ref={$row.propList} name="slots" size={[0, 84]}>
            <Layout fitContent gapX={8} />
            <PictureButton
              ref={$row.btnAdd}
              name="add"
              frame={art("add")}
              size={SLOT}
              click={$row.onAddClick}
            />
          </node>
        </node>
      </node>
      <Offer
        ref={$offer.shareButton}
        name="share"
        text="分享得记牌器"
        tip="分享后下局免费使用记牌器，提升胜率"
        click={$offer.onShare}
      >
        <Picture name="count" frame="Common|Texture/badge" sliced size={[132, 34]} x={104} y={38}>
          <Text bold color={0xffffff} fontSize={20} label={$offer.shareCountLabel} />
        </Picture>
      </Offer>
      <Offer
        ref={$offer.videoButton}
        name="video"
        text="记牌开始"
        tip="下局免费用记牌器，提升胜率!"
        click={$offer.watchVideoForProp}
      >
        <Picture name="film" frame={art("video")} x={-96} y={3} />
      </Offer>
    </node>
  );
}
