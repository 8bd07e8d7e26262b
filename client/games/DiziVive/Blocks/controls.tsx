/*
 * Holds the player's controls: the buttons for joining, readying and starting, the hand of cards,
 * and the action buttons beside the hand. Clicks are passed straight to handlers of the wired
 * layer scripts, and no game rule is decided here. Most parts start hidden and are handed to the
 * scripts by ref, since several of them share one place on the screen. The hand and the action
 * buttons both hang on `HAND_Y`, so they move together.
 */
import { BlockInput, ClipPlayer, Layout, wire, type Content, type Node, type Wire } from "engine";
import { PictureButton, TextButton, type Click } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { AUDIENCE_Y } from "client/games/RoomGame/Scripts/AudienceLayer";
import { getCardPosition, LAYER_OFFSET_Y } from "../Scripts/Define/geometry";
import { CARD_MAX } from "../Scripts/Define/rules";
import { VEzevBtnLayer } from "../Scripts/Layer/VEzevBtnLayer";
import { VEzevCardLayer } from "../Scripts/Layer/VEzevCardLayer";
import { VEzevPendingLayer } from "../Scripts/Layer/VEzevPendingLayer";
import { GOLD, Line, pulse } from "./center";

/** The y of the hand, and of the buttons on both sides of it. */
const HAND_Y = -486;

/**
 * The whole layer starts hidden. Ready and unready have the same size and y, and join and start
 * share a place as well, so the script must show just one of each pair or they cover each other.
 */
export function PendingLayer(): Content {
  const $ = wire(VEzevPendingLayer);
  // `as const` keeps these as pairs. Without it they would widen to `number[]`, which no longer
  // says that there are exactly two numbers.
  const [large, small] = [
    [240, 84],
    [140, 60],
  ] as const;
  return (
    <node name="pendingLayer" active={false}>
      <VEzevPendingLayer />
      <Line name="levelPanel" color={GOLD} y={128} label={$.labLevel} />
      <TextButton
        ref={$.btnJoin}
        name="btnJoin"
        text="加入对局"
        color="green"
        size={large}
        click={$.onTouchJoinGame}
      />
      <TextButton ref={$.btnStart} name="btnStart" text="开始游戏" size={large} click={$.onTouchStart} />
      <TextButton
        ref={$.btnReady}
        name="btnReady"
        text="准备"
        color="green"
        size={large}
        y={12}
        click={$.onTouchReady}
      />
      <TextButton
        ref={$.btnUnready}
        name="btnUnready"
        text="取消准备"
        color="grey"
        size={large}
        y={12}
        click={$.onTouchUnready}
      />
      <node ref={$.btnLayout} name="btnLayout" size={[0, 60]}>
        <Layout gapX={14} fitContent />
        <TextButton
          ref={$.btnLeave}
          name="btnLeave"
          text="离开"
          frame="Common|Texture/button_grey_small"
          size={small}
          fontSize={28}
          click={$.onTouchLeaveGame}
        />
        <TextButton
          ref={$.btnSet}
          name="btnSet"
          text="设置"
          frame="Common|Texture/button_orange_small"
          size={small}
          fontSize={28}
          click={$.onTouchSet}
        />
      </node>
    </node>
  );
}

/**
 * The slots are children of the tray and the cards go under `cardRoot`, two nodes with the same y.
 * A card placed by `getCardPosition(index)` therefore covers the slot with that index; moving one
 * node without the other would break this.
 */
export function CardLayer(): Content {
  const $ = wire(VEzevCardLayer);
  // The panel's y is taken from the audience strip, less this layer's own offset, so that it lands
  // on the strip although it belongs to another layer. `BlockInput` keeps touches on the panel
  // from reaching the seats beneath.
  return (
    <node name="cardLayer" active={false}>
      <VEzevCardLayer />
      <Picture name="tray" frame="Party|Texture/line" sliced size={[392, 146]} y={HAND_Y}>
        {Array.from({ length: CARD_MAX }, (_, index) => (
          <Picture
            name="slot"
            frame="DiziVive|Texture/Game/card_back"
            size={[84, 118]}
            opacity={34}
            {...getCardPosition(index)}
          />
        ))}
      </Picture>
      <node ref={$.cardRoot} name="cardRoot" y={HAND_Y} />
      {/* It lies over the strip of seats, where it hides nothing of the game. */}
      <Picture
        ref={$.desPanel}
        name="desPanel"
        frame="Common|Texture/panel"
        sliced
        size={[722, 96]}
        y={AUDIENCE_Y.playing - LAYER_OFFSET_Y}
        active={false}
      >
        <BlockInput />
        <Text name="labCardDes" fontSize={26} lineHeight={32} size={[660, 70]} y={3} label={$.labCardDes} />
      </Picture>
    </node>
  );
}

interface ActionProps {
  /**
   * Serves twice: as the ref through which the script shows the button, and, by its `key`, as the
   * node's name.
   */
  node: Wire<Node>;
  text: string;
  /**
   * The frame path of the icon above the text.
   */
  picture: string;
  click: Click;
  /** The button stands on the left and does not pulse. */
  isAside?: boolean;
}

/**
 * The outer node carries the place, the visibility and the pulse, while the inner button takes the
 * click. The script's ref is to the outer node, so switching it hides the icon and text too.
 */
function Action({ node, text, picture, click, isAside = false }: ActionProps): Content {
  // Starts hidden at one of two mirrored places, x -282 or 282. The pulse grows the node to 1.06
  // of its size, and the blue frame marks the button that stays still.
  return (
    <node ref={node} name={node.key} x={isAside ? -282 : 282} y={HAND_Y} active={false}>
      {!isAside && <ClipPlayer clips={{ pulse }} playOnLoad />}
      <PictureButton
        name="button"
        frame={isAside ? "Common|Texture/button_blue" : "Common|Texture/button_orange"}
        sliced
        size={[154, 136]}
        click={click}
      >
        <Picture name="icon" frame={picture} size={[62, 62]} y={24} />
        <Text name="text" text={text} title fontSize={29} y={-30} />
      </PictureButton>
    </node>
  );
}

/**
 * Playing a card has the left side to itself. The other four actions all stand at x 282, so the
 * script must not show more than one of them at a time. The layer itself stays active, and only
 * its buttons are hidden at first.
 */
export function BtnLayer(): Content {
  const $ = wire(VEzevBtnLayer);
  return (
    <node name="btnLayer">
      <VEzevBtnLayer />
      <Action
        node={$.btnPlaycard}
        text="使用卡牌"
        picture="DiziVive|Texture/Center/cards"
        click={$.onTouchPlayCard}
        isAside
      />
      <Action node={$.btnMove} text="开始移动" picture="DiziVive|Texture/Game/dice5" click={$.onTouchMove} />
      <Action
        node={$.btnRandZadoCount}
        text="投掷炸弹"
        picture="DiziVive|Texture/Game/bomb"
        click={$.onTouchRandZadoCount}
      />
      <Action
        node={$.btnRandZadoPos}
        text="发射炸弹"
        picture="DiziVive|Texture/Center/cannon"
        click={$.onTouchRandZadoPos}
      />
      <Action
        node={$.btnGather}
        text="获取喵币"
        picture="DiziVive|Texture/Game/coin"
        click={$.onTouchGather}
      />
    </node>
  );
}

/** The two buttons at the foot of a popup. */
export function Answers({ y, confirm, cancel }: { y: number; confirm: Click; cancel: Click }): Content {
  // Returns the buttons without a node around them, so `y` counts from the popup they are placed
  // in. Their centres are 256 apart and each is 220 wide, which leaves a gap of 36.
  return [
    <TextButton name="cancel" text="取消" color="grey" size={[220, 88]} x={-128} y={y} click={cancel} />,
    <TextButton name="confirm" text="确认" size={[220, 88]} x={128} y={y} click={confirm} />,
  ];
}
