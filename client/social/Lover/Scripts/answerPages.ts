/*
 * Holds the pages on which a player accepts or refuses a proposal or a request to part. The
 * abstract page takes the request from its route, counts down to its end and searches the newest
 * mails for an answer given elsewhere, at which it closes. Both buttons lead to `answer`, which
 * asks `isSure` before accepting, then calls `send` and closes on success. The subclasses supply
 * the display and the request to the server, and the proposal adds a warning.
 */
import { component, type Label } from "engine";
import { compareStructural } from "mobx";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Api } from "client/Scripts/Service/Api";
import type { ApiError } from "client/Scripts/Service/ApiError";
import type { Result } from "client/Scripts/Service/http";
import { outcomeOf, type MailJump } from "client/Scripts/Service/mail";
import type { DivorceRecord, ProposalRecord } from "client/Scripts/Service/routes/lover";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { parseObject } from "client/Scripts/Utils/parseObject";
import { observe } from "client/Scripts/Utils/observe";
import { tellTime } from "client/Scripts/Utils/tellTime";
import { Util } from "client/Scripts/Utils/Util";
import type { LetterPaper } from "./LetterPaper";

/**
 * A request that is not among these mails is judged by the state it had when the page was opened.
 */
const NEWEST_MAILS = 50;

/** A request that came by mail. It counts as refused once its time is over. */
export abstract class AnswerPage<Asked extends ProposalRecord | DivorceRecord> extends UIView<Asked> {
  countdown!: Label;

  protected abstract show(asked: Asked): void;
  protected abstract send(asked: Asked, accept: boolean): Promise<readonly [ApiError | null, unknown]>;

  /** It can be answered on another device. */
  private readonly outcome = new Need(this, () => this.fetchOutcome(), this.showOutcome);

  /** The mail that brought it follows its state. */
  private async fetchOutcome(): Promise<Result<string>> {
    const [error, answer] = await Api.getMailList(0, NEWEST_MAILS);
    if (error) return [error, null];
    // The mail's state may have moved on since the page was opened, so it is levelled on both
    // sides. A mail with state 1 thus matches a request with state 0 if the other fields are
    // equal.
    const isAsked = (jump: MailJump | null) =>
      compareStructural({ ...jump, state: 0 }, { ...this.route.params, state: 0 });
    const now = (answer.mail_list ?? []).map(({ extra }) => parseObject<MailJump>(extra)).find(isAsked);
    return [null, outcomeOf(now ?? this.route.params)];
  }

  /**
   * An empty outcome leaves the page open for an answer.
   */
  private showOutcome(outcome: string): void {
    if (!outcome) return;
    uiManager.toast(outcome);
    this.close();
  }

  override init(asked: Asked): void {
    this.show(asked);
    tellTime(this.countdown, () => this.timeLeft);
  }

  onAccept(): void {
    this.answer(true);
  }

  onReject(): void {
    this.answer(false);
  }

  /** What accepting costs the player. */
  protected isSure(): Promise<boolean> {
    return Promise.resolve(true);
  }

  /**
   * The page stays open until the server has agreed, so its buttons are still within reach; two
   * quick taps must not send two answers.
   */
  @noRepeat()
  private async answer(accept: boolean): Promise<void> {
    if (accept && !(await this.isSure())) return;
    // A failed request ends here, with the page still open for another try.
    if (!(await granted(this.send(this.route.params, accept)))) return;
    uiManager.toast(accept ? "接受成功" : "拒绝成功");
    if (accept) Account.updateUserInfo();
    this.close();
  }

  /**
   * `expire_time` is in seconds, the server's clock in milliseconds. With an end at 1000 and a
   * clock of 940500, 1000 - 940 leaves 60 seconds, which are formatted as 60000 milliseconds. An
   * empty result from the formatter reads as zero time.
   */
  private get timeLeft(): string {
    const seconds = this.route.params.expire_time - Math.floor(serverNow() / 1000);
    return `${Util.formatTime2(seconds * 1000) || "00:00:00"}后自动拒绝`;
  }
}

@component("LoverProposeMarriage")
export class LoverProposeMarriage extends AnswerPage<ProposalRecord> {
  paper!: LetterPaper;

  protected show({ send_uid, msg, ring_id }: ProposalRecord): void {
    this.paper.show(send_uid, Account.getUid(), msg, ring_id);
  }

  /** A single nest gives way to the couple's. */
  protected override async isSure(): Promise<boolean> {
    const couple = await granted(Api.getMarriageInfo({ target_uid: Account.getUid() }));
    // Without the record nobody knows whether a warning is due, so the proposal is not accepted.
    if (!couple) return false;
    const { cur_ring, uid, mate_uid } = couple.marry_info;
    // No main ring means no nest to lose, and two different ids mean a nest that is not single;
    // neither needs the warning.
    if (!cur_ring || uid !== mate_uid) return true;
    const question = { title: "确定答应求婚吗？", desc: "你的单身小窝将关闭，所有已佩戴的戒指将消失" };
    return !!(await uiManager.confirm(question));
  }

  protected send({ propose_id }: ProposalRecord, accept: boolean) {
    return Api.dealMarriageProposal({ propose_id, accept });
  }
}

@component("LoverProposeDivorce")
export class LoverProposeDivorce extends AnswerPage<DivorceRecord> {
  avatar!: AvatarComp;
  request!: Label;

  protected show({ send_uid: uid }: DivorceRecord): void {
    // The sender's name and picture may arrive in the cache after the page has opened.
    observe(this, () => {
      this.avatar.init({ uid, avatar: UserCache.getUserInfo(uid)?.avatar ?? "" });
      this.request.text = `${UserCache.nameOf(uid)} 向你\n申请解除你们之间的情侣关系`;
    });
  }

  protected send({ divorce_id }: DivorceRecord, accept: boolean) {
    return Api.dealDivorceProposal({ divorce_id, accept });
  }
}
