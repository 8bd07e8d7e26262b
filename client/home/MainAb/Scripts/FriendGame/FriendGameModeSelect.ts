import { component } from "engine";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { createTeam } from "client/Scripts/Store/teamLobby";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";

/** Custom rooms have no stake. */
const NO_STAKE = 0;

/** Asks which game a new room is for. The popup stays open under the room's page. */
@component("FriendGameModeSelect")
export class FriendGameModeSelect extends UIView {
  onZadoModeSelect(): void {
    this.createRoom(GamePlayType.Diru);
  }

  onAngryModeSelect(): void {
    this.createRoom(GamePlayType.Angry);
  }

  /** Both buttons share this guard, so quick taps create one room. */
  @noRepeat()
  private async createRoom(game: GamePlayType): Promise<void> {
    await createTeam(game, MatchType.SingleRoom, NO_STAKE);
  }
}
