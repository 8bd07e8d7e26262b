/*
 * Passes leaves with a blessing between players and finds each one an answer. A new leaf is paired
 * at once with a waiting one from somebody the sender has not met today; failing that, it waits,
 * and a bot answers after a few seconds. Either way answer finishes the leaf and sends a mail, and
 * the reward is claimed elsewhere.
 */
import { A_DAY, type BlessMatch } from "client/activities/ActLoveAction/Scripts/records";
import { LOVE_ACTION } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { MailExtraType } from "client/Scripts/Service/mail";
import { BOTS } from "server/bots";
import { Refusal } from "server/feature";
import { sendMail } from "server/features/mail/mailboxes";
import { PerPlayer } from "server/perPlayer";

export const BLESS_WORDS = [
  "七夕快乐，甜度满分",
  "愿得一人心，白首不相离",
  "星河滚烫，你是人间理想",
  "所求皆如愿，所行皆坦途",
  "今夜月色真美，风也温柔",
  "好运加满，快乐翻倍",
  "山水一程，三生有幸",
];

const FIRST_TASK = 101;
const MATCH_COINS = 200;
/** A leaf that no person has answered by then is answered by a bot. */
const BOT_ANSWER_MS = 3000;

/** The leaves that everybody has passed today, and who answered them. */
export class Leaves extends PerPlayer<BlessMatch[]> {
  protected override readonly lasts = "today";
  /**
   * Leaves without an answer, with their senders. A Map keeps the order of insertion, so the
   * search in pass meets the longest waiting first.
   */
  private readonly waiting = new Map<BlessMatch, number>();

  protected create(): BlessMatch[] {
    return [];
  }

  pass(uid: number, word: string): void {
    const own = this.of(uid);
    if (!BLESS_WORDS.includes(word)) throw new Refusal(400, "参数错误: word");
    if (own.length >= A_DAY) throw new Refusal(500, "今日传递次数已用完");
    const leaf = {
      self_word: word,
      task_id: FIRST_TASK + own.length,
      coin: MATCH_COINS,
      state: TaskState.UNFINISHED,
    };
    own.push(leaf);
    // Two players are paired at most once a day, and nobody with themselves.
    const isNew = (other: number) => other !== uid && !this.hasMet(uid, other);
    const [theirs, other] = [...this.waiting].find(([, sender]) => isNew(sender)) ?? [];
    if (theirs && other) {
      // Both sides are answered, each with the other's word. The new leaf has not been put among
      // the waiting, so no timer is started for it.
      this.answer(uid, leaf, other, theirs.self_word);
      return this.answer(other, theirs, uid, word);
    }
    const { chance, timers } = this.world;
    this.waiting.set(leaf, uid);
    timers.after(BOT_ANSWER_MS, () => {
      // A person may have come first. In that case answer has removed the leaf, and the bot stays
      // out. The bots are filtered now and not when the leaf was passed, so those met in between
      // are left out.
      if (this.waiting.has(leaf))
        this.answer(uid, leaf, chance.pick(BOTS.filter(isNew)), chance.pick(BLESS_WORDS));
    });
  }

  hasMet(uid: number, other: number): boolean {
    // A leaf that still waits has no target_uid and matches nobody.
    return this.of(uid).some(({ target_uid }) => target_uid === other);
  }

  private answer(uid: number, leaf: BlessMatch, target_uid: number, target_word: string): void {
    this.waiting.delete(leaf);
    // Changes the leaf in place, so the sender's list shows the answer without being touched.
    Object.assign(leaf, { target_uid, target_word, state: TaskState.FINISHED });
    sendMail(this.world, uid, {
      title: "草叶传情匹配成功",
      content: `${this.world.players.get(target_uid).nickname}收到了你的祝福，快去领取奖励吧。`,
      extra: { extra_type: MailExtraType.ACT_LOVE_ACTION_MATCH_SUCCESS, act_id: LOVE_ACTION },
    });
  }
}
