/*
 * Builds the four rule pages as static content and hands them to `Guide`, which puts them in a
 * page view with one dot each. Small helpers draw the cats, cards and captions that the pages
 * share. Just one picture is left open: the subject card on the second page, which is wired to the
 * component and gets its frame when the popup opens.
 */
import { prefab, Skeleton, wire, type Content, type NodeProps } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { cardFrames, CARD } from "client/games/RodUro/Blocks/parts";
import { ERodUroSkinAction as Action, RodUroLeadConfig } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { Guide, GuidePage } from "client/games/RoomGame/Blocks/guide";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { RodUroGuidePopup } from "../Scripts/RodUroGuidePopup";

const $ = wire(RodUroGuidePopup);

/** A cat that looks towards the middle of the page. */
function Cat({ skin, action, x, y }: { skin: number; action: Action; x: number; y: number }): Content {
  // The sign of x picks the side: at -196 the cat is mirrored with a scale of -0.5, at 196 it
  // keeps 0.5.
  return (
    <node name="cat" x={x} y={y} scale={[x < 0 ? -0.5 : 0.5, 0.5]}>
      <Skeleton data={`RodUroSkin_${skin}|${skin}`} animation={action} />
    </node>
  );
}

function Card({ type, children, ...node }: NodeProps & { type: number; children?: Content }): Content {
  // `node` is spread last, so a caller's `size` replaces the usual one, as the second page does
  // with 180 × 252.
  return (
    <Picture name="card" frame={cardFrames[type]!} size={CARD} {...node}>
      {children}
    </Picture>
  );
}

/**
 * The defaults come before the props, so that a caller can override them, as the first page does
 * with a font size of 32.
 */
const Caption = (props: NodeProps & { text: string; fontSize?: number }) => (
  <Text bold fontSize={26} {...props} />
);

/**
 * The order here is the page index that `showPageIndex` refers to, so a page put in between shifts
 * those after it. Rows are centred by subtracting the middle index: four items 138 apart stand at
 * -207, -69, 69 and 207, three cards 124 apart at -124, 0 and 124.
 */
const pages = [
  <GuidePage
    title="活到最后就是赢家"
    text={"四只猫，一副牌，每轮各发5张。\n轮流盖着出牌，真话假话随你说，\n撑到最后没被炸飞的就是赢家！"}
  >
    {[1001, 1002, 1003, 1004].map((skin, index) => (
      <Cat skin={skin} action={Action.idle01} x={(index - 1.5) * 138} y={6} />
    ))}
    {[6, 6, 6, 2].map((count, index) => (
      <Card type={index + 1} x={(index - 1.5) * 138} y={-96} scale={0.76}>
        <Caption text={`共${count}张`} fontSize={32} y={-122} />
      </Card>
    ))}
  </GuidePage>,
  <GuidePage
    title="每轮一种主题牌"
    text={"轮到你时盖着打出1到3张牌，\n它们都会被宣称为本轮的主题牌。\n万能牌可以当作任何主题牌。"}
  >
    <Picture name="sprCard" size={[180, 252]} x={-130} y={24} sprite={$.sprCard} />
    <Caption text="本轮主题牌" x={-130} y={-140} />
    <Text text="=" title fontSize={84} color={0xffd241} y={24} />
    <Card type={4} size={[180, 252]} x={130} y={24} />
    <Caption text="永远算真话" x={130} y={-140} />
  </GuidePage>,
  <GuidePage
    title="不相信？质疑他！"
    text={"你可以不出牌，翻开上家刚出的牌。\n只要有一张是假的，上家受罚；\n如果全是真的，受罚的就是你。"}
  >
    {[2, 4, 1].map((type, index) => (
      <Card type={type} x={(index - 1) * 124} y={122} scale={0.86}>
        <Picture name="verdict" frame={`RodUro|Texture/Card/${type === 1 ? "lie" : "true"}`} y={-104} />
      </Card>
    ))}
    <Cat skin={1002} action={Action.zhiyi} x={-196} y={-204} />
    <Picture name="shout" frame="RodUro|Texture/Card/shout" y={-110} angle={5} scale={0.85} />
    <Cat skin={1001} action={Action.beizhiyichenggong} x={196} y={-204} />
  </GuidePage>,
  <GuidePage
    title="剪一根引线"
    text={"受罚的玩家要剪断自己的一根引线。\n三根里有一根会引爆炸弹，直接淘汰；\n剩下的引线越少，就越危险！"}
  >
    <node name="bomb" x={-84}>
      <Skeleton data="RodUro|Spine/zado/Zado" animation="Idle" />
      {RodUroLeadConfig.map(({ name, idle }, index) => (
        <node name={name} x={(index - 1) * 110} y={-55}>
          <Skeleton data={`RodUro|Spine/lead/${name}`} animation={idle} />
        </node>
      ))}
    </node>
    <Cat skin={1003} action={Action.jianyingxian_idle} x={204} y={-140} />
  </GuidePage>,
];

/**
 * `frames` gives the component the same card pictures that the pages use, indexed by card type.
 */
export default prefab(
  RodUroGuidePopup,
  { frames: cardFrames },
  <Guide title={DisplayNames.RodUro} pages={pages} />,
);
