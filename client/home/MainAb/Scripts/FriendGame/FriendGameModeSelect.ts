import { component } from "engine";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { createTeam } from "client/Scripts/Store/teamLobby";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";

/** Rooms are played for nothing. */
const NO_STAKE = 0;

/** Which game the new room is for. It waits under the room, and is there again when the player comes back. */
@component("FriendGameModeSelect")
export class FriendGameModeSelect extends UIView {
  override onEnable(): void {
    Util.adaptScene(this.node);
  }

  onZadoModeSelect(): void {
    this.createRoom(GamePlayType.Diru);
  }

  onAngryModeSelect(): void {
    this.createRoom(GamePlayType.Angry);
  }

  /** One room, however often and on whichever game the player taps. */
  @noRepeat()
  private async createRoom(game: GamePlayType): Promise<void> {
    UIUtil.getInstance().showLoading(500);
    await createTeam(game, MatchType.SingleRoom, NO_STAKE);
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    FriendGameModeSelect: FriendGameModeSelect;
  }
}
