/*
 * Builds the middle of the table: the cat, its rug, the anger gauge and the countdown clock. The
 * controllers stand on nodes above the figures they drive and get skeletons, labels and sprites
 * through wires. `Rug` and `Gauge` also take a wire from the caller, which gives the caller's
 * controller a hold on `DirectionEffect` and `ScoreCtrl`; `Cat` and `Clock` keep theirs to
 * themselves.
 */
import { Button, Sprite, wire, type Content, type NodeProps, type Wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CatManager } from "../Scripts/Effect/CatManager";
import { CountDown } from "../Scripts/Effect/CountDown";
import { DirectionEffect } from "../Scripts/Effect/DirectionEffect";
import { ScoreCtrl } from "../Scripts/Effect/ScoreCtrl";
import { ScoreTemSpineCtrl } from "../Scripts/Effect/ScoreTemSpineCtrl";
import { Figure, OnBone } from "./common";

/** Where the cat sits, on the table and as it explodes. */
export const CAT = { y: -140, scale: 1.05 };

export function Cat(): Content {
  const $ = wire(CatManager);
  return (
    <node name="Cat" {...CAT}>
      <CatManager />
      <Figure name="cat" data="Zoz|Spine/cat" skeleton={$.catAnimation} />
      <Figure data="Zoz|Spine/calming" animation="animation" skeleton={$.subScoreSpine} active={false} />
    </node>
  );
}

/** The cat's rug, with the arrows of the direction of play on its rim. */
export function Rug({ ring }: { ring: Wire<DirectionEffect> }): Content {
  // The ring starts inactive while the rug shows from the start; only the ring is wired to
  // `DirectionEffect`.
  return (
    <node name="Direction" y={10} scale={0.94}>
      <DirectionEffect ref={ring} />
      <Picture name="rug" frame="Zoz|ui/game/rug" y={-5} />
      <Figure data="Zoz|Spine/ring" skeleton={wire(DirectionEffect).spine} active={false} />
    </node>
  );
}

export function Gauge({ score }: { score: Wire<ScoreCtrl> }): Content {
  const $ = wire(ScoreTemSpineCtrl);
  // Two controllers share the gauge: `ScoreCtrl` at the root reaches `ScoreTemSpineCtrl` on the
  // view, which holds the wires to everything drawn. The liquid is a horizontally filled sprite,
  // so its level can change without resizing the node. Liquid, ticks and number hang on the
  // `glass` bone to move with the skeleton. The tip is active but at opacity 0, whereas the
  // boiling mark is inactive.
  return (
    <node name="Gauge" y={-238}>
      <ScoreCtrl ref={score} />
      <node name="view" size={[460, 130]}>
        <ScoreTemSpineCtrl ref={wire(ScoreCtrl).scoreTemSpineCtrl} />
        <Button click={$.onClickListener} />
        <Figure data="Zoz|Spine/gauge" skeleton={$.spine} scale={1.02}>
          <OnBone bone="glass">
            <node name="liquid" size={[720, 116]} x={-126}>
              <Sprite ref={$.bgSprite} frame="Zoz|ui/game/liquid" kind="filled" fill="horizontal" />
            </node>
            <Picture frame="Zoz|ui/game/ticks" x={54} />
            <Picture frame="Zoz|ui/game/boiling" x={232} ref={$.highScoreNode} active={false} />
            <Text
              name="anger"
              bold
              color={0xffffff}
              fontSize={68}
              edge={7}
              size={[88, 84]}
              x={-180}
              y={2}
              label={$.scoreLabel}
            />
          </OnBone>
        </Figure>
        <Picture
          frame="Common|Texture/panel_white"
          sliced
          size={[640, 104]}
          y={118}
          opacity={0}
          ref={$.scoreTipsNode}
        >
          <Text text="愤怒值达到100，猫猫就会爆炸！" bold fontSize={40} y={3} />
        </Picture>
      </node>
    </node>
  );
}

/** Hangs from its origin. */
export function Clock(node: NodeProps): Content {
  const $ = wire(CountDown);
  // `node` is spread after the name, so the caller's position, and even its name, wins. The labels
  // are inside the clock figure and stay unseen until it is activated; `speedLabel` needs
  // activating as well. The two banners are outside it and can show without the clock.
  return (
    <node name="Clock" {...node}>
      <CountDown />
      <Figure data="Zoz|Spine/clock" animation="Anim_Kong" skeleton={$.spine} y={-73} active={false}>
        <OnBone bone="time">
          <Text bold fontSize={48} label={$.timeLabel} />
        </OnBone>
        <OnBone bone="speed">
          <Text bold fontSize={48} color={0xffffff} label={$.speedLabel} active={false} />
        </OnBone>
      </Figure>
      <Figure data="Zoz|Spine/banners" skeleton={$.timeLessen} y={-160} active={false} />
      <Figure data="Zoz|Spine/banners" skeleton={$.speedUpSpine} y={-190} active={false} />
    </node>
  );
}
