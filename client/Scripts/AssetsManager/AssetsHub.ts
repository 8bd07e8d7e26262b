import { Component, component, type Asset } from "engine";
import { Trace } from "client/FirstScene/scripts/Trace";

/** Holds the assets loaded for its node, each once, and releases them when the node is destroyed. */
@component("AssetsHub")
export class AssetsHub extends Component {
  private readonly assetsList = new Map<string, Asset>();

  hasAsset(key: string): boolean {
    return this.getAsset(key) !== null;
  }

  getAsset(key: string): Asset | null {
    const asset = this.assetsList.get(key);
    return asset?.valid ? asset : null;
  }

  /** The first asset under a key stays. */
  appendAsset(key: string, asset: Asset): void {
    if (!this.valid || this.hasAsset(key)) return;
    // `whenGone` also covers a node that never was in a scene, which gets no `onDestroy`.
    if (!this.assetsList.size) this.node.whenGone(() => this.releaseAll());
    this.assetsList.set(key, asset.retain());
  }

  releaseAll(): void {
    const assets = [...this.assetsList];
    this.assetsList.clear();
    for (const [key, asset] of assets) {
      asset.release();
      if (!asset.valid) Trace.releasetrace(key.includes("|") ? "释放资源" : "释放资源（远程）", key);
    }
  }
}
