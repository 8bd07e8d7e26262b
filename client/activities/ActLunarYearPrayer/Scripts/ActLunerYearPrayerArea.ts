/*
 * Keeps wishes floating through the lanes. `initSystem` sets up the lanes and the list; `update`
 * then looks for free lanes at intervals, and `spawnBarrage` fills each with a pooled node and the
 * next lantern. A node that has crossed goes back to the pool, while the list starts over at its
 * end. A tap moves a lantern to `topRoot`, where it rests until `resumeAllBarrages` sends it on.
 */
import { component, Component, NodePool, stopTweens, tween, type Node, type Prefab } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { ActLunerYearPrayerItem } from "./ActLunerYearPrayerItem";
import type { ActLunarYearPrayerItem as Lantern } from "./records";

/** Seconds between two looks for free lanes. */
const SPAWN_INTERVAL = 0.3;
/**
 * Made in advance for the first lanterns. When the pool runs dry, `spawnBarrage` creates more.
 */
const READY_NODES = 5;
/** The first lanterns start up to this far from the border, so that they form no column. */
const FIRST_SCATTER = 50;
const GAP_SCATTER = 10;

/** Lanes in which the wishes float from right to left, round and round. */
@component("ActLunerYearPrayerArea")
export class ActLunerYearPrayerArea extends Component {
  /** Units a second. */
  barrageSpeed = 150;
  barrageGap = 100;
  itemHeight = 70;
  laneGap = 20;
  itemRoot!: Node;
  /** Holds the stopped lanterns. It lies where `itemRoot` does. */
  topRoot!: Node;
  prayerItemPrefab!: Prefab;

  private readonly itemPool = new NodePool();
  /** The last lantern of each lane. */
  private lanes: (Node | null)[] = [];
  private dataList: Lantern[] = [];
  private currentDataIndex = 0;
  private spawnTimer = 0;
  private isFirstCreate = true;

  /**
   * A height of 272 gives floor(272 / 90) = 3 lanes. The list is copied because
   * `immediatelyPushData` inserts into it.
   */
  initSystem(lanterns: readonly Lantern[]): void {
    const length = Math.floor(this.itemRoot.height / (this.itemHeight + this.laneGap));
    this.lanes = Array.from({ length }, () => null);
    this.dataList = [...lanterns];
    this.currentDataIndex = 0;
    this.isFirstCreate = true;
    while (this.itemPool.size < READY_NODES) this.itemPool.put(this.createNode());
  }

  /** Adds a lantern that enters next and then stays in the loop. */
  immediatelyPushData(lantern: Lantern): void {
    // Inserted just where `getNextData` reads next: at index 2, a, b, c becomes a, b, new, c, and
    // c follows after it.
    if (this.dataList.length) this.dataList.splice(this.currentDataIndex, 0, lantern);
    else this.initSystem([lantern]);
  }

  resumeAllBarrages(): void {
    // Loops over a copy, because `append` takes each node out of `topRoot.children`.
    for (const node of [...this.topRoot.children]) {
      this.itemRoot.append(node);
      this.moveBarrage(node);
    }
  }

  override update(dt: number): void {
    this.spawnTimer += dt;
    if (this.spawnTimer < SPAWN_INTERVAL) return;
    this.spawnTimer = 0;
    this.spawnBarrage();
  }

  override onDestroy(): void {
    this.itemPool.clear();
  }

  /**
   * `setData` has to come before `moveBarrage`, which reads the width that it sets. The scatter,
   * from -50 to 50, applies to the first pass only.
   */
  private spawnBarrage(): void {
    for (const lane of this.lanes.keys()) {
      if (!this.isLaneAvailable(lane)) continue;
      const node = this.itemPool.get() ?? this.createNode();
      const scatter = this.isFirstCreate ? (Math.random() * 2 - 1) * FIRST_SCATTER : 0;
      this.itemRoot.append(node);
      node.need(ActLunerYearPrayerItem).setData(this.getNextData());
      node.place(this.itemRoot.width / 2 + scatter, this.getLaneY(lane));
      this.lanes[lane] = node;
      this.moveBarrage(node);
      // A single lantern enters one lane a pass, so copies of it don't set off side by side.
      if (this.dataList.length === 1) break;
    }
    this.isFirstCreate = false;
  }

  /**
   * A node's x is its left end. With the border at 348, a lantern 254 wide and a gap of 100, the
   * lane is free once x is below -6. The gap varies between 90 and 100.
   */
  private isLaneAvailable(lane: number): boolean {
    const last = this.lanes[lane];
    const gap = this.barrageGap - Math.random() * GAP_SCATTER;
    return !last || last.x + last.width + gap < this.itemRoot.width / 2;
  }

  private getNextData(): Lantern {
    const lantern = this.dataList[this.currentDataIndex]!;
    this.currentDataIndex = (this.currentDataIndex + 1) % this.dataList.length;
    return lantern;
  }

  /**
   * Gives the middle of a lane, counted from the top. For height 272, a centred anchor and three
   * lanes, each lane is (272 - 40) / 3 = 77.3 high, and y is about 97.3, 0 and -97.3.
   */
  private getLaneY(lane: number): number {
    const { height, anchorY } = this.itemRoot;
    const laneHeight = (height - (this.lanes.length - 1) * this.laneGap) / this.lanes.length;
    return height * (1 - anchorY) - lane * (laneHeight + this.laneGap) - laneHeight / 2;
  }

  /**
   * The handler is attached once for the node's whole life, since pooled nodes are used again.
   */
  private createNode(): Node {
    const node = this.prayerItemPrefab.create();
    node.on("click", () => this.onBarrageClick(node));
    return node;
  }

  /**
   * The time follows from the distance left, so a resumed lantern keeps its speed. From 348 to
   * -602, for a width of 254, it takes 950 / 150 = 6.3 seconds.
   */
  private moveBarrage(node: Node): void {
    const x = -this.itemRoot.width / 2 - node.width;
    tween(node)
      .to(Math.max(0, node.x - x) / this.barrageSpeed, { x })
      .call(() => this.onBarrageComplete(node))
      .start();
  }

  /**
   * A lantern already stopped ignores further taps. It stays in `lanes`, so while it rests near
   * the right border its lane remains closed.
   */
  private onBarrageClick(node: Node): void {
    if (node.parent === this.topRoot) return;
    stopTweens(node);
    this.topRoot.append(node);
    uiManager.open(UI.Profile, node.need(ActLunerYearPrayerItem).data.uid);
  }

  /**
   * The lane must forget the node before it is used again, or it would measure its gap by a
   * lantern in another lane.
   */
  private onBarrageComplete(node: Node): void {
    this.lanes = this.lanes.map((last) => (last === node ? null : last));
    stopTweens(node);
    this.itemPool.put(node);
  }
}
