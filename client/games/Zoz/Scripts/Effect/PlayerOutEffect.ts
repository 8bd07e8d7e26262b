/*
 * Plays one elimination from start to end: the panel with the player's name and picture, the
 * flight to the seat, and the result for a viewer who is out. `show` runs these steps in order and
 * takes the player from the game data, while `fill` loads the details beside it. Other effects are
 * told by events, before the flight and after the strike.
 */
import { component, Component, gameEvents, tween } from "engine";
import type { Label, Node, Point, Skeleton, Sprite } from "engine";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Util } from "client/Scripts/Utils/Util";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, lookUp, paced } from "../App";
import type { ImageComponent } from "../common/ImageComponent";
import { UIManger } from "../common/UIManager_DUMP";
import type { LocalPlayer } from "../data/LocalPlayer";
import { PlayerList } from "../head/PlayerList_DUMP";
import { NAME_LENGTH, showGender } from "../head/PlayerNameCtrl";
import { GameState, PlayerState } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { playOnce } from "../ZozUtils";

/** Shows whom the cat has exploded on, and strikes that player's seat. */
@component("PlayerOutEffect")
export class PlayerOutEffect extends Component {
  contentNode!: Node;
  lblName!: Label;
  imgAvatar!: ImageComponent;
  imgGender!: Sprite;
  /** Travels to the seat, with the small head on it. */
  outAttackNode!: Node;
  headRoot!: Node;
  headSprite!: ImageComponent;
  outAttackSpine!: Skeleton;

  private readonly user = new Latest(this);

  override onLoad(): void {
    this.listen(gameEvents, "hide", () => (this.node.opacity = 0));
  }

  /** Plays the newest elimination. One on the viewer's side that leaves the viewer out opens the panel. */
  async show(): Promise<void> {
    const { gameData } = app;
    // A missing `playerFail` becomes uid 0; without a local player for the uid nothing is shown.
    const player = gameData.getLocalPlayer(gameData.playerFail?.fail_uid ?? 0);
    if (!player) return;
    // Not awaited, so the panel opens on time and the details appear once the lookup has ended.
    this.fill(player);
    this.contentNode.active = true;
    tween(this.contentNode).to(0.25, { scale: 1 }, { easing: "backOut" }).start();
    await this.wait(paced(1.5));
    this.contentNode.active = false;
    const seat = PlayerList.getHeadPositionByUID(player.uid);
    // Without a seat position the strike is left out, but the checks below still run.
    if (seat) await this.strike(player.uid, seat);
    // The settlement tells the result of the last explosion.
    if (gameData.state === GameState.Over) return;
    // The partner's elimination passes this check too, so the viewer's own state decides next: a
    // viewer who still plays gets no panel.
    const isOwnSide = player.uid === gameData.viewer || player === gameData.getMyTeamPlayer();
    if (isOwnSide && gameData.getMySelfGamer()?.state === PlayerState.GameOut)
      UIManger.instance?.showGameOut();
  }

  private async fill(player: LocalPlayer): Promise<void> {
    if ((await this.user.of(lookUp(player))) === GONE) return;
    this.lblName.text = Util.truncateString(player.nickname, NAME_LENGTH);
    this.imgAvatar.setUrl(player.avatarUrl);
    this.headSprite.setUrl(player.avatarUrl);
    showGender(this.imgGender, player.gender);
  }

  private async strike(uid: number, seat: Point): Promise<void> {
    // Sent before the flight, so that the turn's marker has left the seat when the attack lands.
    ZozEmitter.emit("HideCatHead", uid);
    audioUtils.playSound("outEffect");
    this.outAttackNode.active = true;
    // The seat's position is converted to this node's coordinates before the tween uses it.
    await tween(this.outAttackNode).to(0.2, this.node.toLocal(seat)).promise();
    this.headRoot.active = false;
    if (await playOnce(this.outAttackSpine, "Anim_Out")) ZozEmitter.emit("ShowOutState", uid);
    await this.wait(paced(0.3));
  }
}
