import { component, Component, type Skeleton } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { playAndStay, putAway } from "../ZozUtils";

/** The pile that cards are drawn from. */
@component("CardPileEffect")
export class CardPileEffect extends Component {
  spineData!: Skeleton;

  override onLoad(): void {
    this.listen(ZozEmitter, "updateTeamMode", this.makeRoom);
    this.listen(ZozEmitter, "UpdateGameState", this.initCardSpine);
  }

  hide(): void {
    putAway(this.spineData);
  }

  playCardPileEffect(): void {
    playAndStay(this.spineData, "Anim_In");
  }

  playTakeCardEffect(): void {
    playAndStay(this.spineData, "Anim_DealCard", app.gameData.getSpineSpeed());
  }

  /** Also shows the pile to a player who joins after the first card was turned. */
  private initCardSpine(): void {
    this.spineData.skin = app.gameData.isPoni ? "poni" : "default";
    if (app.gameData.isPlaying && !this.spineData.node.active) this.playCardPileEffect();
  }

  /** In a team game the pile moves to the right, because a player sits at the lower left. */
  private makeRoom(isTeamMode: boolean): void {
    if (isTeamMode) this.node.place(375, -100);
    else this.node.place(-375, -429);
    this.node.scaleX = isTeamMode ? -1 : 1;
  }
}
