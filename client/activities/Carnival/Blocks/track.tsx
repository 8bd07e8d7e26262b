/*
 * Builds the page of a sign-in track and the parts other tracks can share. `carnival` places the
 * list, the buy button and the headings on a poster, and `TrackHead` also holds one hidden row.
 * `wire` ties nodes to the fields of the scripts: the view's `showRows` gives that row to the
 * list, and each row's `initShow` then colours it and fills its two cells. A tap on a cell goes to
 * `CarnivalCell`, which sends a claim up to the view or opens a preview.
 */
import { Button, ClipPlayer, Layout, prefab, wire, type Content, type NodeProps } from "engine";
import { swing } from "client/Common/Blocks/loops";
import { FooterGround, Poster, themed, type Theme } from "client/activities/Activity/Blocks/poster";
import type { Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { INK, Text } from "client/Common/Blocks/text";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { CarnivalCell, CarnivalItem } from "../Scripts/CarnivalItem";
import { CarnivalView, ROW_SIZE, TrackView } from "../Scripts/CarnivalView";
import type { TrackPack } from "../Scripts/packs";

/**
 * Wired to the base class, so these parts do not depend on `CarnivalView` and fit any view derived
 * from `TrackView`.
 */
const track = wire(TrackView);
/** From the track's line to the middle of each column. */
const COLUMN = 205;

/**
 * Moves the claim label between its own size and a tenth more. `CarnivalCell.show` displays that
 * label only on a finished cell that is open.
 */
const beckon = swing("scale", { seconds: 1.2, from: 1, to: 1.1 });

/**
 * The order matters, as `initShow` picks by `Number(isReached)`. With `curLevel` 2, row 3 gives `3
 * <= 2`, so 0 and the first colour; row 2 gives 1 and the second.
 */
type Colors = readonly [unreached: number, reached: number];

interface RowLook {
  frameColors: Colors;
  /**
   * Colours of the marker towards the free cell. `TrackHead` uses `frameColors` when they are left
   * out.
   */
  cursorColors?: Colors;
  /** Gives each row a second marker, towards its paid cell. */
  cursor2Colors?: Colors;
  /** Reached cells get a red rim, in place of a veil over the others. */
  hasRims?: boolean;
}

export interface CarnivalMember extends RowLook {
  theme: Theme;
  /**
   * What `onTouchBuy` charges for. The `offer` is separate text, so its price has to come from the
   * same pack.
   */
  pack: TrackPack;
  /** The text on the button that buys the pack. */
  offer: string;
  rulePopup: UINameFor;
  /**
   * Goes to `announce` with the cell's first reward, once a claim has succeeded.
   */
  rewardPopup: UINameFor<Rewards>;
  /**
   * Wires `labTime` to the poster's time. Without it the field stays null, and `draw` skips the
   * text.
   */
  showsEnd?: boolean;
}

/** The whole page of a festival's sign-in track. */
export function carnival({ theme, offer, showsEnd, pack, rulePopup, rewardPopup, ...look }: CarnivalMember) {
  // The second argument fills fields of `CarnivalView` that its buying and claiming read. `look`
  // is what remains of the member, the row's colours and rims, and goes to the headings untouched.
  return prefab(
    CarnivalView,
    { pack, rulePopup, rewardPopup },
    <Poster
      theme={theme}
      time={showsEnd ? wire(CarnivalView).labTime : undefined}
      gap={0}
      parts={<LoopList ref={track.loopList} />}
      footer={<BuyButton theme={theme} text={offer} />}
    >
      <TrackHead theme={theme} {...look} />
    </Poster>,
  );
}

/** On a band of its own, which hides with it, so that the rows do not show around it. */
export function BuyButton({ theme, text }: { theme: Theme; text: string }): Content {
  // The field `btnBuy` holds this outer node, which `draw` switches off once the pack is unlocked;
  // the button inside merely has the same name, by which the tests tap it.
  return (
    <node ref={track.btnBuy} name="offer">
      <FooterGround theme={theme} />
      <TextButton name="btnBuy" text={text} size={[460, 96]} y={-3} click={track.onTouchBuy}>
        <Picture frame="Common|Texture/gift" x={-216} y={16} angle={14} />
      </TextButton>
    </node>
  );
}

/**
 * A festival's page passes only the theme and the look, and so gets the default heading and row
 * class.
 */
interface TrackHeadProps extends NodeProps, RowLook {
  theme: Theme;
  caption?: string;
  /** The heading over the free column. */
  heading?: string;
  /** A class derived from the row's. */
  kind?: new () => CarnivalItem;
}

/** The headings of both columns, and the hidden row that the list copies. */
export function TrackHead({
  theme,
  frameColors,
  cursorColors = frameColors,
  cursor2Colors,
  hasRims = false,
  caption,
  heading = "基础礼包",
  kind: Row = CarnivalItem,
  ...node
}: TrackHeadProps): Content {
  // The refs name fields of `CarnivalItem` even when `kind` is another class, which is why that
  // class has to derive from it.
  const $ = wire(CarnivalItem);
  // A cell reaches 205 + 100 = 305 from the middle, which stays inside half the row's width, 350.
  const { width, height } = ROW_SIZE;
  // The order of the children fills the arrays of `CarnivalItem`. The upper half of the line comes
  // first, as `initShow` takes half 0 for the way to the row before, and `itemLeft` precedes
  // `itemRight`, so `cells[0]` is the free one. Each lit line sits inside its groove, so hiding
  // the groove at either end of the track hides the line too.
  return (
    <node name="headings" size={[width, 76]} {...node}>
      <TextPlate frame={themed(theme, "pill")} text={heading} x={-COLUMN} />
      <TextPlate frame="Carnival|Texture/pill_gold" text="豪华礼包" x={COLUMN}>
        <Picture frame="Carnival|Texture/crown" x={-104} y={20} angle={20} />
      </TextPlate>
      <node ref={track.loopPrefab} name="row" size={[width, height]} active={false}>
        <Row
          frameColors={frameColors}
          cursorColors={cursorColors}
          cursor2Colors={cursor2Colors}
          caption={caption}
        />
        <Picture
          ref={$.sprFrame}
          name="frame"
          frame="Carnival|Texture/row"
          sliced
          size={[width, height - 12]}
        />
        {[1, -1].map((side) => (
          <Picture
            ref={$.grooves}
            name="groove"
            frame="Carnival|Texture/groove"
            sliced
            size={[22, height / 2 + 0.3]}
            y={(side * height) / 4}
          >
            <Picture
              ref={$.lines}
              name="line"
              frame="Carnival|Texture/line"
              sliced
              size={[22, height / 2 + 0.3]}
            />
          </Picture>
        ))}
        <Picture ref={$.cursor1} name="cursor1" frame="Carnival|Texture/cursor" x={-70} />
        {cursor2Colors && (
          <Picture ref={$.cursor2} name="cursor2" frame="Carnival|Texture/cursor" x={70} angle={180} />
        )}
        <Picture name="mark" frame="Carnival|Texture/mark">
          <Text label={$.labLevel} title edge={0} color={INK} fontSize={30} size={[96, 44]} y={3} />
        </Picture>
        <TrackCell name="itemLeft" ground="Common|Texture/panel" hasRim={hasRims} x={-COLUMN} />
        <TrackCell name="itemRight" ground="Carnival|Texture/cell_gold" hasRim={hasRims} x={COLUMN} />
      </node>
    </node>
  );
}

function TextPlate({
  frame,
  text,
  x,
  children,
}: {
  frame: string;
  text: string;
  x: number;
  children?: Content;
}): Content {
  return (
    <Picture frame={frame} sliced size={[220, 58]} x={x}>
      <Text text={text} title fontSize={32} />
      {children}
    </Picture>
  );
}

/**
 * Has either a rim or a veil; the field of the other stays null, and `show` tests for that. Coins
 * and other rewards have separate nodes, of which `show` uses one at a time.
 */
function TrackCell({ ground, hasRim, ...node }: NodeProps & { ground: string; hasRim: boolean }): Content {
  const [$, gift] = [wire(CarnivalCell), wire(ActRewardItem)];
  // Coins overlap to fit this width. The gap of -44 puts them 32 apart, so four, the most that
  // `coinCount` gives, take 76 + 3 × 32 = 172 of the 200.
  const size = [200, 160] as const;
  return (
    <node size={size} y={6} {...node}>
      <CarnivalCell ref={wire(CarnivalItem).cells} />
      <Button click={$.onTouchItem} />
      <Picture ref={$.glow} name="glow" frame="Carnival|Texture/glow" sliced size={[240, 200]} />
      <Picture name="ground" frame={ground} sliced size={size} />
      <node ref={$.coinLayout} name="coinLayout" size={[76, 76]} y={18}>
        <Layout gapX={-44} fitContent />
        <Picture name="coin" frame="Common|Texture/coin" size={[76, 76]} />
      </node>
      <Text name="lab_count" label={$.labCount} title fontSize={30} y={-38} />
      <node name="spr_gift" size={[136, 136]} y={4}>
        <ActRewardItem ref={$.gift} />
        <node ref={gift.rewardShower} name="icon" size={[110, 110]} y={10} />
        <Text name="count" label={gift.rewardNum} title fontSize={30} y={-42} />
      </node>
      {hasRim ? (
        <Picture ref={$.rim} name="rim" frame="Carnival|Texture/rim" sliced size={size} />
      ) : (
        <Picture ref={$.veil} name="veil" frame="Carnival|Texture/veil" sliced size={size} />
      )}
      <Picture ref={$.iconLock} name="icon_lock" frame="Common|Texture/lock" size={[50, 50]} x={84} y={64} />
      <Picture ref={$.iconSelect} name="icon_select" frame="Activity|Texture/tick" x={80} y={60} />
      <Picture ref={$.iconLight} name="icon_light" frame="Carnival|Texture/claim" y={-78}>
        <ClipPlayer clips={{ beckon }} playOnLoad />
      </Picture>
    </node>
  );
}
