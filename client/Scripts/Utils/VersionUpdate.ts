import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

export class VersionUpdate {
  /** Asks to restart when the host has downloaded a new version. */
  static check(): void {
    const manager = platform.isOPPO ? null : platform.getUpdateManager();
    manager?.onUpdateReady(async () => {
      const confirmed = await platform.showModal({
        title: "更新提示",
        content: "已发现新版本，是否重启应用？",
        confirmText: "确认重启",
        cancelText: "暂不",
      });
      if (confirmed) manager.applyUpdate();
    });
  }
}
