/*
 * Runs an activity in which tasks and accepted invitations bring random chips, a full set is
 * combined into a lottery chance, and chances are spent on prizes. The `count` of each chip is the
 * central state: it is changed here and also directly by ChipPost when friends exchange chips.
 * `chances` links `combine` to `doLottery`, and `record` gathers everything for the client.
 */
import type { ChipStanding } from "client/activities/ActCollectChip/Scripts/records";
import { ActivityType } from "client/Scripts/Service/ActRecords";
import { chipTexts } from "client/Scripts/Service/chips";
import { MailExtraType, type MailJump } from "client/Scripts/Service/mail";
import { connector } from "client/Scripts/Service/protobuf";
import { goods } from "server/economy";
import { Refusal } from "server/feature";
import {
  Draw,
  Entrant,
  Score,
  Tasks,
  type Activity,
  type Entry,
  type Task,
} from "server/features/activities/mechanics";
import { sendMail } from "server/features/mail/mailboxes";
import { News } from "server/features/news/news";

export const COLLECT_CHIP = 18;

/** Each gives a chip. `jump` is where it is done. */
const tasks: (Task & { jump?: string })[] = [
  { id: 1, desc: "每日登录", counts: { signedIn: 1 } },
  { id: 2, desc: "玩1局游戏", counts: { played: 1 }, jump: "Mode" },
  { id: 3, desc: "赢3局游戏", counts: { played: ({ won }) => won }, goal: 3, jump: "Mode" },
  { id: 4, desc: "分享活动", counts: { shared: 1 }, jump: "share" },
];

/**
 * The wheel and `record` must share these very objects, because a won prize is recognised by
 * identity.
 */
const prizes = [
  { reward: goods.avatarBox(3218, 30), weight: 1 },
  { reward: goods.coins(8888), weight: 4 },
  { reward: goods.title(10238, 30), weight: 2 },
  { reward: goods.propCard(1202, 5), weight: 4 },
  { reward: goods.diamonds(88), weight: 2 },
].map((prize) => ({ ...prize, limit: 1 }));

/** A chip that the player lacks is so much likelier than one that they have. */
const MISSING_WEIGHT = 4;
const CHIPS_AN_INVITEE = 2;

export class ChipCollector extends Entrant {
  /**
   * Built anew for each collector, since the counts in these objects are changed in place.
   */
  readonly chips = chipTexts.map(({ id, name }) => ({ id, name, img: `/files/chip/${id}.png`, count: 0 }));
  private readonly chances = new Score(this, { name: "本命招财猫" });
  private readonly wheel = new Draw(this, prizes);
  private readonly tasks = new Tasks(
    this,
    tasks.map((task) => ({ ...task, daily: true, onClaim: () => this.pushChip() })),
  );
  /** The mails about players who came by invitation, by id. */
  private readonly invitations = new Map<number, MailJump>();

  constructor(entry: Entry) {
    super(entry);
    this.on("invited", ({ invitee }) => {
      const extra = { extra_type: MailExtraType.ACT_INVITE_SUCCESS, act_id: COLLECT_CHIP };
      const content = `${this.world.players.get(invitee).nickname}接受了你的邀请，送你${CHIPS_AN_INVITEE}只招财猫。`;
      // The map keeps the same `extra` object that is handed to the mail; `claimInvitation` later
      // marks it as received.
      this.invitations.set(sendMail(this.world, this.uid, { title: "邀请成功", content, extra }).id, extra);
    });
  }

  /**
   * Unspent lottery chances count as dots too.
   */
  override get dots(): number {
    return super.dots + this.chances.value;
  }

  /**
   * Throws on an unknown id, so callers can use the result without a check.
   */
  chip(id: number) {
    const chip = this.chips.find((one) => one.id === id);
    if (!chip) throw new Refusal(400, "参数错误: chip_id");
    return chip;
  }

  combine(): void {
    if (this.chips.some(({ count }) => !count)) throw new Refusal(500, "集齐九只招财猫才能合体");
    // Each unspent chance needs a prize left for it: with two chances and two prizes left,
    // combining is refused. Both checks come before the chips are taken, so a refusal costs
    // nothing.
    if (this.chances.value >= this.wheel.left.length) throw new Refusal(500, "没有更多奖品可以抽取了");
    for (const chip of this.chips) chip.count--;
    this.chances.add(1, "九命合体");
  }

  /** Answers the ids of the chips. */
  claimInvitation(mailId: number): number[] {
    const mail = this.invitations.get(mailId);
    if (!mail || mail.received) throw new Refusal(500, mail ? "奖励已领取" : "任务不存在");
    // Marked before the chips are drawn, so a second claim is refused. The two draws are separate
    // and may bring the same chip twice.
    mail.received = true;
    return Array.from({ length: CHIPS_AN_INVITEE }, () => this.findChip());
  }

  override doLottery() {
    // The spending is passed as a callback, which leaves its moment to the wheel. The remaining
    // count is read after the draw.
    const { reward } = this.wheel.draw(() => this.chances.spend(1, "抽奖"));
    return { reward_info: reward, remain_lottery_count: this.chances.value };
  }

  record() {
    // Each task record is matched with `tasks` by position to find its `jump`, so `records()` has
    // to keep that order. `receive_count` is 1 for a won prize and 0 otherwise.
    const combine_cat_act: ChipStanding = {
      chip_array: this.chips,
      task_array: this.tasks.records().map((task, at) => ({
        ...task,
        state_desc: `${task.progress}/${task.condition}`,
        jump_url: tasks[at]!.jump ?? "",
      })),
      lottery_rewards: prizes.map((prize) => ({
        ...prize.reward,
        receive_count: Number(this.wheel.won.includes(prize)),
      })),
      lottery_count: this.chances.value,
    };
    return { combine_cat_act };
  }

  private findChip(): number {
    // With five of nine chips held, the weights add up to 5 × 1 + 4 × 4 = 21: each missing chip
    // has 4 chances in 21, each held one 1 in 21.
    const chip = this.world.chance.weighted(this.chips, ({ count }) => (count ? 1 : MISSING_WEIGHT));
    chip.count++;
    return chip.id;
  }

  private pushChip(): void {
    const chip_info = { id: this.findChip() };
    this.world.part(News).command(this.uid, connector.CmdType.CT_GainReward, { chip_info });
  }
}

export const activities: Activity[] = [
  {
    id: COLLECT_CHIP,
    name: "招财纳福",
    season: "may",
    type: ActivityType.COLLECT_CHIP,
    rules: "集齐九只招财猫即可九命合体，获得1次抽奖机会。点击招财猫，可以向好友索要或赠送。",
    join: (entry) => new ChipCollector(entry),
  },
];
