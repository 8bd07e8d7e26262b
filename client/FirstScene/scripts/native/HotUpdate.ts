import { gameEvents, host } from "engine";
import { askForRetry } from "../UI/askForRetry";
import { ECustomPopupEvent, EEnterProgressEvents } from "../UI/events";
import { conductOf, isFaulty, keepOnly, note, runningFolder } from "./downloads";
import { versionCompare } from "./manifest";
import { shell } from "./shell";
import { localManifest, NoRoom, remoteManifest, Update, type FailedFile } from "./Update";

/** That bad files of one update may cause, before the player is asked. */
const MOST_RESTARTS = 2;
const RESTART_MS = 1000;
/** After that the page restarts by itself. */
const SHELL_RESTART_MS = 5000;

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
    } catch (error) {
      console.warn("The versions cannot be compared:", error);
      return false;
    } finally {
      this.isUpdating = false;
    }
  }

  private async compareVersions(): Promise<boolean> {
    this.update = null;
    const local = await localManifest().catch(failure("获取本地文件信息失败"));
    if (!local) return false;
    show("获取本地文件信息成功");
    const remote = await remoteManifest().catch(failure("获取远程文件信息失败"));
    if (!remote) return false;
    const update = versionCompare(local.version, remote.version) < 0 ? new Update(local, remote) : null;
    keepOnly([runningFolder(), update && update.folder]);
    if (update && !isFaulty(update.folder)) this.update = update;
    show(this.update ? "发现新版本，需要加载" : "已经是最新版本了");
    return !!this.update;
  }

  /** Ends in a restart, or with the version that runs, where the newer one cannot be had. */
  async hotUpdate(): Promise<void> {
    if (this.isUpdating) return;
    this.isUpdating = true;
    try {
      while (this.update) {
        const failed = await this.update.download(showProgress);
        if (!failed) {
          show("加载完成 ");
          this.update.install();
          await restart();
        } else await this.tryAgain(this.update, failed);
      }
    } catch (error) {
      console.warn("The update is given up:", error);
      if (error instanceof NoRoom) tellNoRoom();
    } finally {
      this.isUpdating = false;
    }
  }

  /** Compares anew, since the server may offer another version by now, or none. */
  private async tryAgain({ folder }: Update, { path, message }: FailedFile): Promise<void> {
    const { restarts = 0 } = conductOf(folder);
    if (restarts < MOST_RESTARTS && note(folder, { restarts: restarts + 1 })) {
      show(`加载出错: ${path}, ${message}`);
      await new Promise((resolve) => setTimeout(resolve, RESTART_MS));
      await restart();
    }
    show(`加载失败.${message}`);
    // The running version works, so nobody has to wait for a newer one.
    const isPatient = await askForRetry("网络连接失败\n请检查网络状况后重试", { cancelText: "直接进入" });
    if (isPatient) await this.compareVersions();
    else this.update = null;
  }

  /** The Loading scene is reached. */
  confirmVersion(): void {
    const folder = runningFolder();
    if (folder && !conductOf(folder).hasRun) note(folder, { hasRun: true, starts: 0 });
  }
}

/** Restarts the app. The promise never settles, so that the start does not continue meanwhile. */
function restart(): Promise<never> {
  setTimeout(() => host().restart(), SHELL_RESTART_MS);
  shell()!.restart();
  return new Promise(() => {});
}

/** The game goes on beneath it. */
function tellNoRoom(): void {
  const desc = "存储空间不足，无法安装新版本\n清理后重新打开游戏即可更新";
  gameEvents.emit(ECustomPopupEvent.SHOW, { desc, showCancel: false, confirmText: "知道了", modal: true });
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
