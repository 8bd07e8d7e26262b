/*
 * Shows which contests are open and runs a marquee of their recent winners. `contests` fetches the
 * answer and passes it to `show`, which draws the rows and starts the marquee; `updatePeak` then
 * keeps itself going by calling itself at the end of each run. The rows and the tap handler look
 * their contest up in the same stored answer, so a row and its tap agree.
 */
import {
  component,
  Component,
  markup,
  stopTweens,
  tween,
  type Label,
  type Node,
  type RichText,
  type TouchEvent,
} from "engine";
import { Api } from "client/Scripts/Service/Api";
import type { MatchType } from "client/Scripts/Service/Constant";
import { matchTypeName } from "client/Scripts/Service/ConstantName";
import { CONTEST_CHANGES, contestWindows } from "client/Scripts/Service/contestRules";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import type { ChallengeInfo, ChallengePeakInfo } from "client/Scripts/Service/routes/challenge";
import { nextStrike, ServerDate, serverNow } from "client/Scripts/Service/serverTime";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Drawing } from "client/Scripts/Utils/drawing";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";

type Contests = AnswerOf<"/challenge_api/get_challenge_info">;

/** In design units, and units a second. */
const MARQUEE = { startX: 335, extra: 700, speed: 200 };

/** The contests that are open now, and who has lately cleared one. */
@component("ChallengeListAlert")
export class ChallengeListAlert extends UIView {
  items: ChallengeItem[] = [];
  closeNode!: Node;
  peakBottom!: Node;
  peakRichText!: RichText;

  private readonly contests = new Need(this, () => Api.getChallengeInfo(), this.show, {
    tells: true,
    // The set of open contests changes at fixed times, so an answer is good until the next of
    // them.
    changesAt: () => nextStrike(CONTEST_CHANGES),
  });
  private readonly winners = new Drawing(this);

  /**
   * Both lists may be missing from the answer and then count as empty. `infoOf` reads the stored
   * answer and not this argument, so the answer must be stored before this is called.
   */
  private show({ challenge_infos = [], peak_user_infos = [] }: Contests): void {
    this.closeNode.active = !challenge_infos.length;
    for (const item of this.items) item.render(this.infoOf(item.matchType));
    // With no contest open the winners are withheld as well, which also stops a running marquee.
    this.updatePeak(challenge_infos.length ? peak_user_infos : []);
  }

  onOpenChallengePage(_touch: TouchEvent, kind: string): void {
    // The button hands over its kind as a string, but `infoOf` compares with `===`, so it has to
    // become a number first.
    const matchType = Number(kind);
    if (this.infoOf(matchType)) uiManager.open(UI.ChallengeAlert, { matchType });
    else uiManager.toast("当前赛事信息不存在");
  }

  private infoOf(kind: MatchType): ChallengeInfo | undefined {
    return this.contests.answer?.challenge_infos?.find(({ match_type }) => match_type === kind);
  }

  /** Runs the first winner's text across the marquee, then repeats with that winner last. */
  private updatePeak([peak, ...others]: ChallengePeakInfo[]): void {
    const { node } = this.peakRichText;
    // A new answer can arrive in the middle of a run. Without this the old run would go on and
    // start its own repeats beside the new ones.
    stopTweens(node);
    this.peakBottom.active = !!peak;
    if (!peak) return this.winners.end();
    const [kind, coins] = [matchTypeName[peak.match_type as MatchType] ?? "", peak.coin_array[0] ?? 0];
    this.winners.show(() => {
      const names = Util.filterString(
        peak.uid_array.map((uid) => UserCache.getUserInfo(uid)?.nickname ?? "神秘玩家").join("、"),
      );
      this.peakRichText.text = markup`恭喜<color=#FFE50F>${names}</color>在${kind}中通关，赢得<color=#FFE50F>${coins}</color>金币！`;
    });
    // The way grows with the text, so the speed stays the same: a text 400 wide goes 400 + 700 =
    // 1100 units in 5.5 seconds, from 335 to -765. At the end [A, B, C] becomes [B, C, A]; a
    // single winner just repeats.
    const distance = node.width + MARQUEE.extra;
    tween(node)
      .set({ x: MARQUEE.startX })
      .to(distance / MARQUEE.speed, { x: MARQUEE.startX - distance })
      .call(() => this.updatePeak([...others, peak]))
      .start();
  }
}

/** A row of the contest list. The clan contest shows its hours, the others their coins. */
@component("ChallengeItem")
export class ChallengeItem extends Component {
  matchType!: MatchType;
  /**
   * The labels and the tip may be null because the rows differ in what they show; `render` skips
   * those a row lacks.
   */
  totalRewardLabel: Label | null = null;
  topRewardLabel: Label | null = null;
  freeTip: Node | null = null;
  labTime: Label | null = null;

  render(info: ChallengeInfo | undefined): void {
    this.node.active = !!info;
    if (!info) return;
    if (this.totalRewardLabel) this.totalRewardLabel.text = String(info.total_reward);
    if (this.topRewardLabel) this.topRewardLabel.text = String(info.top_reward);
    if (this.freeTip) this.freeTip.active = info.sign_up_coin <= 0 && isFreeTime();
    if (this.labTime) this.labTime.text = info.desc ?? "";
  }
}

/** True during the contests' hours, including the second at which they close. */
function isFreeTime(): boolean {
  // One second after closing, the look back still falls into the hours: if they ended at 22:00:00,
  // then at 22:00:00.4 the second probe asks about 21:59:59.4 and finds them open.
  return [0, 1000].some((ago) => contestWindows(new ServerDate(serverNow() - ago)).isContestTime);
}
