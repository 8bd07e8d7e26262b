/*
 * Shows the banner while the service plays for the viewer, and raises the toasts about automatic
 * play. Events drive it: `render` reads the current player from `app.gameData` each time, and
 * `reset` hides the banner and forgets the toasts.
 */
import { component, Component, type Node } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { reqCancelAuto, succeeds } from "../net/requests";
import { PlayerState } from "../net/wire";

/** Says that the service plays for the player, and lets them take over again. */
@component("AutoCtrl")
export class AutoCtrl extends Component {
  contentNode!: Node;

  /** The toasts already shown. They are forgotten when the game ends or the player takes over. */
  private readonly said = new Set<string>();

  override onLoad(): void {
    // A watcher has no turn to take over, so nothing is listened to and the banner keeps its
    // inactive start.
    if (app.staticData.isWatcher) return;
    this.listen(ZozEmitter, "UpdatePlayerAuto", this.render);
    this.listen(ZozEmitter, "onShow", this.render);
    this.listen(ZozEmitter, "AutoPlayCard", this.onAutoPlay);
    this.listen(ZozEmitter, "UpdateGameState", () => app.gameData.isPlaying || this.reset());
    // Only the viewer's own change counts. The shown toasts are kept here, since the game may
    // still be going on for the others.
    this.listen(ZozEmitter, "UpdatePlayerState", (uid, state) => {
      if (uid === app.staticData.uid && state !== PlayerState.InGame) this.contentNode.active = false;
    });
  }

  async onClickListener(): Promise<void> {
    // The component may be gone by the time the answer comes, hence `valid`. A failed request
    // leaves the banner up for another try.
    if ((await succeeds(reqCancelAuto())) && this.valid) this.reset();
  }

  private render(): void {
    const { gameData } = app;
    const me = gameData.getLocalPlayer(gameData.viewer);
    this.contentNode.active = !!me?.isAuto && me.state === PlayerState.InGame && gameData.isPlaying;
    if (me?.isAuto) ZozEmitter.emit("GameToast", "超时次数过多，进入托管状态随机出牌");
  }

  private onAutoPlay(): void {
    // The sped-up phase has a different text, so its toast still appears once after the ordinary
    // one was shown.
    const text = app.gameData.isSpeedUp ? "超时自动出牌，加速阶段要加快！" : "超时自动出牌";
    if (!this.said.has(text)) ZozEmitter.emit("GameToast", text);
    this.said.add(text);
  }

  private reset(): void {
    this.contentNode.active = false;
    this.said.clear();
  }
}
