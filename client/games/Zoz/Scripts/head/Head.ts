/*
 * Draws one seat: avatar, name, turn ring, state mark and badge. `setPlayer` binds a player and
 * draws everything once; after that the listeners from `onLoad` redraw single parts. The drawing
 * methods take nothing from the events but read the bound player and `app.gameData` afresh, so
 * they can be called at any time and in any order. Events that carry a uid are ignored unless it
 * is this seat's.
 */
import { component, Component, stopTweens, tween, type Node, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, lookUp } from "../App";
import { CardStateUrls, PlayerStateUrls } from "../constants";
import type { LocalPlayer } from "../data/LocalPlayer";
import { GameState, PlayerState } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { setSpriteLocalUrl } from "../ZozUtils";
import type { PlayerNameCtrl } from "./PlayerNameCtrl";
import type { TurnRing } from "./TurnRing";

/** Seconds that an explosion takes. A seat is marked as out only after them. */
const ELIMINATION_TIME = 6.4;
const DIMMED = 110;

/** One player's seat. */
@component("Head")
export class Head extends Component {
  avatarComp!: AvatarComp;
  playerNameCtrl!: PlayerNameCtrl;
  ring!: TurnRing;
  imgState!: Sprite;
  /** Dims a player who is out or gone. */
  maskNode!: Node;
  imgCardState!: Sprite;
  catHead!: Node;

  private player: LocalPlayer | null = null;
  private readonly user = new Latest(this);
  private readonly face = new Drawing(this);

  get uid(): number {
    // An empty seat answers 0.
    return this.player?.uid ?? 0;
  }

  override onLoad(): void {
    this.listen(ZozEmitter, "UpdateRound", this.showTurn);
    this.listen(ZozEmitter, "TurnEnd", () => this.ring.refill());
    this.listen(ZozEmitter, "UpdateGameState", () => app.gameData.isPlaying || this.ring.hide());
    this.listen(ZozEmitter, "UpdateCardState", (uid) => uid === this.uid && this.showCardState());
    this.listen(ZozEmitter, "ShowOutState", (uid) => uid === this.uid && this.showState());
    this.listen(ZozEmitter, "UpdatePlayerState", (uid, state) => {
      if (uid !== this.uid) return;
      // The mark waits for the explosion to be shown. `ShowOutState` can bring it sooner, and
      // `showState` then stops the timer that is still waiting.
      if (state === PlayerState.GameOut) this.after(ELIMINATION_TIME, this.showState);
      else this.showState();
    });
  }

  setPlayer(player: LocalPlayer, tagColor: number | undefined): void {
    // Set before the calls below, since they all read the player from this field.
    this.player = player;
    this.playerNameCtrl.setTag(tagColor);
    this.showTurn();
    this.showState();
    this.showCardState();
    // The record may come later, and change while the game lasts.
    this.face.show(() => UserCache.getUserInfo(player.uid) && this.showUser(player));
  }

  private async showUser(player: LocalPlayer): Promise<void> {
    const user = await this.user.of(lookUp(player));
    if (user === GONE) return;
    this.avatarComp.init(user);
    // Name and gender are read only after the wait, because they are not filled in until the
    // user's record has come.
    this.playerNameCtrl.setInfo(player.nickname, player.gender, user.vip_level);
  }

  /** Opens the profile, except while the player picks whom to swap hands with. */
  onClickPlayer(): void {
    if (!app.gameData.isMyExchange) app.platform.ShowUserDialog(this.uid);
  }

  private showTurn(): void {
    const { isPlaying, currentGamer } = app.gameData;
    // The player is tested as well because an empty seat has uid 0, which is also what
    // `currentGamer` holds before the first snapshot.
    if (this.player && isPlaying && currentGamer === this.uid) this.ring.run(this.player);
    else this.ring.hide();
  }

  private showState(): void {
    const state = this.player?.state ?? PlayerState.InGame;
    const isOver = app.gameData.state === GameState.Over;
    // Relies on the order of `PlayerState`: values above `InGame` are the ones to mark. Before the
    // deal nobody is marked, even if offline.
    const isMarked = state > PlayerState.InGame && (isOver || app.gameData.isRunning);
    const picture =
      isOver && state === PlayerState.Offline ? "ui/settle_popup/leave" : PlayerStateUrls[state];
    this.stopTimer();
    if (state === PlayerState.GameOut) this.ring.hide();
    this.imgState.node.active = isMarked;
    setSpriteLocalUrl(this.imgState, picture);
    // A fade that is still running would go on changing the opacity after it has been set to 0
    // below.
    stopTweens(this.maskNode);
    if (isMarked) tween(this.maskNode).to(0.2, { opacity: DIMMED }).start();
    else this.maskNode.opacity = 0;
  }

  private showCardState(): void {
    // `None` has no picture, so the badge is hidden for it, as it is for an empty seat.
    const picture = this.player ? CardStateUrls[this.player.cardState] : undefined;
    this.imgCardState.node.active = !!picture;
    setSpriteLocalUrl(this.imgCardState, picture);
    // Only the viewer's own badge makes a sound; for a watcher that is the watched friend's.
    if (picture && this.uid === app.gameData.viewer) audioUtils.playSound("card2Effect");
  }
}
