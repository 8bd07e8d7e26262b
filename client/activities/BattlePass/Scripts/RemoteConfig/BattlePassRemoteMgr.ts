import { storage, type Node, type SpriteFrame } from "engine";
import { unpackInto } from "client/Scripts/AssetsManager/unpackInto";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Singleton } from "client/Scripts/Utils/Singleton";
import {
  EBattlePassRemoteOtherKey,
  EBattlePassRemoteSpriteFrameKey as PictureKey,
  type NodeConfig,
  type PictureName,
} from "./keys";

const ROOT_DIR_NAME = "battle_pass";
const CONFIG_FILE = `${EBattlePassRemoteOtherKey[EBattlePassRemoteOtherKey.node_config]}.json`;
const ENDINGS = [".png", ".jpg"];
const pictureNames = Object.values(PictureKey).filter((name) => typeof name === "string") as PictureName[];

/** The season's skin: kept among the player's files, and in memory while the page is open. */
export class BattlePassRemoteMgr extends Singleton<BattlePassRemoteMgr>() {
  remoteSpriteFrame: ReadonlyMap<PictureKey, SpriteFrame> = new Map();
  nodeConfig: NodeConfig = {};
  private actId = 0;
  private zipUrl = "";
  /** The page that the skin is for. It holds the pictures, which go with it. */
  private bindObject: Node | null = null;
  private loading = Promise.resolve(true);

  /**
   * False after a failure, which is logged. Without an address, or with a damaged archive, there is no skin.
   * A player may open the page again while it still loads. Both loads need the same folder, so the second one waits.
   */
  load(actId: number, zipUrl: string, bindObject: Node): Promise<boolean> {
    this.loading = this.loading.then(() => this.loadAlone(actId, zipUrl, bindObject));
    return this.loading;
  }

  /** A page that was opened later keeps its skin. */
  exitBattlePass(page: Node): void {
    if (page !== this.bindObject) return;
    this.remoteSpriteFrame = new Map();
    this.nodeConfig = {};
    this.actId = 0;
    this.zipUrl = "";
    this.bindObject = null;
  }

  /** The skin before stays in place until the new one is complete. */
  private async loadAlone(actId: number, zipUrl: string, bindObject: Node): Promise<boolean> {
    if (actId === this.actId && zipUrl === this.zipUrl && bindObject === this.bindObject) return true;
    this.actId = actId;
    this.zipUrl = zipUrl;
    this.bindObject = bindObject;
    try {
      const hasSkin = !!zipUrl && (await this.downloadZip());
      this.remoteSpriteFrame = hasSkin ? await this.initRemoteSpriteFrame(bindObject) : new Map();
      this.nodeConfig = hasSkin ? this.initRemoteConfig() : {};
      console.log("远程资源加载成功", this.remoteSpriteFrame.size);
      Emitter.fire("BattlePassSkinLoaded");
      return true;
    } catch (error) {
      console.error("远程资源加载失败", error);
      this.exitBattlePass(bindObject);
      return false;
    }
  }

  private get rootPath(): string {
    return `${platform.getUserDataPath()}/${ROOT_DIR_NAME}`;
  }

  private get assetsPath(): string {
    return `${this.rootPath}/${this.actId}`;
  }

  /** Tells where the folder's content came from. */
  private get storageKey(): string {
    return `battle_pass_url_${this.actId}`;
  }

  private pathOf(name: PictureName): string | undefined {
    return ENDINGS.map((ending) => `${this.assetsPath}/${name}${ending}`).find((path) =>
      platform.access(path),
    );
  }

  private checkAssets(): boolean {
    return (
      storage.get(this.storageKey) === this.zipUrl &&
      pictureNames.every((name) => this.pathOf(name)) &&
      platform.access(`${this.assetsPath}/${CONFIG_FILE}`)
    );
  }

  /** Whether the folder holds the skin now. */
  private async downloadZip(): Promise<boolean> {
    const { actId, zipUrl, storageKey } = this;
    // The id names a folder that is removed with all that is in it.
    if (!Number.isSafeInteger(actId) || actId <= 0) throw new Error(`${actId} is no id of a season`);
    if (this.checkAssets()) {
      console.log("本地已存在活动资源，不再重复下载");
      return true;
    }
    storage.remove(storageKey);
    const outcome = await unpackInto(this.rootPath, this.assetsPath, zipUrl);
    if (outcome === "missing") throw new Error("下载zovu资源失败，请重新进入游戏");
    if (outcome === "unpacked") storage.set(storageKey, zipUrl);
    else console.warn("The skin's archive cannot be unpacked:", zipUrl);
    return outcome === "unpacked";
  }

  /** A picture that fails is left out. */
  private async initRemoteSpriteFrame(holder: Node): Promise<Map<PictureKey, SpriteFrame>> {
    const frames = new Map<PictureKey, SpriteFrame>();
    const loads = pictureNames.map(async (name) => {
      const path = this.pathOf(name);
      if (!path) return;
      const address = platform.getFileBlobUrl ? await platform.getFileBlobUrl(path) : path;
      if (!address) return console.warn("无法获取文件的 Blob URL:", path);
      try {
        const frame = await AssetUtil.createScale9SpriteFrame(address, {}, holder);
        if (holder.valid) frames.set(PictureKey[name], frame);
      } catch (error) {
        console.warn("加载图片资源异常:", path, error);
      }
    });
    await Promise.all(loads);
    return frames;
  }

  private initRemoteConfig(): NodeConfig {
    const text = platform.readFile(`${this.assetsPath}/${CONFIG_FILE}`);
    try {
      return (JSON.parse(text || "null") as NodeConfig | null) ?? {};
    } catch (cause) {
      throw new Error("读取文本配置失败", { cause });
    }
  }
}

declare module "client/Scripts/Utils/Emitter" {
  interface EmitterEvents {
    /** A month may begin while the page is open, and each brings a skin of its own. */
    BattlePassSkinLoaded: [];
  }
}
