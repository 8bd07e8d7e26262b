/*
 * Builds a list of ten thousand rows and times two ways of scrolling through it, with the script
 * and painting of every frame included. It also counts the live nodes after each frame, to show
 * whether the list goes on making rows instead of reusing them.
 */
import { Button, component, Component, Label, prefab, Sprite, stage, wire, type Node } from "engine";
import type { Painter } from "engine/paint/painter";
import { ListBox } from "client/Common/Blocks/lists";
import type { List } from "client/Scripts/Component/List/List";
import { drawPicture } from "../painter/pictures";
import { typical, nextScreen, type Figure } from "./measure";

const COUNT = 10_000;
const FRAMES = 200;
/** As fast as a finger can fling, in units a frame. */
const FLING = 200;
/**
 * Drawn once and shared by all rows, so the pictures themselves add no work while scrolling.
 */
const picture = drawPicture();
const plate = drawPicture({ border: 20 });

@component("BenchRow")
class BenchRow extends Component {
  name!: Label;
  score!: Label;
}

@component("BenchPage")
class BenchPage extends Component {
  list!: List;

  /**
   * Fills a row for the index it now stands for. Both texts have to be set on every call, since a
   * reused row still has those of its former index.
   */
  onRow(node: Node, index: number): void {
    const row = node.need(BenchRow);
    row.name.text = `玩家${index}`;
    // Spreads the scores so that neighbouring rows differ in length too: row 1 gets 7919, row 13
    // gets 102947 % 100000 = 2947.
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

/** Ten thousand rows, flung in ten places, and run through so fast that no row is ever seen twice. */
export async function flungList(painter: Painter): Promise<Figure> {
  const page = Page.create();
  // The page has to run before its list is filled and the scroll range is read.
  stage.run(page);
  const { list } = page.need(BenchPage);
  list.numItems = COUNT;
  const end = list.scrollView!.maxOffset.y;
  // Shared by both runs, so the node counts of the second are held against the first as well.
  const live: number[] = [];

  const run = async (placeAt: (frame: number) => number) => {
    const times: number[] = [];
    for (let frame = 0; frame < FRAMES; frame++) {
      const start = performance.now();
      // Scrolling, the engine's frame and painting are timed together; counting the nodes and
      // waiting for the screen come after the clock has stopped.
      list.scrollView!.scrollTo({ y: placeAt(frame) });
      stage.frame(1 / 60);
      painter.paint();
      times.push(performance.now() - start);
      let count = 0;
      page.walkLive(() => count++);
      live.push(count);
      await nextScreen();
    }
    return typical(times);
  };
  // Every 20 frames it jumps a tenth of the way on, then moves 200 units a frame: frame 45 is at
  // two tenths of the end plus 5 * 200 = 1000.
  const flung = await run((frame) => (end * Math.floor(frame / 20)) / 10 + (frame % 20) * FLING);
  // Rows of 120 with a gap of 10 make some 1.3 million units, so each frame moves about 6,500,
  // over five times the visible height of 1,200.
  const through = await run((frame) => (end * frame) / FRAMES);
  // The first place, 20 frames, is left for the list to make its rows. From then on the count may
  // not rise above that of frame 20.
  const more = Math.max(...live.slice(20)) - live[20]!;
  return {
    name: `List of ${COUNT} rows, flung, and all rows in ${FRAMES} frames`,
    value: `${flung.toFixed(2)} ms a frame, ${through.toFixed(2)} ms, ${more} more nodes`,
    goal: "4 ms, 0 more",
    holds: Math.max(flung, through) < 4 && more === 0,
  };
}
