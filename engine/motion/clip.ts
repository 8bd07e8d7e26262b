/*
 * Turns clip data into changes on live nodes. A run looks up its targets once, when it is made;
 * each step then moves the playhead, writes the sampled values into the targets and calls the
 * methods whose time has come. The time lives in the playhead alone, so setting it and calling
 * `show` places everything without calling any event. A place or method that does not exist is
 * reported and passed over, and the rest of the clip goes on.
 */
import type { Component } from "../core/component";
import type { Node } from "../core/node";
import { guarded, reportOnce } from "../core/report";
import { isColor, mixColors } from "./colors";
import { mixNumbers, sampleKeys, type Key } from "./keys";
import { Playhead } from "./playhead";

/** Numbers move from key to key, colours channel by channel, everything else jumps. */
export type Keys = readonly Key<number>[] | readonly Key<unknown>[];

/**
 * A movement as data:
 * ```
 * clip({
 *   duration: 0.5,
 *   tracks: {
 *     "": { scale: [[0, 0.6], [0.5, 1, "backOut"]] },
 *     "Title": { y: [[0, 100], [0.3, 0]] },
 *     "Title/Star@Sprite": { fill: [[0, 0], [0.5, 1]] },
 *   },
 *   events: [[0.5, "HomePage.onOpened"]],
 * })
 * ```
 */
export interface Clip {
  duration: number;
  loop?: boolean;
  /**
   * Multiplied by the player's own speed: 0.5 here and 2 there give the usual pace.
   */
  speed?: number;
  /** By path from the player's node, with "@Component" for the fields of a component. */
  tracks: Record<string, Record<string, Keys>>;
  /** Calls a method of a component on the player's node. */
  events?: readonly ClipEvent[];
}

export type ClipEvent = readonly [time: number, method: `${string}.${string}`, data?: unknown];

/**
 * Returns the same object. The parameter's type lets the compiler check keys, easings and event
 * names where the clip is written.
 */
export function clip(data: Clip): Clip {
  return data;
}

type Mix = (from: unknown, to: unknown, progress: number) => unknown;

interface Track {
  target: Record<string, unknown>;
  property: string;
  keys: readonly Key<unknown>[];
  mix: Mix;
}

/** One clip under way on one node. */
export class ClipRun {
  readonly head: Playhead<ClipEvent>;
  private readonly tracks: Track[] = [];

  constructor(
    private readonly clip: Clip,
    private readonly node: Node,
  ) {
    this.head = new Playhead(clip.duration, clip.loop ?? false, clip.events ?? []);
    for (const [place, properties] of Object.entries(clip.tracks)) {
      const target = targetAt(node, place);
      if (!target) continue;
      for (const [property, keys] of Object.entries(properties)) {
        this.tracks.push({ target, property, keys, mix: mixFor(property, keys) });
      }
    }
  }

  advance(dt: number): void {
    const events = this.head.advance(dt * (this.clip.speed ?? 1));
    // The values are written before the events are called, so a called method finds everything
    // where the clip has it at the new time.
    this.show();
    for (const event of events) callMethod(this.node, event);
  }

  show(): void {
    for (const { target, property, keys, mix } of this.tracks) {
      target[property] = sampleKeys(keys, this.head.time, mix);
    }
  }
}

function mixFor(property: string, keys: Keys): Mix {
  // The first key decides for the whole track. Without numbers the earlier value holds until the
  // next key's time: with "a" at 0 and "b" at 0.1, 0.09 still gives "a" and 0.1 gives "b".
  if (typeof keys[0]?.[1] !== "number") return (from) => from;
  return (isColor(property) ? mixColors : mixNumbers) as Mix;
}

function targetAt(root: Node, place: string): Record<string, unknown> | null {
  // "Title/Star@Sprite" gives the path "Title/Star" and the type "Sprite"; without an "@" the
  // target is the node itself.
  const [path = "", type] = place.split("@");
  const node = root.find(path);
  const target: Node | Component | null | undefined = type ? node?.get(type) : node;
  if (!target) reportOnce(new Error(`Nothing at "${place}" for the clip to move`), root.path);
  return target as Record<string, unknown> | null;
}

function callMethod(node: Node, [, name, data]: ClipEvent): void {
  const [type = "", method = ""] = name.split(".");
  const component = node.get(type) as unknown as Record<string, unknown> | null;
  const call = component?.[method];
  if (typeof call !== "function") reportOnce(new Error(`No ${name} for the clip to call`), node.path);
  else
    guarded(
      () => `${name}, called by a clip`,
      () => call.call(component, data) as unknown,
    );
}
