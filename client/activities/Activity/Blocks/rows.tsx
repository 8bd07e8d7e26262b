import { Button, Layout, wire, type Content, type Node, type NodeProps, type Ref } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { placeFrames } from "client/Common/Blocks/ranking";
import { RewardCell } from "client/Common/Blocks/rewards";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { ActGoodsItem } from "../Scripts/ActGoodsItem";
import { ActRankItem } from "../Scripts/People/ActRankItem";
import { ActTaskItem } from "../Scripts/Task/ActTaskItem";

/** The size of task and rank rows. They fit a `Panel`, and at a width of 560 a `PosterPopup`. */
export const ROW = { width: 640, height: 120, gap: 10 };

interface RowProps extends Omit<NodeProps, "size"> {
  width?: number;
  children?: Content;
}

interface TaskProps extends RowProps {
  /** The title's width; tasks without rewards have room for more. */
  titleWidth?: number | undefined;
}

/** A task with up to two rewards. `kind` is a class derived from the row's. */
export function TaskRow({
  kind: Kind = ActTaskItem,
  row,
  width = ROW.width,
  titleWidth = width - 390,
  children,
  ...node
}: TaskProps & { kind?: new () => ActTaskItem; row?: Ref<ActTaskItem> }): Content {
  const $ = wire(ActTaskItem);
  return (
    <node name="task" size={[width, ROW.height]} {...node}>
      <Kind ref={row} />
      <Picture
        name="ground"
        frame="Common|Texture/row"
        sliced
        size={[width, ROW.height]}
        sprite={$.bgSprite}
      />
      <Text
        name="title"
        label={$.title}
        bold
        fontSize={27}
        align="left"
        size={[titleWidth, 84]}
        x={22 + (titleWidth - width) / 2}
        y={2}
      />
      <node ref={$.rewardListNode} name="rewards" size={[88, 88]} anchor={[1, 0.5]} x={width / 2 - 176} y={2}>
        <Layout gapX={8} fitContent />
        <RewardCell size={88} />
      </node>
      <PictureButton
        name="state"
        size={[148, 64]}
        sprite={$.currentStateSprite}
        x={width / 2 - 90}
        y={2}
        click={$.onTaskClick}
      />
      {children}
    </node>
  );
}

/** A column of task rows that grows downwards from its `y`, for `showTasks`. The children are added to each row. */
export function TaskList({
  list,
  kind,
  width = ROW.width,
  titleWidth,
  children,
  ...node
}: TaskProps & { list: Ref<Node>; kind?: new () => ActTaskItem }): Content {
  return (
    <node ref={list} name="tasks" size={[width, ROW.height]} anchor={[0.5, 1]} {...node}>
      <Layout kind="column" gapY={ROW.gap} fitContent />
      <TaskRow kind={kind} width={width} titleWidth={titleWidth}>
        {children}
      </TaskRow>
    </node>
  );
}

/** A pair's place: a row of a `LoopList`, or the player's own under it. */
export function RankRow({
  row,
  width = ROW.width,
  ground = "Common|Texture/row",
  children,
  ...node
}: RowProps & { row?: Ref<ActRankItem>; ground?: string }): Content {
  const $ = wire(ActRankItem);
  const left = -width / 2;
  const names = { bold: true, fontSize: 24, align: "left", size: [150, 34], x: left + 341 } as const;
  return (
    <Picture name="rank" frame={ground} sliced size={[width, ROW.height]} {...node}>
      <ActRankItem ref={row} medals={placeFrames} />
      <Picture name="medal" sprite={$.medal} size={[66, 66]} x={left + 50} y={2} />
      <Text name="place" label={$.rank} bold fontSize={36} size={[76, 52]} x={left + 52} y={2} />
      <Avatar avatar={$.avatarComp} size={84} x={left + 140} y={2} />
      <Avatar avatar={$.cpAvatarComp} size={84} x={left + 212} y={2} />
      <Text label={$.nickName} {...names} y={20} />
      <Text label={$.cpNickName} {...names} y={-16} />
      <Text
        label={$.rankScore}
        bold
        fontSize={25}
        color={ACCENT}
        align="right"
        size={[width - 436, 60]}
        x={202}
        y={2}
      />
      {children}
    </Picture>
  );
}

/** An article of an activity's shop, 204 × 290. Its price stands in `children`, at y = -36. */
export function GoodsCell({ children, ...node }: Omit<RowProps, "width">): Content {
  const $ = wire(ActGoodsItem);
  return (
    <Picture name="goods" frame="Common|Texture/row" sliced size={[204, 290]} {...node}>
      <ActGoodsItem
        stateSpriteFrames={["Activity|Texture/State/sold_out", "Activity|Texture/State/exchange"]}
      />
      <RewardCell cell={$.reward} size={104} named y={84} />
      <Picture name="buy" size={[138, 58]} sprite={$.stateSprite} y={-80}>
        <Button click={$.onBuyGoods} />
      </Picture>
      <Text label={$.remainBuyCountLabel} fontSize={20} color={FAINT} y={-122} />
      {children}
    </Picture>
  );
}
