/*
 * Shows the final ranking, with a button to ask other players for friendship. `init` sets up the
 * refresh, brings the rows in one after another and starts the background clips. `refresh` deals
 * the ranking out to the rows by index, and each row looks up name, avatar and seat through the
 * game manager. Animation and content are separate, so a row can be refilled while it slides in.
 */
import {
  component,
  Component,
  stage,
  tween,
  type ClipPlayer,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
} from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { UIView } from "client/Scripts/UI2/UIView2";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { BCGameMgr } from "../Global/BCGameMgr";
import { playSound, setSeatNodeColor } from "../Global/BCResMgr";

/** One place of the ranking. */
@component("VEzevRankRow")
export class VEzevRankRow extends Component {
  labNickname!: Label;
  labCoin!: Label;
  avatar!: AvatarComp;
  avatarEdge!: Node;
  /** Around the signed-in player's own row; by seat. */
  frame!: Sprite;
  frameList: SpriteFrame[] = [];
  btnAdd!: Node;
  private uid = 0;

  show({ uid, curCoin, isForceQuit }: tmproom.BCGamer): void {
    const game = BCGameMgr.ins;
    const seat = game.getSeatNumOfUid(uid);
    // Kept for `onTouchAdd`, which has to ask the player this row shows now.
    this.uid = uid;
    this.labNickname.text = game.getNickName(uid);
    this.labCoin.text = String(curCoin);
    this.avatar.init(game.getAvatar(uid));
    setSeatNodeColor(this.avatarEdge, seat);
    // Seats count from 1, so seat 1 takes the first frame. Other players' rows have theirs
    // cleared, as a row can be refilled with someone else.
    this.frame.frame = game.isSelf(uid) ? this.frameList[seat - 1]! : null;
    // Hidden for players who quit by force, for oneself and for friends. Where no user record is
    // cached the button shows.
    this.btnAdd.active = !isForceQuit && !Account.isSelf(uid) && !UserCache.getUserInfo(uid)?.is_my_friend;
  }

  @noRepeat()
  async onTouchAdd(): Promise<void> {
    await askFriendship(this.uid);
  }
}

/** The players by their coins. The room stays on the finished game until it is closed. */
@component("VEzevGameOverPopup")
export class VEzevGameOverPopup extends UIView {
  animRoot!: ClipPlayer;
  rows: VEzevRankRow[] = [];

  override init(): void {
    observe(this, this.refresh);
    // Who is a friend may have changed during the game.
    UserCache.recordsOf(BCGameMgr.ins.getPlayGamers());
    playSound("gameover");
    for (const [index, { node }] of this.rows.entries()) {
      // Puts the row transparent beyond the right edge before its tweens start; x 0 is its resting
      // place.
      Object.assign(node, { x: stage.size.width + node.width, opacity: 0 });
      tween(node)
        .delay(0.033 * index)
        .to(0.333, { x: 0 }, { easing: "quintOut" })
        .start();
      // The fade is a tween of its own because it is shorter than the slide. Both share the delay,
      // which for the fourth row is 0.099 seconds.
      tween(node)
        .delay(0.033 * index)
        .to(0.083, { opacity: 255 })
        .start();
    }
    // The second clip follows only if the first reports that it has ended.
    this.animRoot.play("Game_Over_01").then((hasEnded) => hasEnded && this.animRoot.play("Game_Over_02"));
  }

  private refresh(): void {
    const ranking = BCGameMgr.ins.getRanking();
    for (const [index, row] of this.rows.entries()) {
      // With three gamers and four rows, the fourth finds nothing and is hidden.
      const gamer = ranking[index];
      row.node.active = !!gamer;
      if (gamer) row.show(gamer);
    }
  }
}
