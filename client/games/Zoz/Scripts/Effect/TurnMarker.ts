/*
 * Moves one skeleton between seats. At rest it is a child of the seat's head root, and during a
 * glide it hangs under this node. A change of the game state places a hidden marker or hides it
 * when no game is played.
 */
import { component, Component, gameEvents, stopTweens, tween, type Skeleton } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { PlayerList } from "../head/PlayerList_DUMP";

/** Where the marker rides on a seat. */
const RIDE = { x: 0, y: -15 };

/** The cat's head that glides to whoever has the turn. */
@component("TurnMarker")
export class TurnMarker extends Component {
  catHead!: Skeleton;

  override onLoad(): void {
    this.listen(ZozEmitter, "UpdateGameState", this.onGameState);
    // A head root without children carries no marker, so nothing is hidden then.
    this.listen(
      ZozEmitter,
      "HideCatHead",
      (uid) => PlayerList.getCatHeadRootByUID(uid)?.children.length && this.hide(),
    );
    this.listen(gameEvents, "hide", this.hide);
  }

  /** `force` puts it there at once. */
  updateCurrentGamer(uid: number, force = false): void {
    const seat = PlayerList.getCatHeadRootByUID(uid);
    if (!seat || !app.gameData.isPlaying) return this.hide();
    const { node } = this.catHead;
    const sitDown = () => {
      seat.append(node);
      node.place(RIDE.x, RIDE.y);
      node.active = true;
    };
    // A glide under way would otherwise end in its own `sitDown` and seat the marker at the former
    // player.
    stopTweens(node);
    // A hidden marker has no visible place to start from, so it sits down without a glide.
    if (force || !node.active) return sitDown();
    this.node.adopt(node);
    tween(node)
      .to(paced(0.2), this.node.toLocal(seat.toWorld(RIDE)))
      .call(sitDown)
      .start();
  }

  hide(): void {
    stopTweens(this.catHead.node);
    this.catHead.node.active = false;
  }

  private onGameState(): void {
    const { isPoni, isPlaying, currentGamer } = app.gameData;
    this.catHead.skin = isPoni ? "poni" : "default";
    if (!isPlaying) this.hide();
    else if (!this.catHead.node.active) this.updateCurrentGamer(currentGamer);
  }
}
