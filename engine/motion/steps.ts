import type { Point } from "../core/geometry";
import { isColor, mixColors } from "./colors";
import { easingOf, type Easing } from "./easing";
import { EPSILON } from "./keys";

/** What a playing step answers as long as it is not done. */
export const BUSY = -1;

/** Advances by `dt` seconds. Answers the unused seconds once it is done, else `BUSY`. */
export type Play = (dt: number) => number;
/** Starts a step from its target's current state. */
export type Step = () => Play;

/** Target values for the numeric properties of an object. */
export type Goals<T> = { [K in keyof T as T[K] extends number | undefined ? K : never]?: number };

/** Calls `begin` when its turn comes, and what that answers on every frame, with the eased progress. */
export function timed(
  seconds: number,
  easing: Easing | undefined,
  begin: () => (progress: number) => void,
): Step {
  const ease = easingOf(easing);
  return () => {
    const apply = begin();
    let passed = 0;
    return (dt) => {
      passed += dt;
      const done = passed + EPSILON >= seconds;
      apply(done ? 1 : ease(passed / seconds));
      return done ? Math.max(0, passed - seconds) : BUSY;
    };
  };
}

type Numbers = Record<string, number>;

export function moveTo<T extends object>(target: T, goals: Goals<T>): () => (progress: number) => void {
  return () => {
    const values = target as Numbers;
    const ways = Object.entries(goals as Numbers).map(([key, to]) => ({ key, from: values[key]!, to }));
    return (progress) => {
      for (const { key, from, to } of ways) {
        if (progress === 1) values[key] = to;
        else values[key] = isColor(key) ? mixColors(from, to, progress) : from + (to - from) * progress;
      }
    };
  };
}

export function moveBy<T extends object>(target: T, goals: Goals<T>): () => (progress: number) => void {
  return () => {
    const values = target as Numbers;
    const ways = Object.entries(goals as Numbers).map(([key, by]) => ({ key, from: values[key]!, by }));
    return (progress) => {
      for (const { key, from, by } of ways) values[key] = from + by * progress;
    };
  };
}

/** Never by more than half a turn, so the angle it ends at may differ from `angle` by whole turns. */
export function turnTo(target: { angle: number }, angle: number): () => (progress: number) => void {
  return () => {
    const way = angle - target.angle;
    return moveBy(target, { angle: way - 360 * Math.round(way / 360) })();
  };
}

/** From where the target is, drawn towards two points on the way. */
export function moveAlong(target: Point, first: Point, second: Point, end: Point) {
  return () => {
    const from = { x: target.x, y: target.y };
    return (t: number) => {
      const [a, b, c, d] = [(1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t * t * (1 - t), t ** 3];
      target.x = a * from.x + b * first.x + c * second.x + d * end.x;
      target.y = a * from.y + b * first.y + c * second.y + d * end.y;
    };
  };
}

/** One after another, all of them `times` times. `halted` is asked after each: it may have stopped its own tween. */
export function inTurn(steps: readonly Step[], times: number, halted: () => boolean): Step {
  return () => {
    let round = 0;
    let index = 0;
    let playing: Play | null = null;
    return (dt) => {
      let left = dt;
      let atRoundStart = dt;
      while (round < times) {
        if (index === steps.length) {
          index = 0;
          round++;
          // An endless loop whose round takes no time runs once a frame.
          if (times === Infinity && atRoundStart === left) return BUSY;
          atRoundStart = left;
          continue;
        }
        playing ??= steps[index]!();
        const rest = playing(left);
        if (rest === BUSY) return BUSY;
        left = rest;
        playing = null;
        index++;
        // A last step that hides its own target must not keep the whole from ending.
        const isLast = index === steps.length && round === times - 1;
        if (halted() && !isLast) return BUSY;
      }
      return left;
    };
  };
}

/** All at once; done when the last of them is. */
export function together(steps: readonly Step[]): Step {
  return () => {
    let playing = steps.map((step) => step());
    return (dt) => {
      let left = dt;
      playing = playing.filter((play) => {
        const rest = play(dt);
        if (rest !== BUSY) left = Math.min(left, rest);
        return rest === BUSY;
      });
      return playing.length ? BUSY : left;
    };
  };
}
