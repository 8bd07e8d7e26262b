/*
 * Declares prefabs for explosions, transfers and card effects, built from shared pieces: Bang for
 * explosions, Pan for transfers, and Rays, Sparks and LitBomb as decoration. CardEffect's clip and
 * the endless Loop and Rays pieces start on load. The other clips wait to be played by name, such
 * as "boom", "sg" or "animation", so a renamed clip must be renamed for its player too.
 */
import { clip, ClipPlayer, prefab, sparkles, Streak, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CardTypeName } from "client/Scripts/Service/Constant";
import { Bang } from "./bang";
import { fadeOut, LitBomb, Loop, pop, Rays, Sparks, through } from "./motion";
import { Pan } from "./pan";
import { Effect } from "../Scripts/Effects/Effect";
import { EFFECT_TYPES, OtherCardEffect } from "../Scripts/Effects/OtherCardEffect";
import { SuperAskCard } from "../Scripts/Effects/SuperAskCard";
import { SuperTransfer } from "../Scripts/Effects/SuperTransfer";
import { TransferView } from "../Scripts/Effects/TransferView";
import { TurnSelfView } from "../Scripts/Views/dialogs";

// The short shows of the table. None of them takes touches.

export const TurnSelf = prefab(
  TurnSelfView,
  {},
  <Picture name="TurnSelf" frame="Game|Texture/Title/TurnSelf" y={-24} />,
);

export const MotionStreak = prefab(
  Effect,
  {},
  <node name="MotionStreak" color={0xffe95c}>
    <Streak frame="Game|Texture/Effect/spot" width={56} seconds={1} alpha={0.9} />
  </node>,
);

/**
 * Bang is about 320 across, so this scale gives about 272.
 */
export const BoomExplodeOther = prefab(
  Effect,
  {},
  <node name="BoomExplodeOther" scale={0.85} zIndex={2}>
    <Bang />
  </node>,
);
/**
 * About 320 * 2.4 = 768 across, a little wider than the table's 750 canvas.
 */
export const BoomSelf = prefab(
  Effect,
  {},
  <node name="BoomSelf" scale={2.4} y={40}>
    <Bang />
  </node>,
);

/**
 * zado_zm_in ends at scale 1, where the looping zado_zm_cx begins, so the second can follow the
 * first without a jump. Each looping track also ends on its first value. The empty track key
 * stands for the root node itself. The bomb is 320 * 0.36, about 115 across.
 */
export const ZadoOther = prefab(
  Effect,
  {},
  <node name="ZadoOther">
    <ClipPlayer
      clips={{
        zado_zm_in: clip({ duration: 0.18, tracks: { "": pop(0, 0.18) } }),
        zado_zm_cx: clip({
          duration: 0.5,
          loop: true,
          tracks: {
            "": { scale: through(0, 0.5, 1, 1.14, 1) },
            bomb: {
              angle: through(0, 0.5, 0, 8, 0, -8, 0),
              color: through(0, 0.5, 0xffffff, 0xff8070, 0xffffff),
            },
          },
        }),
      }}
    />
    <Picture name="glow" frame="Common|Texture/glow" color={0xff4030} />
    <LitBomb scale={0.36} x={8} y={10} />
  </node>,
);

/**
 * With 0.75 s the pan starts to fade at 0.6, just after its landing wobble ends at 0.53.
 */
export const TransferOther = prefab(
  Effect,
  {},
  <node name="TransferOther">
    <Pan size={120} seconds={0.75} />
  </node>,
);

export const SuperTransferOther = prefab(
  Effect,
  {},
  <node name="SuperTransferOther">
    <Pan size={170} seconds={1.1} isSuper />
  </node>,
);

export const TransferSelf = prefab(
  TransferView,
  {},
  <node name="TransferSelf">
    <Pan size={250} seconds={1} words="锅从天上来！" />
  </node>,
);

export const SuperTransferSelf = prefab(
  SuperTransfer,
  {},
  <node name="SuperTransferSelf" y={290}>
    <Pan size={300} seconds={1.5} words="超级甩锅！" isSuper />
  </node>,
);

/**
 * The emblem makes one full turn between 0.2 and 0.9 s. The fade starts at 1.15 and takes 0.25,
 * ending exactly with the clip at 1.4.
 */
export const SuperExchange = prefab(
  Effect,
  {},
  <node name="SuperExchange">
    <ClipPlayer
      clips={{
        animation: clip({
          duration: 1.4,
          tracks: {
            "": { ...pop(), ...fadeOut(1.15, 0.25) },
            emblem: {
              angle: [
                [0.2, 0],
                [0.9, -360, "backOut"],
              ],
            },
          },
        }),
      }}
    />
    <Rays reach={300} color={0xc9a0ff} />
    <Picture name="disc" frame="Common|Texture/disc_white" size={[290, 290]} />
    <Picture name="emblem" frame="Common|Texture/CardEmblem/super_exchange" size={[220, 220]} />
    <Text name="title" title text="超级交换" fontSize={64} y={170} />
    <Sparks />
  </node>,
);

const $effect = wire(OtherCardEffect);

/**
 * The event at 1 s tells OtherCardEffect that the show is over, so it has to move with the
 * duration and with the fade, which ends at 0.75 + 0.25 = 1. The sprite frames keep the order of
 * EFFECT_TYPES, and a type of 3 takes CardTypeName[2].
 */
export const CardEffect = prefab(
  OtherCardEffect,
  {
    cardEffectSpriteFrames: EFFECT_TYPES.map((type) => `Common|Texture/CardEmblem/${CardTypeName[type - 1]}`),
  },
  <node name="OtherCardEffect" y={60}>
    <ClipPlayer
      playOnLoad
      clips={{
        show: clip({
          duration: 1,
          tracks: {
            "": { ...pop(), ...fadeOut(0.75, 0.25) },
            card: { angle: through(0.15, 0.55, 0, 12, -10, 5, 0) },
          },
          events: [[1, "OtherCardEffect.onAnimationCompleted"]],
        }),
      }}
    />
    <Picture name="glow" frame="Common|Texture/glow" size={[560, 560]} />
    <Rays reach={240} />
    <Picture name="disc" frame="Common|Texture/disc_white" size={[230, 230]} />
    <Picture name="card" size={[170, 170]} y={6} sprite={$effect.cardSprite} />
    <Text name="title" title fontSize={64} y={-124} label={$effect.title} />
    <Sparks />
  </node>,
);

const $ask = wire(SuperAskCard);

/**
 * The bolt and the ball of sparks start inactive and are reached through SuperAskCard's wires. The
 * bolt's anchor is at its bottom end, so turning or stretching it keeps that end in place. The
 * style given to Sparks replaces its default instead of adding to it.
 */
export const SuperAskOtherCard = prefab(
  SuperAskCard,
  {},
  <node name="SuperAskOtherCard">
    <Picture
      ref={$ask.line}
      name="闪电线"
      frame="Game|Texture/Effect/bolt"
      size={[100, 672]}
      anchor={[0.5, 0]}
      active={false}
    >
      <Loop seconds={0.16} tracks={{ opacity: through(0, 0.16, 255, 170, 255) }} />
    </Picture>
    <node ref={$ask.wool} name="闪电团" size={[120, 120]} active={false}>
      <Picture name="magnet" frame="Common|Texture/CardEmblem/demand" size={[84, 84]}>
        <Loop seconds={0.3} tracks={{ angle: through(0, 0.3, -10, 10, -10) }} />
      </Picture>
      <Sparks size={[130, 130]} style={{ ...sparkles, rate: 30 }} />
    </node>
    <node ref={$ask.playLayer} name="PlayLayer" />
  </node>,
);
