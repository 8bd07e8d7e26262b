/*
 * Builds the effects of the cards that are played between the piles, and those of a transfer that
 * lands on someone. For the first kind the card's type picks a list of tracks, and one emblem is
 * made for each entry, so the same layout serves a single emblem as well as three. The transfer
 * effects leave the movement to `Pan`, and differ in size, length and words.
 */
import { clip, ClipPlayer, prefab, type Prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { fadeOut, pop, Rays, through, type Tracks } from "client/games/Game/Blocks/motion";
import { Pan } from "client/games/Game/Blocks/pan";
import { Effect } from "client/games/Game/Scripts/Effects/Effect";
import { TransferView } from "client/games/Game/Scripts/Effects/TransferView";
import { CardTitle, CardType } from "client/Scripts/Service/Constant";
import { Trims, type Skin } from "./skin";

/**
 * The acts end 0.2 seconds before this, and the fade of the whole effect fills what is left. Both
 * are reckoned from here, so they stay in step when it changes.
 */
const SECONDS = 1.2;
const move = (...values: number[]) => through(0, SECONDS - 0.2, ...values);

/** The emblems act out what the card does: one set of tracks for each of them. */
const acts: Partial<Record<CardType, Tracks[]>> = {
  [CardType.DefZado]: [{ scale: move(2.6, 0.85, 1.1, 1, 1), angle: move(-40, 10, -8, 4, 0) }],
  [CardType.BottomCard]: [{ y: move(0, -170, -170, 50, 0), angle: move(0, -14, 14, -6, 0) }],
  [CardType.Skip]: [
    { x: move(-420, 0, 0, 0, 460), y: move(-60, 40, 0, 0, 160), angle: move(20, 0, 0, 12, -20) },
  ],
  [CardType.Reverse]: [{ x: move(0, 220, 0, -220, 0), y: move(0, 70, 140, 70, 0), angle: move(0, 720) }],
  [CardType.Shuffle]: [-1, 1, 0].map((side) => ({
    x: move(0, side * 210, side * -210, side * 130, 0),
    angle: move(0, 25, -25, 12, 0),
    scale: move(1, side ? 0.6 : 1.1, side ? 0.6 : 1),
  })),
  [CardType.Exchange]: [-1, 1].map((side) => ({
    x: move(side * 190, side * -190),
    y: move(0, side * 130, 0),
    scale: move(0.75, 1, 0.75),
  })),
};

/** What is played between the piles. */
export function play(skin: Skin, name: string): Prefab {
  // The type must have an entry in `acts`. Demand, for one, has none, and gets its prefabs
  // elsewhere. Exchange gives two emblems: the first goes from -190 to 190 by way of y -130, the
  // second the other way by 130, so they pass without touching paths in the middle.
  const emblems = acts[skin.type]!;
  // The empty key is the root, so the pop and the fade take in everything below it. They are
  // merged into one set of tracks, where the later wins if both move the same property.
  const tracks = {
    "": { ...pop(0, 0.2), ...fadeOut(SECONDS - 0.2, 0.2) },
    title: pop(0.2),
    ...Object.fromEntries(emblems.map((act, index) => [`emblem${index}`, act])),
  };
  // The emblems are named by the same index as their tracks: Shuffle has `emblem0` to `emblem2`.
  return prefab(
    Effect,
    {},
    <node name={name}>
      <ClipPlayer clips={{ animation: clip({ duration: SECONDS, tracks }) }} />
      <Picture name="glow" frame="Common|Texture/glow" size={[640, 640]} color={skin.light} />
      <Rays reach={320} color={skin.light} />
      <Trims skin={skin} />
      <Picture name="badge" frame={skin.picture("badge")} />
      {emblems.map((_, index) => (
        <Picture name={`emblem${index}`} frame={skin.picture("emblem")} size={[200, 200]} />
      ))}
      <Text name="title" title text={CardTitle[skin.type]!} fontSize={64} y={-150} />
    </node>,
  );
}

/** The emblem lands on the player. */
export function transferSelf(skin: Skin, name: string): Prefab {
  // The words are put together from the skin's name: 14011 gives “清凉西瓜来啦！”.
  return prefab(
    TransferView,
    {},
    <node name={name}>
      <Trims skin={skin} />
      <Pan size={250} seconds={1} frame={skin.picture("emblem")} words={`${skin.name}来啦！`} />
    </node>,
  );
}

/** It lands on a seat. */
export function transferOther(skin: Skin, name: string): Prefab {
  // Smaller and shorter than on the player, 130 against 250 and 0.75 seconds against 1, and
  // without words or trims.
  return prefab(
    Effect,
    {},
    <node name={name}>
      <Pan size={130} seconds={0.75} frame={skin.picture("emblem")} />
    </node>,
  );
}
