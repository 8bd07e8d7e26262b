/*
 * Lays out a scene that shows the engine's basic parts at work: a skeleton, a button with a
 * counter, sprites, a scrolling list, a ball and a round mask. The prefab holds the nodes and
 * their places, while EngineDemo gets the ones it works with through the wired refs and receives
 * the taps.
 */
import { Canvas, Layout, Mask, prefab, ScrollView, Skeleton, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { EngineDemo } from "./Scripts/EngineDemo";

/**
 * Names members of EngineDemo, so a ref or click below has to match a member there.
 */
const $ = wire(EngineDemo);
/**
 * Enough rows to scroll: twelve of 84 with eleven gaps of 10 make 1118, against a view of 516.
 */
const animals = [
  "小橘",
  "汪汪",
  "滚滚",
  "阿狸",
  "团子",
  "豆包",
  "年糕",
  "芝麻",
  "布丁",
  "可乐",
  "奶盖",
  "麻薯",
];

/**
 * The list's content is anchored at its top edge and put at y 258, half the view's 516, so it
 * starts flush with the top and grows downwards from height 0 as the layout fits it. The mask sits
 * on the view, inside the panel, so the frame around it stays visible.
 */
export default prefab(
  EngineDemo,
  {},
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <Picture name="background" frame="Common|Texture/background" size={[750, 1624]} />
    <Picture name="panel" frame="Common|Texture/popup" sliced size={[690, 560]} y={330}>
      <Picture name="ribbon" frame="Common|Texture/ribbon" sliced size={[420, 84]} y={276}>
        <Text title text="引擎展示" fontSize={42} y={8} />
      </Picture>
      <node name="cat" x={-170} y={-190}>
        <Skeleton ref={$.cat} data="Common|Spine/cat" animation="idle" />
      </node>
      <Text name="count" label={$.count} text="还没有点过" fontSize={34} x={170} y={150} />
      <TextButton name="tap" text="点我" color="green" x={170} y={40} size={[240, 92]} click={$.onTap} />
      <Picture ref={$.star} name="star" frame="Common|Texture/star" x={100} y={-100} />
      <Picture ref={$.badge} name="badge" frame="Common|Texture/badge" x={240} y={-100}>
        <Text title text="9" fontSize={26} />
      </Picture>
    </Picture>
    <Picture name="list" ref={$.list} frame="Common|Texture/panel" sliced size={[400, 560]} x={-145} y={-330}>
      <node name="view" size={[360, 516]}>
        <Mask />
        <ScrollView vertical />
        <node ref={wire(ScrollView).content} name="content" size={[360, 0]} anchor={[0.5, 1]} y={258}>
          <Layout kind="column" gapY={10} fitContent />
          {animals.map((name) => (
            <Picture name={name} frame="Common|Texture/row" sliced size={[350, 84]}>
              <Picture frame="Common|Texture/avatar_default" size={[64, 64]} x={-125} />
              <Text text={name} fontSize={30} x={10} />
            </Picture>
          ))}
        </node>
      </node>
    </Picture>
    <Picture ref={$.ball} name="ball" frame="Common|Texture/disc_orange" x={220} y={-180}>
      <Text title text="拖" fontSize={34} />
    </Picture>
    <node name="porthole" size={[180, 180]} x={220} y={-430}>
      <Mask shape="ellipse" />
      <Picture frame="Common|Texture/table" size={[375, 812]} />
      <Picture frame="Common|Texture/bomb" scale={1.5} y={-30} />
    </node>
  </node>,
);
