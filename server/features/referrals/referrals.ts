import { MyInviteStatus } from "client/Scripts/Service/Constant";
import type { InviteeRow } from "client/Scripts/Service/inviteRecords";
import { Refusal } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { sendMail } from "server/features/mail/mailboxes";
import type { World } from "server/world";

declare module "server/progress" {
  interface Deeds {
    /** Somebody, new or not, started the game by a link that the player shared. */
    linkFollowed: { visitor: number };
  }
}

export interface Invitee {
  uid: number;
  inviter: number;
  /** When they came, by the calendar's running numbers. */
  day: number;
  week: number;
  games: number;
  remindedOn?: number;
}

/** Who brought whom to the game. Everybody is brought only once. */
export class Referrals {
  private readonly invitees = new Map<number, Invitee>();

  constructor(private readonly world: World) {}

  all(): Invitee[] {
    return [...this.invitees.values()];
  }

  /** The earliest first. */
  invitedBy(inviter: number, week?: number): Invitee[] {
    return this.all().filter((one) => one.inviter === inviter && (week === undefined || one.week === week));
  }

  bring(inviter: number, uid: number): void {
    if (this.invitees.has(uid)) return;
    const { today: day, week } = this.world.calendar;
    this.invitees.set(uid, { uid, inviter, day, week, games: 0 });
    this.world.report(inviter, "invited", { invitee: uid });
  }

  countGame(uid: number): void {
    const invitee = this.invitees.get(uid);
    if (invitee) invitee.games++;
  }

  /** Once a day, by mail. */
  remind(inviter: number, uid: number): void {
    const [invitee, { today }] = [this.invitees.get(uid), this.world.calendar];
    if (invitee?.inviter !== inviter) throw new Refusal(500, "对方不是你邀请的玩家");
    if (invitee.remindedOn === today) throw new Refusal(500, "今天已经提醒过了");
    invitee.remindedOn = today;
    const { nickname } = this.world.players.get(inviter);
    sendMail(this.world, uid, { title: "好友喊你来玩", content: `${nickname}在等你一起玩，快来开一局吧！` });
  }

  /** As the inviter's lists show them, each with what can be done next. */
  rows(inviter: number, week?: number): Required<InviteeRow>[] {
    const { friends } = this.world.part(Friends).of(inviter);
    return this.invitedBy(inviter, week).map(({ uid, games, remindedOn }) => {
      const waiting = remindedOn === this.world.calendar.today ? "HaveRemind" : "Remind";
      const playing = friends.has(uid) ? "SendGift" : "AddFriend";
      return { uid, game_count: games, status: MyInviteStatus[games ? playing : waiting] };
    });
  }
}
