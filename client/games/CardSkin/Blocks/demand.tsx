import { clip, ClipPlayer, prefab, Widget, type Prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { fadeOut, pop, through } from "client/games/Game/Blocks/motion";
import { Effect } from "client/games/Game/Scripts/Effects/Effect";
import { Badge, drifting, Trims, type Skin } from "./skin";

/** From the upper edge of the screen to the middle of the tray. */
const REACH = 570;

const drop = (to: number) => ({ y: through(0, 0.45, to + 760, to - 30, to) });

/** A tray comes down from the upper edge of the screen, and waits for a card. */
export function demandHand(skin: Skin, name: string): Prefab {
  const clips = {
    animation1: clip({ duration: 0.45, tracks: { arm: drop(0), CardPutArea: drop(-REACH) } }),
    animation2: clip({ duration: 1.6, tracks: { "arm/badge": { angle: through(0, 1.6, 0, 7, 0, -7, 0) } } }),
  };
  return prefab(
    Effect,
    {},
    <node name={name}>
      <ClipPlayer clips={clips} />
      <node name="arm">
        <Picture name="rope" frame={skin.picture("band")} sliced size={[76, 560]} y={-160} />
        <Trims skin={skin} style={drifting} size={[600, 400]} y={-420} />
        <Badge skin={skin} y={-300} />
      </node>
      <Picture name="CardPutArea" frame={skin.picture("plate")} sliced size={[216, 280]} y={-REACH}>
        <Picture name="place" frame="Common|Texture/shade" sliced size={[168, 232]} opacity={110} />
        <Picture name="trim" frame={skin.picture("trim")} />
      </Picture>
    </node>,
  );
}

/** It shoots from one seat to the other. Its player gives it and `Line` their size. */
export function demandLine(skin: Skin, name: string): Prefab {
  const animation = clip({
    duration: 1.2,
    tracks: {
      "": fadeOut(1, 0.2),
      Line: { scaleY: through(0, 0.25, 0, 1) },
      "tip/emblem": { ...pop(0.2), angle: through(0.3, 0.7, 0, 16, -16, 10, 0) },
    },
  });
  return prefab(
    Effect,
    {},
    <node name={name} anchor={[0.5, 0]}>
      <ClipPlayer clips={{ animation }} />
      <Picture
        name="Line"
        frame={skin.picture("band")}
        sliced
        size={[80, 80]}
        anchor={[0.5, 0]}
        scale={[0.45, 1]}
      />
      <node name="tip">
        <Widget top={0} />
        <Trims skin={skin} scale={0.5} />
        <Picture name="emblem" frame={skin.picture("emblem")} size={[130, 130]} />
      </node>
    </node>,
  );
}
