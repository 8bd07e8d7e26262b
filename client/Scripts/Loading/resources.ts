import {
  bundles,
  inTime,
  deviceNow,
  SkeletonFiles,
  SpriteFrame,
  type Asset,
  type AssetClass,
  type Bundle,
} from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { LoginError } from "./LoginError";

const TIMEOUT_MS = 25_000;

/**
 * Loads the assets that every screen needs, such as the badges beside names. They stay in memory for the
 * whole run.
 */
export async function loadRequiredAssets(): Promise<void> {
  const start = deviceNow();
  try {
    const bundle = await AssetsHandler.loadSubpackage("Preload");
    await Promise.all([
      loadInTime("Spine", loadAssetType(bundle, "Spine", SkeletonFiles)),
      loadInTime("Texture", loadAssetType(bundle, "Texture", SpriteFrame)),
    ]);
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error);
    throw new LoginError(`资源加载失败: ${reason}`, -101, "resource", error);
  }
  console.log(`Preload: ${deviceNow() - start} ms`);
}

/** Beside the sign-in. A failure here costs nothing: `loadRequiredAssets` asks again, and reports. */
export function fetchRequiredAssetsAhead(): void {
  bundles
    .load("Preload")
    .then((bundle) =>
      Promise.all([bundle.loadDir("Spine", SkeletonFiles), bundle.loadDir("Texture", SpriteFrame)]),
    )
    .catch(() => undefined);
}

/** The home scene, loaded without leaving this one. If it fails, the scene switch loads it again and reports. */
export async function fetchHomeAhead(): Promise<boolean> {
  const [error] = await AssetUtil.loadScene("Home");
  return !error;
}

async function loadAssetType(bundle: Bundle, directory: string, type: AssetClass): Promise<Asset[]> {
  const assets = await bundle.loadDir(directory, type);
  for (const asset of assets) asset.retain();
  return assets;
}

function loadInTime(name: string, loading: Promise<unknown>): Promise<unknown> {
  return inTime(loading, TIMEOUT_MS, () => new LoginError(`资源加载超时: ${name}`, -102, "resource"));
}
