/*
 * Sends up one heart for each release() call, with a sound; the heart comes from a pool and
 * returns to it when its flight ends.
 */
import {
  component,
  Component,
  NodePool,
  Sprite,
  tween,
  type Prefab,
  type SpriteFrame,
  type SoundClip,
} from "engine";
import { anyOf } from "client/Scripts/Utils/ArrayFns";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";

const FLIGHT = { seconds: 1.5, swelling: 0.45, from: 50, to: 300 };

/** A random number from -width / 2 to width / 2. */
const within = (width: number) => width * (Math.random() - 0.5);

/** Lets hearts rise from its node. */
@component("Hearts")
export class Hearts extends Component {
  heartPrefab!: Prefab;
  sound!: SoundClip;
  frames: SpriteFrame[] = [];
  private readonly pool = new NodePool();

  override onDestroy(): void {
    this.pool.clear();
  }

  release(): void {
    const heart = this.pool.get() ?? this.heartPrefab.create();
    const [x, y] = [within(100), FLIGHT.from];
    // A heart from the pool still has opacity 0 and scale 0.3 from its last flight, so both are
    // set anew.
    Object.assign(heart, { x, y, opacity: 255, scale: 1 });
    heart.need(Sprite).frame = anyOf(this.frames);
    this.node.append(heart);
    // At part 1/3 the control point lies about 33 beside the start and 67 above it, each shifted
    // by up to 100 either way.
    const bend = (part: number) => ({ x: x + 100 * part + within(200), y: y + 200 * part + within(200) });
    const end = { x: x + within(200), y: FLIGHT.to + within(200) };
    // Growing takes 0.45 s and fading the remaining 1.05 s, so this ends together with the flight
    // at 1.5 s.
    const swell = tween(heart)
      .to(FLIGHT.swelling, { scale: 1.5 })
      .to(FLIGHT.seconds - FLIGHT.swelling, { scale: 0.3, opacity: 0 });
    tween(heart)
      .parallel(tween(heart).bezier(FLIGHT.seconds, bend(1 / 3), bend(2 / 3), end), swell)
      .call(() => this.pool.put(heart))
      .start();
    AudioUtil.playAudio(this.sound);
  }
}
