/*
 * Lists the friends who can be invited and starts a proposal to the one picked. Two requests work
 * independently: one fills the list, the other finds the activities now running and words the rule
 * and the empty notice with the least care value that follows from them. An invitation hands the
 * nest on to the ring choice through the nest context.
 */
import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { LoverStage } from "client/Scripts/Service/Interface";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import type { Candidate } from "client/Scripts/Service/routes/lover";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { withRecords } from "client/Scripts/Store/withRecords";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";
import { leastCare, USUAL_LEAST_CARE } from "./leastCare";
import { currentNest } from "./nest";

/**
 * The user fields are partial, so setData has to cope with a friend who has no avatar.
 */
type Friend = Candidate & Partial<UserInfo>;

/**
 * This call above the definition works because ruleFor is a hoisted function declaration; as a
 * const arrow function it would throw here.
 */
export const usualRule = ruleFor(USUAL_LEAST_CARE);

function ruleFor(least: number) {
  return { rule: `仅可邀请守护值大于${least}的用户`, nobody: `暂无守护值 >${least} 的好友` };
}

/** The friends whom the player may propose to. */
@component("LoverChoose")
export class LoverChoose extends Component {
  rule!: Label;
  list!: List;
  empty!: Node;
  emptyLabel!: Label;
  private readonly candidates = new Need(this, fetchCandidates, this.showCandidates, { spins: true });
  private readonly season = new Need(this, () => ApiAct.getActUserInfo(), this.showRule, {
    // The rule can change when an activity starts or ends. showRule still counts the end second as
    // running, so for an end at 1000 the change is set at 1001, when now <= 1000 no longer holds.
    changesAt: ({ act_array = [] }) =>
      firstOf(act_array.flatMap((one) => [one.start_time_sec, one.end_time_sec + 1])),
  });

  onRenderCandidate(row: Node, index: number): void {
    row.need(LoverCandidate).setData(this.candidates.answer![index]!);
  }

  onOpenLoverExplain(): void {
    uiManager.open(UI.LoverExplain, { isSingle: false });
  }

  private showRule({ act_array = [] }: AnswerOf<"/act_api/get_user_act_info">): void {
    // Server time is in milliseconds, the activity times are in seconds.
    const now = serverNow() / 1000;
    const running = act_array.filter((one) => one.start_time_sec <= now && now <= one.end_time_sec);
    const { rule, nobody } = ruleFor(leastCare(running.map(({ act_id }) => act_id)));
    this.rule.text = rule;
    this.emptyLabel.text = nobody;
  }

  private showCandidates({ length }: readonly Friend[]): void {
    this.list.numItems = length;
    this.empty.active = !length;
  }
}

async function fetchCandidates(): Promise<Answer<Friend[]>> {
  const [error, answer] = await Api.getCanMarryFriends();
  return error ? [error, null] : await withRecords([null, answer.friend_array]);
}

@component("LoverCandidate")
export class LoverCandidate extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  care!: Label;
  private friend!: Friend;

  setData(friend: Friend): void {
    this.friend = friend;
    this.avatar.init({ uid: friend.uid, avatar: friend.avatar ?? "" });
    this.nickname.text = Util.strClamp(friend.nickname, 10);
    this.care.text = `守护值: ${friend.care_value}`;
  }

  onInvite(): void {
    const { uid, cp_uid: partner } = this.friend;
    // A missing cp_uid, 0 or the friend's own uid does not stand in the way; the uid of someone
    // else does.
    if (partner && partner !== uid) return uiManager.toast("对方是情侣状态不能求婚");
    // The player goes in as uid and the friend as mateUid, which the letter later takes as writer
    // and reader.
    currentNest().nextStage({ uid: Account.getUid(), mateUid: uid, stage: LoverStage.ChooseRing });
  }
}
