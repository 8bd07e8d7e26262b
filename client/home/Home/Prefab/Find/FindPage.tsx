/*
 * Lays out the Find tab as one scrolling column: the store, two games, three rewards, two cards
 * about people and the settings. `Card` gives the picture cards their caption and red dot, and
 * taps go straight to handlers on `Find`. `Find` also holds refs to what can change while the tab
 * is shown, such as the dots, the store's name and picture and the flag on the invitation.
 */
import {
  ClipPlayer,
  Layout,
  prefab,
  wire,
  type Content,
  type Label,
  type Node,
  type Sprite,
  type Wire,
  type Ref,
} from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { PlatformVisible } from "client/Scripts/PlatformShare/PlatformVisible";
import { Dot } from "../../Blocks/entries";
import { breathe } from "client/start/Animation";
import { Find } from "../../Scripts/Tab/Find";

const $ = wire(Find);

interface CardProps {
  name: string;
  text: string;
  /**
   * Lets `Find` change the caption later; `text` is what it starts with.
   */
  label?: Ref<Label>;
  picture: string;
  /**
   * Caption and dot are placed from this, so it has to agree with the size at which the picture is
   * shown.
   */
  size: readonly [width: number, height: number];
  x?: number;
  /** The text's x; without it the text is centred at the lower edge. */
  textX?: number;
  fontSize?: number;
  click: Wire<() => unknown>;
  dot?: Ref<Node>;
  /**
   * Lets `Find` change the card's picture; `picture` is the one it starts with.
   */
  sprite?: Ref<Sprite>;
  children?: Content;
}

function Card({ text, label, picture, textX, fontSize = 40, dot, children, ...button }: CardProps): Content {
  // `size` stays inside `button`, because the `PictureButton` needs it as well.
  const [width, height] = button.size;
  // Without `textX` the caption lies 46 above the lower edge: a height of 224 gives 46 - 112 =
  // -66. With it, even if it is 0, the caption moves to the middle, at 4. The dot sits 16 inside
  // the upper right corner, at 96 and 96 on a card of 224 by 224.
  return (
    <PictureButton frame={`Home|Texture/Tab/Find/${picture}`} {...button}>
      <Text
        label={label}
        text={text}
        title
        fontSize={fontSize}
        x={textX ?? 0}
        y={textX === undefined ? 46 - height / 2 : 4}
      />
      {children}
      {dot && <Dot node={dot} x={width / 2 - 16} y={height / 2 - 16} />}
    </PictureButton>
  );
}

/**
 * The full width of the column; the rows below add up to the same 702.
 */
const large = [702, 238] as const;
/**
 * Two of these at -179 and 179 reach from 7 to 351 on either side, which makes 702 with a gap of
 * 14.
 */
const half = [344, 236] as const;
/**
 * Three of these at -239, 0 and 239 end at 351 on either side, with gaps of 15 between them.
 */
const third = [224, 224] as const;
/**
 * As wide as `half` but lower. In the people row the gap of 14 comes from the layout: 344 + 14 +
 * 344 = 702.
 */
const flat = [344, 168] as const;

/**
 * The scroll box is wired twice: its node as the content of `PageLayout`, its scroll view as
 * `Find.scroller`. The games and rewards rows place their cards by fixed x, while the people row
 * has a `Layout`, since the invitation carries a `PlatformVisible` and the row has to close up
 * where that card is not shown. The flip card's green `openBtn` has no click of its own; the
 * handler is on the card around it.
 */
export default prefab(
  Find,
  { storeSF: "Home|Texture/Tab/Find/store", dressSF: "Home|Texture/Tab/Find/dress" },
  <node name="Find" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <PageLayout adaptiveContentSize hasTabBar top={28} />
    <ScrollBox
      ref={wire(PageLayout).content}
      name="New ScrollView"
      size={[750, 1100]}
      gap={16}
      scrollView={$.scroller}
    >
      <Card
        name="Store"
        text="商城"
        label={$.storeName}
        picture="store"
        size={large}
        textX={-190}
        fontSize={76}
        click={$.onClickStore}
        dot={$.storeRedDot}
        sprite={$.storeSprite}
      />
      <node name="games" size={[702, 236]}>
        <Card name="treatuse" text="寻宝" picture="treasure" size={half} x={-179} click={$.onClickTreasure} />
        <Card
          name="FlipCard"
          text="翻牌抽奖"
          picture="flip_card"
          size={half}
          x={179}
          click={$.onClickFlipCard}
          dot={$.filpCardRedDot}
        >
          <Picture
            ref={$.openBtn}
            name="open"
            frame="Common|Texture/button_green"
            sliced
            size={[92, 60]}
            x={110}
            y={-10}
          >
            <ClipPlayer clips={{ breathe }} playOnLoad />
            <Text text="翻牌" title fontSize={26} y={2} />
          </Picture>
        </Card>
      </node>
      <node name="rewards" size={[702, 224]}>
        <Card
          name="CheckIn"
          text="每日签到"
          picture="check_in"
          size={third}
          x={-239}
          click={$.onClickCheckIn}
          dot={$.checkInRedDot}
        />
        <Card
          name="Task"
          text="赏金任务"
          picture="bounty"
          size={third}
          click={$.onShowMoneyReward}
          dot={$.moneyTaskRedDot}
        />
        <Card
          name="LevelReward"
          text="等级奖励"
          picture="level"
          size={third}
          x={239}
          click={$.onShowLevelReward}
          dot={$.levelRewardTaskRedDot}
        />
      </node>
      <node name="people" size={[702, 168]}>
        <Layout kind="row" gapX={14} fitContent />
        <Card
          name="Invite"
          text="邀请有奖"
          picture="invite"
          size={flat}
          x={-179}
          textX={-64}
          click={$.onClickInviteFriend}
          dot={$.inviteRedDot}
        >
          <PlatformVisible oppo={false} />
          <Picture
            ref={$.inviteNewFlag}
            name="new"
            frame="Home|Texture/Tab/Find/new"
            x={-124}
            y={56}
            active={false}
          />
        </Card>
        <Card
          name="vip"
          text="荣耀大明星"
          picture="vip"
          size={flat}
          x={179}
          textX={-56}
          fontSize={36}
          click={$.onOpenVip}
        />
      </node>
      <PictureButton
        name="setting"
        frame="Common|Texture/panel"
        sliced
        size={[702, 92]}
        click={$.onOpenSetting}
      >
        <Picture name="icon" frame="Home|Texture/Tab/Find/setting" x={-298} y={3} />
        <Text text="设置" bold fontSize={32} x={-224} y={3} />
        <Picture name="next" frame="Common|Texture/next" x={312} y={3} />
      </PictureButton>
    </ScrollBox>
  </node>,
);
