import { deviceNow, Node, Sprite, tween, type Point, type SpriteFrame } from "engine";
import { VEzevAudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { setWorldPosition } from "client/Scripts/Utils/util/nodes";
import { getRandomInt } from "client/Scripts/Utils/util/numbers";
import { landingSpots } from "./landing";

export interface DiceTable {
  /** Face n is at n - 1. */
  diceFrames: readonly SpriteFrame[];
  /** Takes the dice, which stay until the caller removes them. */
  diceRoot: Node;
  /** The landing area; it is centred on its place, in the same frame as the dice. */
  rangeNode: Node;
  startWorldPos: Point;
}

const FLIGHT_SECONDS = 0.6;
/** Until this part of its flight a die shows another face every few frames. */
const FLICKER = { until: 0.8, frames: 4 };

export const DiceAniMgr = {
  /** Throws one die for each value. Resolves when all have landed, or are gone. */
  async play(table: DiceTable, values: readonly number[], seed = deviceNow()): Promise<void> {
    if (!values.length) return;
    const { x, y, width, height } = table.rangeNode;
    const spots = landingSpots({ x: x - width / 2, y: y - height / 2, width, height }, values.length, seed);
    AudioUtil.playAudio(VEzevAudioName.dice);
    await Promise.all(values.map((value, at) => throwDie(table, value, spots[at]!)));
  },
};

function throwDie(
  { diceFrames, diceRoot, startWorldPos }: DiceTable,
  value: number,
  spot: Point,
): Promise<void> {
  const die = new Node("die");
  const sprite = die.add(Sprite);
  const show = (pips: number) => (sprite.frame = diceFrames[pips - 1] ?? null);
  let frames = 0;
  show(value);
  diceRoot.append(die);
  setWorldPosition(die, startWorldPos);
  tween(die)
    .to(FLIGHT_SECONDS / 2, { scale: 1.1 })
    .to(FLIGHT_SECONDS / 2, { scale: 1 })
    .start();
  return tween(die)
    .to(FLIGHT_SECONDS, { ...spot, angle: 720 }, { easing: "quadOut" })
    .onStep((progress) => {
      if (progress >= FLICKER.until) show(value);
      else if (++frames % FLICKER.frames === 0) show(getRandomInt(1, diceFrames.length));
    })
    .promise();
}
