/*
 * Holds one login to the host's friend service for the whole run. `login` calls `init` first,
 * which fetches the host's manager and attaches its handlers a single time. `isLogin` gates what
 * goes out: before a login has succeeded, states and invite data are dropped, not queued, and
 * `login` then publishes the current state itself.
 */
import type { GameServerManager as HostManager, LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { FriendState } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { RoomStore } from "client/Scripts/Store/RoomStore";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { jsonParse } from "client/Scripts/Utils/util/text";

/**
 * Reports the player's online state to WeChat friends and receives their invitations. Other hosts do nothing.
 */
export class GameServerManager {
  static readonly ins = new GameServerManager();

  private gameServerManager: HostManager | null = null;
  private isLogin = false;
  private isInit = false;

  init(): void {
    if (this.isInit) return;
    this.isInit = true;
    if (!platform.isWeChat) return;
    this.gameServerManager = platform.getGameServerManager();
    this.gameServerManager?.onInvite(({ data }) =>
      Emitter.fire(CustomMessage.ReceiveInvited, jsonParse(data, "invitation") as LaunchOptions["query"]),
    );
    // A logout reported while `isLogin` is false is ignored, so it starts no second login.
    this.gameServerManager?.onLogout(() => this.isLogin && this.recover());
  }

  async login(): Promise<void> {
    this.init();
    if (this.isLogin || !this.gameServerManager) return;
    try {
      await this.gameServerManager.login();
    } catch (error) {
      // `isLogin` stays false, so the next call of `login` tries again; the caller sees no
      // rejection.
      console.warn("GameServerManager.login", error);
      return;
    }
    // Must come before `setUserState`, which returns without sending while this is false.
    this.isLogin = true;
    const playing = RoomStore.isInGame(RoomStore.getStatus());
    this.setUserState(playing ? FriendState.InGame : FriendState.Online);
  }

  recover(): Promise<void> {
    // Without this reset, `login` would return at its first check.
    this.isLogin = false;
    return this.login();
  }

  setUserState(state: FriendState): Promise<unknown> | undefined {
    if (!this.isLogin) return undefined;
    return this.gameServerManager?.setState({ userState: JSON.stringify({ state }) });
  }

  setInviteData(data: string): void {
    if (this.isLogin) this.gameServerManager?.setInviteData(data);
  }
}
