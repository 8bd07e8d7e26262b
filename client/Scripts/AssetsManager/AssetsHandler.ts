import type { Asset, AssetClass, Bundle, Node, SkeletonFiles, SkeletonUrls } from "engine";
import { bundles, loadRemote, loadRemoteSkeleton, PrefabAsset, SpriteFrame } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { describeError } from "client/FirstScene/scripts/LoginTracker";
import { Settings } from "client/FirstScene/scripts/Settings";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { AssetsHub } from "./AssetsHub";

/** Loads bundles, their assets, and files from the network. */
export class AssetsHandler {
  /** Rejects when the bundle cannot be had. */
  static async loadSubpackage(bundle: string): Promise<Bundle> {
    const name = bundleName(bundle);
    try {
      return await bundles.load(name);
    } catch (error) {
      this.report("加载分包失败", { error: describeError(error), customMsg: name });
      throw error;
    }
  }

  /** Loads a bundle ahead. A failure is ignored, since its first user loads it again. */
  static preloadBundle(bundle: string): void {
    this.loadSubpackage(bundle).catch(() => undefined);
  }

  /** Null when the bundle does not have it or it does not load. With a holder it stays as long as that node. */
  static async loadAssets<T extends Asset>(
    bundle: string,
    path: string,
    type: AssetClass<T>,
    holder?: Node | null,
  ): Promise<T | null> {
    const source = await this.loadSubpackage(bundle);
    const key = `${source.name}|${path}`;
    if (!source.has(path, type)) {
      this.report("资源加载失败", { error: null, customMsg: `资源加载失败: ${key} not found!` });
      return null;
    }
    try {
      return await held(key, holder, () => source.load(path, type));
    } catch (error) {
      this.report("资源加载失败", {
        error: describeError(error),
        customMsg: `资源加载失败: ${key} load fail`,
      });
      return null;
    }
  }

  /** Whether the bundle lists that prefab. Rejects when the bundle does not load. */
  static async hasPrefab(bundle: string, path: string): Promise<boolean> {
    return (await this.loadSubpackage(bundle)).has(path, PrefabAsset);
  }

  static loadPrefab(bundle: string, path: string, holder?: Node | null): Promise<PrefabAsset | null> {
    return this.loadAssets(bundle, path, PrefabAsset, holder);
  }

  /**
   * A picture from anywhere; rejects when it does not come. Everybody who shows it shares it. With a holder it
   * stays as long as that node; without one it belongs to the caller, who releases it.
   */
  static async loadRemoteSpriteFrame(url: string, holder?: Node | null): Promise<SpriteFrame> {
    try {
      const frame = await held(url, holder, () => loadRemote(url, SpriteFrame));
      return holder ? frame : frame.retain();
    } catch (error) {
      const customMsg = `远程图片加载失败: ${url} load fail`;
      this.report("远程图片加载失败", { error: describeError(error), customMsg });
      throw error;
    }
  }

  /** A file by its address, or by its path under the asset server; what it becomes follows its ending. */
  static async loadRemoteAsset(address: string, holder?: Node | null): Promise<Asset | null> {
    const url = address.startsWith("http") ? address : Settings.remoteBaseUrl + address;
    try {
      return await held(url, holder, () => loadRemote(url));
    } catch (error) {
      console.error("加载远程资源失败：", error);
      return null;
    }
  }

  static async loadRemoteSpine(urls: SkeletonUrls, holder?: Node | null): Promise<SkeletonFiles> {
    try {
      return await held(urls.json, holder, () => loadRemoteSkeleton(urls));
    } catch (cause) {
      throw new Error("loadRemoteSpine fail, assets is null", { cause });
    }
  }

  static report(msg: string, data: object): void {
    const deviceId = thinkingDataUtil.getDistinctId();
    aliLogger.log(LogScope.ERROR, { msg, data: { ...data, deviceId } });
  }
}

function bundleName(name: string): string {
  return name === "Main" ? "MainAb" : name;
}

/** Answers the holder's asset under that key; else loads it and keeps it for the holder. */
async function held<T extends Asset>(
  key: string,
  holder: Node | null | undefined,
  load: () => Promise<T>,
): Promise<T> {
  const hub = holder?.valid ? (holder.get(AssetsHub) ?? holder.add(AssetsHub)) : null;
  const present = hub?.getAsset(key);
  if (present) return present as T;
  let asset = await load();
  // Another caller that shared this load may have released the asset already.
  while (!asset.valid) asset = await load();
  if (hub?.valid) hub.appendAsset(key, asset);
  else if (holder) discard(asset);
  return asset;
}

/** Destroys an asset whose holder is gone, unless others use it or it belongs to a bundle. */
function discard(asset: Asset): void {
  if (!asset.kept && asset.useCount === 0) asset.destroy();
}
