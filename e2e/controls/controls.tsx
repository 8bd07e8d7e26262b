/*
 * Builds a scene out of the engine's controls and runs it on the page's canvas. Rows and toggles
 * report to one component at the scene's root, which writes the latest tap into a label at the
 * top. The controls are tied to their parts by `wire`: a ref hands a node or component to the
 * field of the component that works with it. The scene itself is only described here, and is
 * created once the engine has started.
 */
import {
  Button,
  Canvas,
  Component,
  component,
  Graphics,
  Label,
  Mask,
  PageView,
  prefab,
  ProgressBar,
  ScrollBar,
  ScrollView,
  Slider,
  Sprite,
  stage,
  Toggle,
  ToggleGroup,
  wire,
} from "engine";
import type { Client } from "engine/web/debug";
import { startGame } from "engine/web/boot";
import { drawPicture } from "../gallery/pictures";

/** A page to try all controls by hand: a list in which pages and buttons lie, and what can be switched and slid. */
@component("Demo")
class Demo extends Component {
  /**
   * Filled by the ref `$.heard` in the scene, so it must not be used before the scene is created.
   */
  heard!: Label;
  count = 0;

  /**
   * Rows and toggles share the counter, so it tells two taps on the same thing apart: a third tap,
   * on row 7, reads "3: row 7".
   */
  onTap(_: unknown, data: string): void {
    this.heard.text = `${++this.count}: ${data}`;
  }
}

@component("Panel")
class Panel extends Component {
  fill = 0xfff6e0;

  /**
   * The panel is drawn once, from the size the node has when it loads; a later change of size
   * would not redraw it.
   */
  override onLoad(): void {
    const { x, y, width, height } = this.node.box;
    const drawing = this.node.add(Graphics);
    drawing.fillColor = this.fill;
    drawing.strokeColor = 0x5a3416;
    drawing.lineWidth = 4;
    drawing.roundRect(x, y, width, height, 16).fill().roundRect(x, y, width, height, 16).stroke();
  }
}

const $ = wire(Demo);
const bar = drawPicture(20);

const Text = ({ text }: { text: string }) => (
  <node color={0x5a3416}>
    <Label text={text} fontSize={32} />
  </node>
);

/**
 * Rows lie 110 apart and are 96 high, which leaves gaps of 14. Row 0 sits at -60 and row 29 at
 * -3250; with the group's own -330 that is 3580 below the top of the content, whose height of 3750
 * is fixed. More rows need a larger one.
 */
const Row = ({ at }: { at: number }) => (
  <node name={`row${at}`} y={-60 - at * 110} size={[560, 96]}>
    <Panel fill={at % 2 ? 0xffd9a0 : 0xfff6e0} />
    <Button click={$.onTap} data={`row ${at}`} />
    <Text text={`第 ${at} 行`} />
  </node>
);

const Pages = () => (
  <node name="pages" y={-170} size={[560, 300]}>
    <Mask />
    <PageView />
    <node name="content" ref={wire(PageView).content}>
      {[0xffb3a0, 0xb8e0a0, 0xa0c8f0].map((fill, page) => (
        <node name={`page${page}`} size={[540, 290]}>
          <Panel fill={fill} />
          <Text text={`page ${page}`} />
        </node>
      ))}
    </node>
  </node>
);

/**
 * The slider is wired to the progress bar, and that one to a sprite whose node is anchored at its
 * left end, at -250, so the filled part extends to the right from there. `checked={!at}` switches
 * on the first toggle alone.
 */
const scene = prefab(
  Demo,
  {},
  <node name="Canvas">
    <Canvas />
    <node y={590} color={0x5a3416}>
      <Label ref={$.heard} text="-" fontSize={40} />
    </node>
    <node name="list" y={130} size={[600, 760]}>
      <Mask />
      <ScrollView />
      <node name="content" ref={wire(ScrollView).content} anchor={[0.5, 1]} size={[600, 3750]}>
        <Pages />
        <node y={-330}>
          {Array.from({ length: 30 }, (_, at) => (
            <Row at={at} />
          ))}
        </node>
      </node>
      <node x={290} size={[10, 740]}>
        <ScrollBar />
        <node ref={wire(ScrollBar).handle} name="handle" color={0x5a3416} size={[10, 0]}>
          <Sprite frame={bar} kind="sliced" />
        </node>
      </node>
    </node>
    <node name="sorts" y={-340}>
      <ToggleGroup />
      {["a", "b", "c"].map((name, at) => (
        <node name={name} x={-200 + at * 200} size={[90, 90]}>
          <Panel />
          <Toggle data={name} checked={!at} click={$.onTap} />
          <node ref={wire(Toggle).mark}>
            <Text text="✓" />
          </node>
        </node>
      ))}
    </node>
    <node name="volume" y={-470} size={[500, 30]}>
      <Panel fill={0xe0c8a0} />
      <node x={-250} anchor={[0, 0.5]} size={[0, 30]}>
        <Sprite ref={wire(ProgressBar).bar} frame={bar} kind="sliced" />
      </node>
      <node ref={wire(Slider).handle} name="handle" size={[60, 60]}>
        <Panel fill={0xff9f43} />
      </node>
      <Slider progress={0.3} />
      <ProgressBar ref={wire(Slider).bar} />
    </node>
  </node>,
);

// The scene is created and run only after this has finished.
await startGame({ canvas: document.querySelector("canvas")! });
stage.run(scene.create());
// Set last, so that whoever waits for `ready` finds the scene already running.
(globalThis as unknown as { client: Client }).client.ready = true;
