/*
 * Draws one leaf and handles its two taps, claiming the reward and asking the answerer to be a
 * friend. setData is the entry point and may be called again with another leaf or with none; it
 * resets what depends on the leaf, then leaves the answerer's part to showTarget, which draws from
 * the user cache. The claim marks the leaf itself as claimed, so the row needs no new data from
 * the server afterwards.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import { statePictures } from "client/activities/Activity/Scripts/Task/stateButton";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { LOVE_ACTION } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Drawing } from "client/Scripts/Utils/drawing";
import { strClamp } from "client/Scripts/Utils/util/text";
import { showWon } from "./showWon";
import type { BlessMatch } from "./records";

/** One leaf: the player's word on the left, the answer and its sender on the right. */
@component("ActLoveActionBlessRecordItem")
export class ActLoveActionBlessRecordItem extends Component {
  selfWordLabel!: Label;
  targetWordLabel!: Label;
  targetBgNode!: Node;
  targetAvatar!: AvatarComp;
  targetNameLabel!: Label;
  /** The picture of the claim button. */
  taskStateSprite!: Sprite;
  btnAddFriend!: Node;
  placeholderNode!: Node;
  matchSuccessNode!: Node;

  /**
   * Set only when there is a leaf. The tap handlers read it unchecked, which holds because a row
   * without a leaf hides both the claim button and the friend button.
   */
  private match!: BlessMatch;
  private readonly target = new Drawing(this);

  /**
   * Covers three cases: no leaf passed (undefined), a leaf waiting for an answer (target_uid 0 or
   * absent), and an answered leaf.
   */
  setData(match?: BlessMatch): void {
    const other = match?.target_uid;
    if (match) this.match = match;
    this.matchSuccessNode.active = !!match?.self_word;
    this.placeholderNode.active = !other;
    // Stays hidden until showTarget has a user who is not yet a friend; otherwise a row drawn
    // again could keep the button of its former leaf.
    this.btnAddFriend.active = false;
    this.targetAvatar.node.active = this.targetNameLabel.node.active = !!other;
    // An answered leaf gets a lower background and a lower word, which makes room for the avatar
    // and the name above them.
    this.targetBgNode.height = other ? 118 : 176;
    this.targetWordLabel.node.y = other ? -16 : 4;
    // The full-width comma becomes a line break, so a blessing of two halves stands on two lines.
    this.selfWordLabel.text = match?.self_word.replaceAll("，", "\n") ?? "待传递草叶";
    // An empty word counts as no answer too, hence `||` and not `??`.
    this.targetWordLabel.text = match?.target_word || "待匹配";
    this.showState(match?.state ?? TaskState.UNFINISHED);
    // The cache may not know the user yet, so showTarget accepts undefined. Without an answerer
    // the drawing is ended, lest an earlier user be drawn into this row.
    if (other) this.target.show(() => this.showTarget(UserCache.getUserInfo(other)));
    else this.target.end();
  }

  @noRepeat()
  async onRecieveReward(): Promise<void> {
    // Held in a local, because setData may change the field during the wait and the leaf to mark
    // is the one that was claimed.
    const { match } = this;
    if (match.state === TaskState.CLAIMED) return uiManager.toast("您已领取奖励");
    const answer = await granted(ApiAct.receiveActTaskReward(LOVE_ACTION, match.task_id));
    // Without an answer the state stays as it was, and the player can tap again.
    if (!answer) return;
    showWon(answer);
    match.state = TaskState.CLAIMED;
    // The sheet may have been closed during the wait. The leaf is marked in any case, but only a
    // living row is redrawn.
    if (this.valid) this.showState(match.state);
  }

  @noRepeat()
  async onAddFriend(): Promise<void> {
    await askFriendship(this.match.target_uid!, { scene: "七夕爱的行动", sentText: "好友申请已发送" });
  }

  /**
   * The pictures are looked up at state - 1, so state 2 takes the one at index 1. An unfinished
   * leaf hides its button.
   */
  private showState(state: TaskState): void {
    this.taskStateSprite.node.active = state !== TaskState.UNFINISHED;
    // Only the picture changes: a tap on a claimed leaf still gets its toast.
    AssetUtil.setSpriteFrameByUrl(this.taskStateSprite, statePictures()[state - 1]!);
  }

  private showTarget(user: UserInfo | undefined): void {
    this.targetAvatar.init(user);
    VipNickName.of(this.targetNameLabel).setNickName(strClamp(user?.nickname, 5), user?.vip_level);
    this.btnAddFriend.active = !!user && !user.is_my_friend;
  }
}
