import type { Component } from "./component";
import type { Size } from "./geometry";
import { Events } from "./events";
import type { GameEvents, StageEvents, SystemEvents } from "./eventTables";
import { frameQueue } from "./frameQueue";
import { finishDestroyed, startPending } from "./lifecycle";
import { Node } from "./node";
import { guarded, report } from "./report";
import { stepTimers } from "./timers";

/** Show, hide and whatever the game's parts tell each other across scenes. */
export const gameEvents = new Events<GameEvents>();
/** A second global bus, for the messages in `SystemEvents`. */
export const systemEvents = new Events<SystemEvents>();

/** The size that scenes are laid out for, in design units. */
export const DESIGN: Size = { width: 750, height: 1334 };

/** Moves something on with the frame: tweens, clips, skeletons. */
export interface Animator {
  step(dt: number): void;
}

/** Puts its node or its node's children in order before the frame is painted. */
export interface Arranger extends Component {
  arrange(): void;
}

class Stage {
  /** Holds the scene and the nodes that outlive scenes; its origin is the lower left of the screen. */
  readonly root = new Node("root");
  scene: Node | null = null;
  readonly events = new Events<StageEvents>();
  readonly animators: Animator[] = [];
  /** Speeds up everything but plain timers. */
  timeScale = 1;
  /** Seconds that the frames have played. */
  time = 0;
  frames = 0;
  multiTouch = false;
  /** The host's window in its own logical pixels, and how many of them make one design unit. */
  host: Size = { width: 375, height: 667 };
  pixelsPerUnit = 0.5;

  private refit = (host: Size) => this.fit(host, DESIGN, true, true);
  private readonly aligning = new Set<Arranger>();
  private readonly arranging = new Set<Arranger>();
  private nextFrame: (() => void)[] = [];

  constructor() {
    this.root.anchor(0, 0);
    this.root.live = true;
    this.root.resize(DESIGN.width, DESIGN.height);
  }

  /** The visible area in design units. */
  get size(): Size {
    return this.root.size;
  }

  frame(seconds: number): void {
    const dt = seconds * this.timeScale;
    this.time += dt;
    this.frames++;
    stepTimers(dt);
    startPending();
    runEach(frameQueue.updating, "update", (one) => one.update?.(dt));
    for (const animator of this.animators) animator.step(dt);
    runEach(frameQueue.updatingLate, "lateUpdate", (one) => one.lateUpdate?.(dt));
    this.arrange();
    const waiting = this.nextFrame;
    this.nextFrame = [];
    this.events.emit("frame-end");
    for (const callback of waiting) callback();
    finishDestroyed();
  }

  /** Resolves when the present or next frame has ended, with its layout done. */
  nextFrameEnd(): Promise<void> {
    return new Promise((resolve) => this.nextFrame.push(resolve));
  }

  /** Aligners (a node within its parent) go before arrangers (the children of a node). */
  requestAlign(arranger: Arranger): void {
    this.aligning.add(arranger);
  }

  requestArrange(arranger: Arranger): void {
    this.arranging.add(arranger);
  }

  /** Runs the pending layouts. One may trigger another, so it repeats, for at most eight rounds. */
  arrange(): void {
    for (let round = 0; round < 8 && (this.aligning.size || this.arranging.size); round++) {
      for (const queue of [this.aligning, this.arranging]) {
        const now = [...queue];
        queue.clear();
        for (const arranger of now) {
          if (!arranger.valid || !arranger.enabled) continue;
          guarded(
            () => `${arranger.className}.arrange of ${arranger.node.path}`,
            () => arranger.arrange(),
          );
        }
      }
    }
  }

  /** Puts a scene in place of the present one, which is gone before the new one wakes. `between` runs between the two. */
  run(scene: Node, between?: () => void): void {
    this.events.emit("before-scene", this.scene);
    this.scene?.destroy();
    finishDestroyed();
    between?.();
    this.scene = scene;
    this.root.append(scene, 0);
    this.events.emit("scene", scene);
  }

  /** Keeps a node over all scenes to come, drawn above them. */
  persist(node: Node): void {
    if (node.zIndex === 0) node.zIndex = 1;
    this.root.append(node);
    this.events.emit("persist", node);
  }

  /** How the design size fits the host's window; the rest of the window shows more of the scene. */
  fit(host: Size, design: Size, fitWidth: boolean, fitHeight: boolean): void {
    const across = host.width / design.width;
    const up = host.height / design.height;
    this.host = host;
    this.refit = (next) => this.fit(next, design, fitWidth, fitHeight);
    if (fitWidth === fitHeight) this.pixelsPerUnit = fitWidth ? Math.min(across, up) : Math.max(across, up);
    else this.pixelsPerUnit = fitWidth ? across : up;
    this.root.resize(host.width / this.pixelsPerUnit, host.height / this.pixelsPerUnit);
    this.events.emit("resized", this.size);
  }

  /** The host's window has another size; the scene's way of fitting stays. */
  resizeHost(host: Size): void {
    this.refit(host);
  }
}

/** Runs what the components do in each frame. One that throws would throw again sixty times a second, so it is disabled. */
export function runEach<C extends Component>(
  components: Iterable<C>,
  name: string,
  run: (one: C) => void,
): void {
  for (const one of components) {
    if (!one.running || !one.valid) continue;
    try {
      run(one);
    } catch (error) {
      one.enabled = false;
      report(error, `${one.className}.${name} of ${one.node.path}, now disabled`);
    }
  }
}

export const stage = new Stage();
