/*
 * Adds what the social hosts share on top of the common mini-game calls: profile, permissions,
 * sharing, the open data canvas and updates. Answers about permissions run through `settings`, so
 * that callers find an `authSetting` record even after a failure. `buttonOver` translates a box of
 * the scene into the host's coordinates for the subclasses that lay invisible buttons over nodes.
 */
import { stage, type Rect } from "engine";
import type { Lenient } from "engine/mini/lenient";
import { ask } from "engine/mini/runtime";
import { Unit } from "client/Scripts/Utils/util/nodes";
import type { HostSettings, SharedCard, SharedVideo } from "../hostTypes";
import type { Listener } from "../PlatformExtras";
import type { SocialApi } from "./api";
import { MiniGame } from "./MiniGame";

const PROFILE = { lang: "zh_CN", withCredentials: true };

/** The player's profile, permissions, sharing and updates, as WeChat, QQ and ByteDance have them. */
export abstract class SocialHost extends MiniGame {
  declare protected readonly api: Lenient<SocialApi>;

  getUserInfo() {
    // A refusal and any other failure both read as null.
    return ask(this.api, "getUserInfo", PROFILE).catch(() => null);
  }

  override createUserInfoButton(
    style: object = { left: 0, top: 0, ...stage.size, backgroundColor: "#00000000" },
  ) {
    return this.api.createUserInfoButton({ style, type: "text", text: "", ...PROFILE }) ?? null;
  }

  authorize(name: string, prefix = "scope"): Promise<unknown> {
    return ask(this.api, "authorize", { scope: `${prefix}.${name}` });
  }

  getSetting(withSubscriptions = false): Promise<HostSettings> {
    return this.settings("getSetting", ask(this.api, "getSetting", { withSubscriptions }));
  }

  openSetting(): Promise<HostSettings> {
    return this.settings("openSetting", ask(this.api, "openSetting", {}));
  }

  requestSubscribeMessage(tmplIds: string[]): Promise<Record<string, string>> {
    return ask(this.api, "requestSubscribeMessage", { tmplIds }).catch(
      this.failing("requestSubscribeMessage"),
    );
  }

  shareAppMessage(card: SharedCard | SharedVideo): void {
    this.api.shareAppMessage(card);
  }

  override onShareAppMessage(card: () => SharedCard): void {
    this.api.onShareAppMessage(card);
  }

  override getOpenDataContext() {
    return this.api.getOpenDataContext() ?? null;
  }

  override setCanvasSize(width: number, height: number): void {
    // Without a context or canvas the size is written to a throwaway object, which spares callers
    // a test.
    Object.assign(this.getOpenDataContext()?.canvas ?? {}, { width, height });
  }

  override onMemoryWarning(listener: Listener): void {
    this.api.onMemoryWarning(listener);
  }

  override getUpdateManager() {
    return this.api.getUpdateManager() ?? null;
  }

  override forceUpdate(): void {
    const manager = this.getUpdateManager();
    if (!manager) return;
    manager.onCheckForUpdate(({ hasUpdate }) => {
      console.log("update onCheckForUpdate", hasUpdate);
    });
    manager.onUpdateFailed(() => {
      console.log("update onUpdateFailed");
    });
    // The dialog has no cancel button, and the update is applied only after a confirm. If the
    // dialog itself fails, `showModal` answers false and the running version stays for now.
    manager.onUpdateReady(async () => {
      console.log("update onUpdateReady");
      const question = { title: "更新提示", content: "发现有新的版本，请点击确定更新", showCancel: false };
      if (await this.showModal(question)) manager.applyUpdate();
    });
  }

  /** Callers wait for an answer, so a failure reads as nothing granted. */
  protected settings(operation: string, answer: Promise<HostSettings>): Promise<HostSettings> {
    // Copies the answer and fills in a missing `authSetting`, keeping its other fields. The catch
    // comes after this step, so it covers an error in it as well.
    const known = answer.then((settings) => ({ ...settings, authSetting: settings.authSetting ?? {} }));
    return known.catch(this.warning(operation, { authSetting: {} }));
  }
}

/** The look of an invisible button of the host that lies over a box of the scene. */
export function buttonOver({ x, y, width, height }: Rect) {
  // The scene measures y upwards from the bottom, the host downwards from the top. On a stage 1334
  // high, a box with y 984 and height 100 has its top edge 250 below the stage's; where two units
  // make a pixel, `top` is 125.
  const style = {
    left: Unit.toPx(x),
    top: Unit.toPx(stage.size.height - y - height),
    width: Unit.toPx(width),
    height: Unit.toPx(height),
    backgroundColor: "transparent",
  };
  return { type: "text", text: "", style };
}
