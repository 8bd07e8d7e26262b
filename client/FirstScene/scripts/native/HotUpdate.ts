import { gameEvents, storage } from "engine";
import { askForRetry } from "../UI/askForRetry";
import { EEnterProgressEvents } from "../UI/events";
import { versionCompare } from "./manifest";
import { shell } from "./shell";
import { dropOutdated, localManifest, remoteManifest, Update } from "./Update";

/** Counts the restarts that bad files have caused in a row. */
const RESTARTS = "HotUpdateRestarts";
const MOST_RESTARTS = 2;
const RESTART_MS = 1000;

/** Brings the native app's scripts and pictures up to date, before any of them is loaded. */
export class HotUpdate {
  private update: Update | null = null;
  /** A check or a download is running. */
  private isUpdating = false;

  /** Whether there is a newer version. False also when a manifest is unreadable, or a check or download is running. */
  async checkUpdate(): Promise<boolean> {
    if (!shell() || this.isUpdating) return false;
    this.isUpdating = true;
    try {
      return await this.compareVersions();
    } finally {
      this.isUpdating = false;
    }
  }

  private async compareVersions(): Promise<boolean> {
    const local = await localManifest().catch(failure("获取本地文件信息失败"));
    if (!local) return false;
    if (dropOutdated(local)) return restart();
    show("获取本地文件信息成功");
    const remote = await remoteManifest().catch(failure("获取远程文件信息失败"));
    if (!remote) return false;
    const isNewer = versionCompare(local.version, remote.version) < 0;
    show(isNewer ? "发现新版本，需要加载" : "已经是最新版本了");
    this.update = isNewer ? new Update(local, remote) : null;
    return isNewer;
  }

  /** Ends in a restart, so it never settles while there is an update. */
  async hotUpdate(): Promise<void> {
    if (!this.update || this.isUpdating) return;
    this.isUpdating = true;
    for (;;) {
      const [failed] = await this.update.download(showProgress);
      if (!failed) break;
      const restarts = Number(storage.get(RESTARTS));
      if (restarts < MOST_RESTARTS) {
        show(`加载出错: ${failed.path}, ${failed.message}`);
        storage.set(RESTARTS, String(restarts + 1));
        await new Promise((resolve) => setTimeout(resolve, RESTART_MS));
        return restart();
      }
      show(`加载失败.${failed.message}`);
      await askForRetry("网络连接失败\n请检查网络状况后重试");
    }
    show("加载完成 ");
    storage.remove(RESTARTS);
    this.update.install();
    return restart();
  }
}

/** Restarts the app. The promise never settles, so that the start does not continue meanwhile. */
function restart(): Promise<never> {
  shell()!.restart();
  return new Promise(() => {});
}

function failure(text: string): (error: unknown) => null {
  return (error) => {
    console.warn(text, error);
    show(text);
    return null;
  };
}

function show(text: string): void {
  console.log("热更新：", text);
  gameEvents.emit(EEnterProgressEvents.UPDATE_TEXT, text);
}

function showProgress(done: number, total: number): void {
  show(`加载游戏(${done}/${total})`);
  console.log("热更新进度：", done / total);
  gameEvents.emit(EEnterProgressEvents.UPDATE_BAR, done / total);
}
