/*
 * Keeps each player's system mails with a count of the unread ones. A box is filled with starting
 * letters when it is created, and `sendMail` stamps later ones and puts them in front. Reading and
 * emptying both rely on that order.
 */
import { MarryProposalState } from "client/Scripts/Service/Enums";
import { MailExtraType, type MailJump } from "client/Scripts/Service/mail";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import type { World } from "server/world";

export interface Letter<Jump extends MailJump = MailJump> {
  title: string;
  content: string;
  pic?: string;
  /** Written out whenever the mail is listed, so the sender may keep this object and change it. */
  extra?: Jump;
}

export interface Mail extends Letter {
  id: number;
  seconds: number;
}

const HOUR = 3600;

const welcome: Letter = {
  title: "欢迎来到闪电狐",
  content: "和好友开一局，再找个战队安家吧！祝你把把都能拆掉炸弹。",
};

/** With their age in hours, the newest first. */
const earlier: [number, Letter][] = [
  [
    2,
    {
      title: "战队周奖励已发放",
      content: "上周你为战队贡献了620战力，获得124战队币。",
      pic: "/files/icon/trophy.png",
    },
  ],
  [
    9,
    {
      title: "VIP特权上新",
      content: "专属气泡、进场特效和靓号都准备好了，快来看看吧。",
      extra: { extra_type: MailExtraType.VIP_UPDATE },
    },
  ],
  [
    30,
    {
      title: "你的反馈已收到",
      content: "感谢你的建议！\n还有其他问题，可以随时联系客服。",
      extra: { extra_type: MailExtraType.CUSTOMER_MSG },
    },
  ],
  [
    75,
    {
      title: "文明游戏公约",
      content: "请友善发言，不要中途逃跑。遇到不文明的玩家，可以在对方的资料卡中举报。",
    },
  ],
  [240, welcome],
];

interface Mailbox {
  mails: Mail[];
  /**
   * The first `unread` mails of the list are the unread ones, so a new mail must go in front and
   * raise this together.
   */
  unread: number;
}

/** Everybody's system mails, the newest first. */
export class Mailboxes extends PerPlayer<Mailbox> {
  /**
   * One counter serves all boxes, so no two players' mails share an id. The starting letters are
   * numbered newest first, so a higher id does not mean a later mail.
   */
  private nextId = 1;

  protected create(uid: number) {
    const letters: [number, Letter][] = isNewcomer(uid) ? [[0, welcome]] : earlier;
    return { mails: letters.map(([hours, letter]) => this.stamp(letter, hours * HOUR)), unread: 1 };
  }

  /** What is unread stays, and so does a proposal that waits for its answer. */
  empty(uid: number): void {
    const box = this.of(uid);
    const { seconds } = this.world.calendar;
    const isWaiting = ({ state, expire_time = 0 }: MailJump) =>
      state === MarryProposalState.Waiting && expire_time > seconds;
    // With `unread` at 2, positions 0 and 1 stay. The filter keeps the order, so the count still
    // fits afterwards. A proposal without an expiry time counts as expired.
    box.mails = box.mails.filter(({ extra = {} }, at) => at < box.unread || isWaiting(extra));
  }

  stamp(letter: Letter, age = 0): Mail {
    return { ...letter, id: this.nextId++, seconds: this.world.calendar.seconds - age };
  }
}

export function sendMail<Jump extends MailJump>(world: World, uid: number, letter: Letter<Jump>): Mail {
  const boxes = world.part(Mailboxes);
  const [box, mail] = [boxes.of(uid), boxes.stamp(letter)];
  box.mails.unshift(mail);
  box.unread++;
  return mail;
}
