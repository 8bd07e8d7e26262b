import { component, Component, copyNode, distance, NodePool, tween, type Node, type Point } from "engine";
import { MicroQueue } from "client/games/RoomGame/Scripts/MicroQueue";
import { VEzevPools, type EffectName } from "../Global/BCLayerMgr";

const COINS_PER_FLIGHT = 10;

/** Above everything else on the board: what flies, bursts and passes by. */
@component("VEzevEffectLayer")
export class VEzevEffectLayer extends Component {
  effectRoot!: Node;
  coinPrefab!: Node;
  /** The steps of the running effects. They outlive the center that started them, and end at a rebuild. */
  steps = new MicroQueue(this);
  private readonly coinPool = new NodePool();

  override onDestroy(): void {
    this.coinPool.clear();
  }

  initLayer(): void {
    this.steps.drop();
    this.steps = new MicroQueue(this);
    this.effectRoot.destroyChildren();
  }

  /** The node stays where it is on screen. */
  addEffect(node: Node): void {
    this.effectRoot.adopt(node);
  }

  /** Where a node is, in board coordinates. */
  positionOf(node: Node): Point {
    return this.effectRoot.toLocal(node.worldPosition);
  }

  /** Plays once. With a parent it plays there, among that node's children. */
  async burst(
    name: EffectName,
    { x, y }: Point,
    { animation = "animation", parent = this.effectRoot } = {},
  ): Promise<void> {
    const { steps } = this;
    const effect = VEzevPools.take(name, parent);
    effect.node.place(x, y);
    await steps.step(effect.play(animation).then(() => VEzevPools.recycle(name, effect)));
  }

  /** Coins spill out and fly over, the nearest first. `onArrive` comes with the first one, the end with the last. */
  async playCoinFlyAnim(from: Point, to: Point, onArrive: () => void): Promise<void> {
    const spots = Array.from({ length: COINS_PER_FLIGHT }, (_, index) => {
      const angle = (2 * Math.PI * index) / COINS_PER_FLIGHT;
      return {
        x: from.x + 40 * Math.sin(angle) + 60 * Math.random(),
        y: from.y + 40 * Math.cos(angle) + 60 * Math.random(),
      };
    });
    const flights = spots
      .toSorted((a, b) => distance(a, to) - distance(b, to))
      .map(async (spot, index) => {
        const coin = this.coinPool.get() ?? copyNode(this.coinPrefab);
        coin.active = true;
        coin.place(from.x, from.y);
        this.effectRoot.append(coin);
        await this.steps.move(
          tween(coin)
            .to(0.3, spot)
            .delay(0.3 + 0.01 * index)
            .to(0.6, { x: to.x, y: to.y }),
        );
        this.coinPool.put(coin);
        if (index === 0) onArrive();
      });
    await Promise.all(flights);
  }
}
