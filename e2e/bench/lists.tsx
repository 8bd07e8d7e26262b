import { Button, component, Component, Label, prefab, Sprite, stage, wire, type Node } from "engine";
import type { Painter } from "engine/web/painter/painter";
import { ListBox } from "client/Common/Blocks/lists";
import type { List } from "client/Scripts/Component/List/List";
import { drawPicture } from "../gallery/pictures";
import { typical, nextScreen, type Figure } from "./measure";

const COUNT = 10_000;
const FRAMES = 400;
const picture = drawPicture();
const plate = drawPicture(20);

@component("BenchRow")
class BenchRow extends Component {
  name!: Label;
  score!: Label;
}

@component("BenchPage")
class BenchPage extends Component {
  list!: List;

  onRow(node: Node, index: number): void {
    const row = node.get(BenchRow)!;
    row.name.text = `玩家${index}`;
    row.score.text = `${(index * 7919) % 100_000} 分`;
  }
}

const $row = wire(BenchRow);
const Row = prefab(
  BenchRow,
  {},
  <node size={[700, 120]}>
    <node x={-280} size={[90, 90]}>
      <Sprite frame={picture} sizeMode="fixed" />
    </node>
    <node x={-100}>
      <Label ref={$row.name} fontSize={30} />
    </node>
    <node x={90}>
      <Label ref={$row.score} fontSize={24} />
    </node>
    <node x={270} size={[140, 70]}>
      <Sprite frame={plate} kind="sliced" sizeMode="fixed" />
      <Button />
      <node>
        <Label text="邀请" fontSize={26} />
      </node>
    </node>
  </node>,
);
const Page = prefab(
  BenchPage,
  {},
  <node name="Canvas" x={375} y={667} size={[750, 1334]}>
    <ListBox
      size={[700, 1200]}
      gap={10}
      row={Row}
      render={wire(BenchPage).onRow}
      list={wire(BenchPage).list}
    />
  </node>,
);

/** Ten thousand rows, flung from one end to the other. */
export async function flungList(painter: Painter): Promise<Figure> {
  const page = Page.create();
  stage.run(page);
  const { list } = page.get(BenchPage)!;
  list.numItems = COUNT;
  const { scrollView } = list;
  const way = scrollView!.maxOffset.y / FRAMES;
  const times: number[] = [];
  const nodes: number[] = [];
  for (let at = 0; at < FRAMES; at++) {
    const start = performance.now();
    scrollView!.scrollTo({ y: way * (at + 1) });
    stage.frame(1 / 60);
    painter.paint();
    times.push(performance.now() - start);
    let live = 0;
    page.walkLive(() => live++);
    nodes.push(live);
    await nextScreen();
  }
  const growth = Math.max(...nodes.slice(20)) - nodes[20]!;
  return {
    name: `List of ${COUNT} rows, flung from end to end`,
    value: `${typical(times).toFixed(2)} ms a frame, ${growth} more live nodes`,
    goal: "4 ms, 0 more",
  };
}
