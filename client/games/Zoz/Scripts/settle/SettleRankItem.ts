/*
 * Fills one row of the final ranking and keeps its marks current while the panel is open. The row
 * takes one side, picks background and medal from it, and hands each player to a line of its own.
 * A line draws the coins at once, adds name, avatar and gender when the user record is there, and
 * redraws its marks on events, reading them from the player object it was given.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { TeamPowerBuff } from "client/Scripts/Component/TeamPowerBuff";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { UserCache } from "client/Scripts/Store/UserCache";
import { observe } from "client/Scripts/Utils/observe";
import { Util } from "client/Scripts/Utils/Util";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, lookUp } from "../App";
import type { LocalPlayer } from "../data/LocalPlayer";
import { NAME_LENGTH, showGender } from "../head/PlayerNameCtrl";
import { PlayerState } from "../net/wire";
import { setSpriteLocalUrl } from "../ZozUtils";

/**
 * Text colours for a result of zero or more and for a loss.
 */
const [GAIN_COLOR, LOSS_COLOR] = [0xed4f0c, 0x6d3719];
/** The places that get a medal. */
const MEDALS = [1, 2];

/** One place of the ranking, with its player or its two partners. */
@component("SettleRankItem")
export class SettleRankItem extends Component {
  contentNode!: Node;
  bgSprite!: Sprite;
  imgRank!: Sprite;
  lblRank!: Label;
  players: SettePlayerItemTeam[] = [];

  /**
   * The side needs at least one player and at most as many as the row has lines. Partners share a
   * rank, so the first one's stands for both.
   */
  setData(side: LocalPlayer[]): void {
    const { rank } = side[0]!;
    const isOwn = side.some(({ uid }) => uid === app.staticData.uid);
    setSpriteLocalUrl(this.bgSprite, `ui/settle_popup/teamItem_${isOwn ? 1 : 0}`);
    // Ranks 1 and 2 load a medal image; rank 3 is written as the text "3".
    if (MEDALS.includes(rank)) setSpriteLocalUrl(this.imgRank, `ui/settle_popup/img_rank${rank}`);
    else this.lblRank.text = String(rank);
    for (const [index, player] of side.entries()) this.players[index]!.setData(player);
  }
}

/** One player's line of a row, in a single game too. */
@component("SettePlayerItemTeam")
export class SettePlayerItemTeam extends Component {
  avatarComp!: AvatarComp;
  imgGender!: Sprite;
  lblName!: Label;
  /** Says that the player has left. */
  imgState!: Sprite;
  lblCoin!: Label;
  teamPowerBuff!: TeamPowerBuff;
  btnAddFriend!: Node;
  oneMoreGameTips!: Node;

  private player!: LocalPlayer;

  setData(player: LocalPlayer): void {
    // The player is stored before the marks are drawn, because they read it from the field.
    const { uid, coin } = (this.player = player);
    this.listen(ZozEmitter, "OneMoreGame", this.showMarks);
    this.listen(ZozEmitter, "UpdatePlayerState", this.showMarks);
    this.showMarks();
    // A gain of 50 reads "+50" and a loss "-50". Zero reads "0" without a sign, yet takes the gain
    // colour.
    this.lblCoin.text = coin > 0 ? `+${coin}` : String(coin);
    this.lblCoin.node.color = coin >= 0 ? GAIN_COLOR : LOSS_COLOR;
    this.teamPowerBuff.setPower(player.power_torch_level, coin > 0);
    // Nobody can befriend himself; for others the button waits for the friend check to answer.
    if (uid === app.staticData.uid) this.btnAddFriend.active = false;
    else app.platform.isFriendWithUid(uid, (isFriend) => (this.btnAddFriend.active = !isFriend));
    // The record may come later, and change while the results are read.
    observe(this, () => UserCache.getUserInfo(uid) && this.showUser(player));
  }

  private async showUser(player: LocalPlayer): Promise<void> {
    const user = await lookUp(player);
    // The row may have been destroyed during the lookup, for instance when the list is filled
    // again, and its nodes must not be touched then.
    if (!this.valid) return;
    VipNickName.of(this.lblName).setNickName(
      Util.truncateString(player.nickname, NAME_LENGTH),
      user.vip_level,
    );
    this.avatarComp.init(user);
    showGender(this.imgGender, player.gender);
  }

  onClickAvatar(): void {
    app.platform.ShowUserDialog(this.player.uid);
  }

  onClickAddFriend(): Promise<void> {
    // The button disappears only once the request is reported as sent, so a failed one can be
    // repeated.
    return app.platform.clickAddFriend(this.player.uid, (isSent) => (this.btnAddFriend.active = !isSent));
  }

  private showMarks(): void {
    // Read anew at each event, since pushes change the same player object in place.
    const { state, forceQuit, oneMoreGame } = this.player;
    const hasGone = state === PlayerState.Offline;
    // A wish for another game no longer counts once the player has gone.
    this.oneMoreGameTips.active = oneMoreGame && !hasGone;
    this.imgState.node.active = hasGone || forceQuit;
    // Having left outranks having quit early: a player with both marks gets the "leave" image.
    if (this.imgState.node.active)
      setSpriteLocalUrl(this.imgState, `ui/settle_popup/${hasGone ? "leave" : "escape"}`);
  }
}
