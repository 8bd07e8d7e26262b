import { stage, type Asset, type Node } from "engine";
import { Trace } from "client/FirstScene/scripts/Trace";
import { Singleton } from "client/Scripts/Utils/Singleton";

interface Depend {
  autoRelease: boolean;
  prefab: Asset;
}

/**
 * Keeps the prefabs of the views opened last, so that opening one again needs no loading, and lets go of them
 * all before a scene starts. The queue holds one reference on every prefab in it.
 */
export class UIDependManager extends Singleton<UIDependManager>() {
  private static readonly maxDependCount = 6;

  /** The most recently opened last. */
  private dependQueue: Depend[] = [];
  /** Addresses of the prefabs whose views are in the scene, one for each view. */
  private sceneView: string[] = [];

  constructor() {
    super();
    stage.events.on("before-scene", this.onAfterSceneLaunch, this);
  }

  /** `node` is the view made from the prefab. Only the prefab is kept. */
  addDepend(record: Depend, node: Node): void {
    const { prefab } = record;
    // `whenGone` also covers a view that was dropped before it entered the scene.
    node.whenGone(() => {
      Trace.uiDependtrace("移除页面", prefab.address);
      if (record.autoRelease) this.removeDepend(record);
      else this.leaveScene(prefab);
      this.traceQueue();
    });
    this.sceneView.push(prefab.address);
    this.dependQueue = this.dependQueue.filter((one) => one.prefab.valid);
    const known = this.dependQueue.findIndex((one) => one.prefab === prefab);
    if (known >= 0) this.dependQueue.splice(known, 1);
    else prefab.retain();
    this.dependQueue.push(record);
    const unused = this.dependQueue.find((one) => !this.isInScene(one.prefab));
    if (unused && this.dependQueue.length > UIDependManager.maxDependCount) this.release(unused);
    this.traceQueue();
  }

  private removeDepend(record: Depend): void {
    this.leaveScene(record.prefab);
    if (this.dependQueue.includes(record) && !this.isInScene(record.prefab)) this.release(record);
  }

  private release(record: Depend): void {
    this.dependQueue.splice(this.dependQueue.indexOf(record), 1);
    record.prefab.release();
    if (!record.prefab.valid) Trace.uiDependtrace("释放页面资源", record.prefab.address);
  }

  private onAfterSceneLaunch(): void {
    Trace.uiDependtrace("场景切换");
    for (const record of this.dependQueue.toReversed()) this.release(record);
    this.sceneView = [];
  }

  private traceQueue(): void {
    const names = this.dependQueue.map(({ prefab }) => prefab.address);
    const inScene = this.dependQueue.map(({ prefab }) => this.isInScene(prefab));
    Trace.uiDependtrace("当前依赖队列", names, "当前场景中的UI", inScene);
  }

  private isInScene(prefab: Asset): boolean {
    return this.sceneView.includes(prefab.address);
  }

  private leaveScene(prefab: Asset): void {
    const index = this.sceneView.indexOf(prefab.address);
    if (index >= 0) this.sceneView.splice(index, 1);
  }
}
