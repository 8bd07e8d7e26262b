import { component, Component, stopTweens, type Node, type Point } from "engine";

type Range = readonly [number, number];

interface Ball {
  /** In pixels a second. */
  velocity: Point;
  /** Seconds until it turns. */
  turnIn: number;
}

/** Tumbles the active children of its node inside that node, and then puts them back where they lay. */
@component("ActNewYearLotteryAnimation")
export class ActNewYearLotteryAnimation extends Component {
  animationDuration = 2.5;
  /** In pixels a second. */
  speedRange: Range = [160, 280];
  /** The seconds between two turns of a ball, and the widest turn in degrees. */
  directionJitterRange: Range = [0.4, 0.8];
  directionJitterAngle = 30;
  /** A wall takes this factor of the speed towards it, and changes the whole speed by up to that share. */
  bounceDamping = 0.92;
  speedVariation = 0.15;

  private readonly restPositions = new Map<Node, Point>();
  private isShown = false;
  private run: { balls: Map<Node, Ball>; secondsLeft: number; complete(): void } | null = null;

  override onLoad(): void {
    for (const ball of this.node.children) this.restPositions.set(ball, { x: ball.x, y: ball.y });
  }

  override onEnable(): void {
    this.isShown = true;
  }

  override onDisable(): void {
    this.isShown = false;
    this.stopAnimation();
  }

  /** Resolves when this run ends, for whatever reason. */
  playAnimation(seconds = this.animationDuration): Promise<void> {
    this.stopAnimation();
    const nodes = this.node.children.filter(({ active }) => active);
    if (!this.isShown || !nodes.length || seconds <= 0) return Promise.resolve();
    const balls = new Map<Node, Ball>();
    for (const node of nodes) {
      stopTweens(node);
      node.place(clamp(node.x, this.boundsOf(node, "x")), clamp(node.y, this.boundsOf(node, "y")));
      balls.set(node, this.launch());
    }
    return new Promise((complete) => (this.run = { balls, secondsLeft: seconds, complete }));
  }

  stopAnimation(): void {
    const { run } = this;
    if (!run) return;
    this.run = null;
    for (const [node, { x, y }] of this.restPositions) if (node.valid) node.place(x, y);
    run.complete();
  }

  override update(dt: number): void {
    const { run } = this;
    if (!run || dt <= 0) return;
    run.secondsLeft -= dt;
    if (run.secondsLeft <= 0) return this.stopAnimation();
    for (const node of this.node.children.filter(({ active }) => active)) {
      const ball = run.balls.get(node) ?? this.launch();
      run.balls.set(node, ball);
      this.move(node, ball, dt);
    }
  }

  private launch(): Ball {
    const velocity = turned({ x: within(this.speedRange), y: 0 }, within([0, 360]));
    return { velocity, turnIn: within(this.directionJitterRange) };
  }

  private move(node: Node, ball: Ball, dt: number): void {
    ball.turnIn -= dt;
    if (ball.turnIn <= 0) {
      const widest = Math.max(0, this.directionJitterAngle);
      ball.velocity = turned(ball.velocity, within([-widest, widest]));
      ball.turnIn = within(this.directionJitterRange);
    }
    const next = { x: node.x + ball.velocity.x * dt, y: node.y + ball.velocity.y * dt };
    for (const axis of ["x", "y"] as const) {
      const [least, most] = this.boundsOf(node, axis);
      if (next[axis] > least && next[axis] < most) continue;
      const back = (next[axis] <= least ? 1 : -1) * Math.abs(ball.velocity[axis]) * this.bounceDamping;
      const variation = clamp(this.speedVariation, [0, 1]);
      ball.velocity = scaled({ ...ball.velocity, [axis]: back }, 1 + within([-variation, variation]));
      next[axis] = clamp(next[axis], [least, most]);
    }
    const speed = Math.hypot(ball.velocity.x, ball.velocity.y);
    ball.velocity = speed
      ? scaled(ball.velocity, clamp(speed, this.speedRange) / speed)
      : this.launch().velocity;
    node.place(next.x, next.y);
  }

  /** Where a ball's middle may be. One that is too large stays in the centre. */
  private boundsOf(ball: Node, axis: "x" | "y"): Range {
    const { box } = this.node;
    const [room, size] =
      axis === "x"
        ? [box.width, ball.width * (ball.scaleX || 1)]
        : [box.height, ball.height * (ball.scaleY || 1)];
    const [centre, play] = [box[axis] + room / 2, Math.max(0, room - Math.abs(size)) / 2];
    return [centre - play, centre + play];
  }
}

const within = ([a, b]: Range) => a + Math.random() * (b - a);
const clamp = (value: number, range: Range) =>
  Math.min(Math.max(value, Math.min(...range)), Math.max(...range));
const scaled = ({ x, y }: Point, factor: number): Point => ({ x: x * factor, y: y * factor });

function turned({ x, y }: Point, degrees: number): Point {
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}
