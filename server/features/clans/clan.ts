import { TeamRoleType, type TeamApplyType } from "client/Scripts/Service/Constant";

export interface Member {
  uid: number;
  role: TeamRoleType;
  /** Since joining. */
  power: number;
  weekPower: number;
}

/** What the captain chooses. `icon` holds the numbers of ground and crest, as "3-7". */
export interface Charter {
  name: string;
  icon: string;
  applyType: TeamApplyType;
}

const TOP_LEVEL = 20;
/** Of a member's weekly power, one clan coin for so much. */
const POWER_PER_COIN = 5;

/** The experience from this level to the next. */
export const xpToLeave = (level: number) => 2000 * level;
export const seatsAt = (level: number) => 18 + 2 * level;

export class Clan {
  readonly members = new Map<number, Member>();
  readonly applicants = new Set<number>();
  notice = "";
  contact = "";
  level = 1;
  xp = 0;
  lastWeekPower = 0;
  /** The calendar day from which the clan may be handed over again. */
  handOverDay = 0;

  constructor(
    readonly tid: number,
    public charter: Charter,
  ) {}

  get captain(): number {
    return this.ranked[0]!.uid;
  }

  /** By role, then by this week's power. */
  get ranked(): Member[] {
    return [...this.members.values()].toSorted((a, b) => a.role - b.role || b.weekPower - a.weekPower);
  }

  get weekPower(): number {
    return [...this.members.values()].reduce((sum, { weekPower }) => sum + weekPower, 0);
  }

  get isFull(): boolean {
    return this.members.size >= seatsAt(this.level);
  }

  /** The clan coins that this member gets if the week ends now. */
  rewardOf(uid: number): number {
    return Math.floor((this.members.get(uid)?.weekPower ?? 0) / POWER_PER_COIN);
  }

  seat(uid: number, role = TeamRoleType.Normal): Member {
    const member = { uid, role, power: 0, weekPower: 0 };
    this.members.set(uid, member);
    return member;
  }

  /** Power is also the clan's experience. */
  addPower(uid: number, power: number): void {
    const member = this.members.get(uid)!;
    member.power += power;
    member.weekPower += power;
    this.xp += power;
    while (this.level < TOP_LEVEL && this.xp >= xpToLeave(this.level)) this.xp -= xpToLeave(this.level++);
  }
}
