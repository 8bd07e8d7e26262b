/*
 * Builds two effects that tell one player a secret: the cards on top of the pile, or how near the
 * bomb is. Both set their own content among the parts of one shared stage. Each hands its
 * `ClipPlayer` a clip that brings the parts in and a longer one that loops while the player looks.
 * Tracks reach their nodes by name, or by a path with slashes, so a node and its track have to be
 * renamed together.
 */
import { clip, ClipPlayer, prefab, wire, type Content, type Prefab } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { pop, Rays, through } from "client/games/Game/Blocks/motion";
import { PredictionSkinView } from "client/games/Game/Scripts/Views/PredictionView";
import { XRaySkinView } from "client/games/Game/Scripts/Views/XRayView";
import { Badge, drifting, Trims, type Skin } from "./skin";

/**
 * Each name serves as a track key and as a node name, so clips and nodes are both made from this
 * list.
 */
const SLOTS = ["card01", "card02", "card03"];
/**
 * It starts and ends at 0, and lasts as long as the looping clips, so there is no jump when they
 * begin again.
 */
const sway = { angle: through(0, 2, 0, 8, 0, -8, 0) };

/** What both views have behind and around their secret. The view itself brings in mask and button. */
function Stage({ skin, title, titleY }: { skin: Skin; title: string; titleY: number }): Content {
  // A list without a node around it: the parts sit directly under the root, where the track
  // `title` finds its node.
  return [
    <Shade />,
    <Rays reach={520} color={skin.light} y={60} />,
    <Trims skin={skin} style={drifting} size={[700, 900]} />,
    <Picture name="title" frame={skin.picture("plate")} sliced size={[480, 88]} y={titleY}>
      <Text name="text" title text={title} fontSize={44} />
    </Picture>,
    <TextButton name="btn_confirm" text="知道了" size={[280, 96]} y={-390} />,
  ];
}

export function xRay(skin: Skin, name: string): Prefab {
  // The cards pop in at 0.15, 0.27 and 0.39 seconds. The last is done at 0.69, just inside the
  // clip's 0.7, so a longer delay needs a longer clip.
  const cards = Object.fromEntries(SLOTS.map((slot, index) => [slot, pop(0.15 + index * 0.12, 0.3)]));
  const clips = {
    TouShi_01_anim: clip({ duration: 0.7, tracks: { badge: pop(), title: pop(0.1), ...cards } }),
    TouShi_02_anim: clip({ duration: 2, loop: true, tracks: { "badge/emblem": sway } }),
  };
  // With index - 1 the cards stand at -232, 0 and 232. They are 216 wide, which leaves 16 between
  // them.
  return prefab(
    XRaySkinView,
    {},
    <node name={name}>
      <ClipPlayer clips={clips} />
      <Stage skin={skin} title="牌堆最上面的牌" titleY={246} />
      <Badge skin={skin} y={424} />
      {SLOTS.map((slot, index) => (
        <node name={slot} x={(index - 1) * 232} y={20}>
          <Picture name="spr_card" size={[216, 302]} />
          <Text name="place" title fontSize={40} y={-190} label={wire(XRaySkinView).captions} />
        </node>
      ))}
    </node>,
  );
}

export function prediction(skin: Skin, name: string): Prefab {
  // The copy of the number grows while it fades, and is gone by 0.5 seconds. The rest of the 2
  // seconds is a pause before the next echo.
  const echo = { scale: through(0, 0.8, 1, 1.7), opacity: through(0, 0.5, 110, 0) };
  // The number pops in at 0.35 seconds, when the ball that holds it has reached its size.
  const clips = {
    enter: clip({
      duration: 0.7,
      tracks: { CrystalBall: pop(0, 0.35), title: pop(0.1), "CrystalBall/Number": pop(0.35, 0.3) },
    }),
    wait: clip({
      duration: 2,
      loop: true,
      tracks: { "CrystalBall/emblem": sway, "CrystalBall/Number_anim": echo },
    }),
  };
  // `Number_anim` starts at opacity 0 because `enter` has no track for it. It would otherwise be
  // seen before `wait` begins.
  return prefab(
    PredictionSkinView,
    {},
    <node name={name}>
      <ClipPlayer clips={clips} />
      <Stage skin={skin} title="最近的炸弹在" titleY={440} />
      <node name="CrystalBall" y={140}>
        <Picture name="badge" frame={skin.picture("badge")} size={[480, 480]} />
        <Picture name="emblem" frame={skin.picture("emblem")} size={[200, 200]} y={70} />
        <node name="Number_anim" y={-84} opacity={0}>
          <Text name="lab_position" title fontSize={88} />
        </node>
        <node name="Number" y={-84}>
          <Text name="lab_position" title color={0xffe95c} fontSize={88} />
        </node>
      </node>
    </node>,
  );
}
