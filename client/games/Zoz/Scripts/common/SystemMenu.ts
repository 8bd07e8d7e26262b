import { component, Component, type Label } from "engine";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { GameState, PlayerState } from "../net/wire";
import { DialogType, quitGame } from "./ExitAlert";
import { UIManger } from "./UIManager_DUMP";

/** How long a player must wait for the others before being allowed to leave. */
const PATIENCE_MS = 20_000;

/** The back button, the room's number and the rules button. */
@component("SystemMenu")
export class SystemMenu extends Component {
  lblRid!: Label;

  override onLoad(): void {
    const { isWatcher, rid } = app.staticData;
    // Friends enter a custom room by the number of its lobby.
    this.lblRid.text = String(TeamStore.isRoom && !isWatcher ? TeamStore.teamInfo.tid : rid);
  }

  onClickExit(): void {
    const { gameData, staticData } = app;
    const { state } = gameData;
    const isEarly = state <= GameState.NotStart && gameData.getStayGameTime() <= PATIENCE_MS;
    const isInGame = gameData.getLocalPlayer(staticData.uid)?.state === PlayerState.InGame;
    if (isEarly && !staticData.isWatcher) ZozEmitter.emit("GameToast", "有玩家未进入，请继续等待！");
    else if (state === GameState.NotStart || (isInGame && state < GameState.Over)) {
      UIManger.instance?.showExitAlert(DialogType.quitGame);
    } else quitGame();
  }

  onClickRule(): void {
    app.platform.clickRule();
  }
}
