import { component, Component, type Node, type Skeleton } from "engine";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { UIManger } from "../common/UIManager_DUMP";
import { GameState } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { playOnce, putAway, spawn } from "../ZozUtils";
import { PlayerOutEffect } from "./PlayerOutEffect";

/** Plays the cat's explosion with its elimination, and the banner for the end of the game's time. */
@component("BombEffect")
export class BombEffect extends Component {
  catZadoSpine!: Skeleton;
  timeOutSpine!: Skeleton;
  playerOutRoot!: Node;

  /** Who has played the fatal card, until the elimination has been shown; 0 for nobody. */
  victim = 0;
  private readonly sequence = new Latest(this);

  override onLoad(): void {
    this.listen(ZozEmitter, "CatZado", this.onCatZadoListener);
    this.listen(ZozEmitter, "onShow", this.cancel);
    this.listen(ZozEmitter, "GameStart", this.cancel);
  }

  async playTimeOutEffect(): Promise<void> {
    audioUtils.playSound("timeEnd");
    const hasEnded = await playOnce(this.timeOutSpine, "Anim_TimeOut", app.gameData.getSpineSpeed());
    if (hasEnded) UIManger.instance?.showGameOver();
  }

  private async onCatZadoListener(): Promise<void> {
    const { gameData } = app;
    audioUtils.playSound("zado");
    playOnce(this.catZadoSpine, "Anim_Spawn", gameData.getSpineSpeed());
    await this.wait(paced(0.5));
    // If only one side is left and the game-over push is still to come, that push opens the settlement.
    if (gameData.state !== GameState.Over && !goesOn()) return void (this.victim = 0);
    const overlay = await this.sequence.of(spawn("Prefab/effect/playerOutEffect", this.playerOutRoot));
    if (overlay === GONE) return;
    if (overlay && (await this.sequence.of(overlay.need(PlayerOutEffect).show())) === GONE) return;
    this.cancel();
    if (gameData.state === GameState.Over) return UIManger.instance?.showGameOver();
    gameData.resetScore();
    ZozEmitter.emit("UpdateScore");
  }

  private cancel(): void {
    this.victim = 0;
    this.stopTimer();
    this.sequence.drop();
    this.playerOutRoot.destroyChildren();
    putAway(this.catZadoSpine);
    putAway(this.timeOutSpine);
  }
}

/** Whether two sides are left after the last elimination. */
function goesOn(): boolean {
  const { isPlaying, isTeamMode, playerFail } = app.gameData;
  return isPlaying && !!playerFail && (playerFail.rank > 2 || (isTeamMode && !playerFail.is_team_fail));
}
