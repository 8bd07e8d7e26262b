/*
 * Lays out the rules popup: three page views at the same place, one per mode, over a shared page
 * count and turning buttons, with a hidden card close-up beside the popup. Nodes are wired to the
 * fields and handlers of `Tutorial`, which shows one page view at a time and decides which buttons
 * are seen. A card button sends its index as a string, and that one index finds the card's
 * picture, its type and so its tip.
 */
import { BlockInput, Mask, PageView, prefab, wire, type Content, type Wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { CardTypeName } from "client/Scripts/Service/Constant";
import { CardTypes, Tutorial } from "../Scripts/Tutorial";
import { TutorialTip } from "../Scripts/TutorialTip";

const $ = wire(Tutorial);

const BOMB = "摸到炸弹要用【拆除】化解\n没有【拆除】就会出局";
const pageSize = [620, 720] as const;
/**
 * A type's name stands one place below its number, hence the `- 1`. The order is that of
 * `CardTypes`, so an index means the same card here, on the buttons and in `Tutorial.onClickCard`.
 */
const cardPictures = CardTypes.map((type) => `Common|Texture/Card/${CardTypeName[type - 1]}`);

/**
 * A prefab of its own, because `Tutorial` creates it at the first tap on a card and not together
 * with the popup.
 */
const CardTip = prefab(
  TutorialTip,
  {},
  <Picture name="tip" frame="Common|Texture/panel" sliced size={[560, 110]}>
    <Text bold fontSize={32} size={[510, 60]} y={2} label={wire(TutorialTip).cardTipLabel} />
  </Picture>,
);

/**
 * Picture, heading and text from top to bottom. The text box is 150 high, which at a line height
 * of 48 has room for three lines.
 */
function Lesson({ picture, title, text }: { picture: string; title: string; text: string }): Content {
  return (
    <node name={title} size={pageSize}>
      <Picture frame={`CommonGuide|Texture/${picture}`} size={[560, 400]} y={130} />
      <Text text={title} bold fontSize={44} y={-118} />
      <Text text={text} fontSize={32} lineHeight={48} size={[540, 150]} y={-226} />
    </node>
  );
}

/** A heading and the cards that help in that situation. */
function Cards({
  title,
  first,
  count,
  x,
  y,
}: Record<"first" | "count" | "x" | "y", number> & { title: string }) {
  // The cards are `first` to `first + count - 1` in `CardTypes`, in a row centred on `x`. With a
  // step of 122, two cards lie at -61 and 61, three at -122, 0 and 122.
  return (
    <node name={title} x={x} y={y}>
      <Text text={title} bold fontSize={30} y={112} />
      {Array.from({ length: count }, (_, place) => (
        <PictureButton
          name={`card${first + place}`}
          frame={cardPictures[first + place]!}
          size={[112, 157]}
          x={(place - (count - 1) / 2) * 122}
          click={$.onClickCard}
          data={String(first + place)}
        />
      ))}
    </node>
  );
}

/**
 * The groups take 2 + 2 + 3 + 2 = 9 cards, just as many as `CardTypes` lists. Adding, removing or
 * moving a type there means changing `first` and `count` here too, or cards end up under the wrong
 * heading.
 */
function CardPage(): Content {
  return (
    <node name="cards" size={pageSize}>
      <Text text="下面这些牌，会帮你远离炸弹" bold fontSize={36} size={[590, 50]} y={290} />
      <Cards title="炸弹在哪？" first={0} count={2} x={-146} y={108} />
      <Cards title="感觉要炸" first={2} count={2} x={146} y={108} />
      <Cards title="不想摸牌" first={4} count={3} x={-122} y={-140} />
      <Cards title="手牌不足" first={7} count={2} x={183} y={-140} />
      <Text text="点击卡牌查看功能" fontSize={28} y={-276} opacity={190} />
    </node>
  );
}

/**
 * Starts inactive, since the three page views cover each other; `Tutorial.init` activates the one
 * for the mode. The name of the wired field also serves as the node's name.
 */
function Pages({ swiper, children }: { swiper: Wire<PageView>; children: Content }): Content {
  return (
    <node name={swiper.key} size={pageSize} y={32} active={false}>
      <Mask />
      <PageView ref={swiper} />
      <node ref={wire(PageView).content} name="content" size={pageSize} anchor={[0, 0.5]}>
        {children}
      </node>
    </node>
  );
}

/**
 * The next and last buttons share one place. They don't collide because `Tutorial.onPageChange`
 * shows next only before the final page and last only on it. The turning buttons carry their step
 * as data, "-1" or "1", for `onTurn`. In the close-up the mask fills the screen and closes it, so
 * a tap anywhere beside the card picture will do.
 */
export default prefab(
  Tutorial,
  { cardTipPrefab: CardTip, cardSpriteFrames: cardPictures },
  <node name="Tutorial" size={[750, 1334]}>
    <Shade />
    <Popup name="panel" title="玩法说明" size={[700, 960]}>
      <BlockInput />
      <Pages swiper={$.zadoSwiper}>
        <Lesson picture="zado_1" title="轮流出牌" text="轮到你时可以先出牌，再摸一张牌结束回合" />
        <Lesson picture="zado_2" title="小心炸弹" text={BOMB} />
        <CardPage />
        <Lesson picture="zado_3" title="坚持到最后" text="没有被炸出局的玩家获胜" />
      </Pages>
      <Pages swiper={$.angrySwiper}>
        <Lesson picture="angry_1" title="别惹猫猫" text={"大家轮流出牌\n猫猫的愤怒值会越来越高"} />
        <Lesson picture="angry_2" title="猫猫爆炸" text="谁出的牌让愤怒值达到100，谁就出局" />
        <Lesson picture="angry_3" title="数字牌" text="增加猫猫的愤怒值" />
        <Lesson picture="angry_4" title="安抚牌" text="减少猫猫的愤怒值" />
        <Lesson picture="angry_5" title="转向牌" text="改变出牌方向" />
        <Lesson picture="angry_6" title="交换牌" text="和一名玩家交换手牌" />
        <Lesson picture="angry_7" title="加倍牌" text="下个玩家出两张" />
      </Pages>
      <Pages swiper={$.zado3v3Swiper}>
        <Lesson picture="3v3_1" title="三人一队" text="两支队伍同桌对战，轮流出牌和摸牌" />
        <Lesson picture="3v3_2" title="小心炸弹" text={BOMB} />
        <Lesson picture="3v3_3" title="队友互助" text="队友摸到炸弹时，你可以替队友拆除" />
        <Lesson picture="3v3_4" title="超级索要" text="向所有对手使用索要" />
        <Lesson picture="3v3_5" title="超级交换" text="选择两人，交换手牌" />
        <Lesson picture="3v3_6" title="超级甩锅" text="选择一个玩家强制摸牌" />
        <Lesson picture="3v3_7" title="团队胜利" text="对手全部出局，你的队伍就获胜" />
      </Pages>
      <Text name="page" bold fontSize={32} y={-306} label={$.pageLabel} />
      <PictureButton
        ref={$.previousBtn}
        name="previous"
        frame="CommonGuide|Texture/previous"
        x={-240}
        y={-386}
        click={$.onTurn}
        data="-1"
      />
      <TextButton
        ref={$.nextBtn}
        name="next"
        text="下一页"
        size={[300, 96]}
        y={-388}
        click={$.onTurn}
        data="1"
      />
      <TextButton
        ref={$.lastPageBtn}
        name="last"
        text="开始游戏"
        size={[300, 96]}
        y={-388}
        active={false}
        label={$.lastPageLabel}
        click={$.onLastPageBtnClick}
      />
      <PictureButton
        ref={$.okBtn}
        name="close"
        frame="Common|Texture/close"
        x={332}
        y={462}
        click={$.close}
      />
    </Popup>
    <node ref={$.cardNode} name="card" size={[750, 1334]} opacity={0} active={false}>
      <PictureButton
        name="mask"
        frame="Common|Texture/mask"
        sliced
        size={[750, 1334]}
        opacity={200}
        click={$.onCloseCard}
      >
        <CoverScreen />
      </PictureButton>
      <Picture name="picture" size={[360, 504]} y={90} sprite={$.cardSprite} />
      <node ref={$.cardTipNode} name="tip" y={-250} />
    </node>
  </node>,
);
