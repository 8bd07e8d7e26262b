/*
 * Turns an address into a playable SVGAConfig through one shared loader. `preload` looks in the
 * cache, then among the loads under way, and only then asks the host; the atlas picture is fetched
 * after the file, since the file names it. A failure comes back as the first element of the
 * result.
 */
import { host, resolveUrl, textOf } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { LRUCache } from "client/Scripts/Utils/LruCache";
import { SVGAConfig, type SVGAFile } from "./animation";

type Loaded = [error: Error, config: null] | [error: null, config: SVGAConfig];

/** Loads vector animations by their addresses and keeps those that were used last. */
class SVGALoader {
  /**
   * The cache has its own hold on each animation and gives it up on eviction. Whoever uses one for
   * longer must retain it.
   */
  private readonly configCache = new LRUCache<string, SVGAConfig>(20, (config) => config.release());
  private readonly loading = new Map<string, Promise<Loaded>>();

  /** Never rejects. */
  async preload(url: string): Promise<Loaded> {
    const known = this.getConfig(url);
    if (known) return [null, known];
    const loading = this.loading.get(url) ?? this.load(url);
    this.loading.set(url, loading);
    return await loading;
  }

  getConfig(url: string): SVGAConfig | null {
    return this.configCache.get(url);
  }

  private async load(url: string): Promise<Loaded> {
    try {
      const file = JSON.parse(textOf(await host().loadBytes(url))) as SVGAFile;
      // Written as a negation so that missing or non-numeric values fail too.
      if (!(file.frames > 0 && file.FPS > 0)) throw new Error("It has no frames");
      const href = resolveUrl(file.atlasConfig.meta.image, url);
      const config = new SVGAConfig(url, file, await AssetsHandler.loadRemoteSpriteFrame(href));
      this.configCache.set(url, config.retain());
      return [null, config];
    } catch (error) {
      console.warn(`动画加载失败: ${url}`, error);
      return [error as Error, null];
    } finally {
      this.loading.delete(url);
    }
  }
}

export default new SVGALoader();
