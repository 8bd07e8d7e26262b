import { getLevelUpNeedXp } from "client/Scripts/Store/account/levels";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { BOTS, botTraits, isBot } from "./bots";
import { Refusal } from "./feature";

export type Player = UserInfo;

const FIRST_NEWCOMER = 30_000_001;
/** The socket carries uids in 32 bits. */
const LAST_UID = 2 ** 31 - 1;

/** A newcomer starts with nothing and gets the tutorial. Every other uid has played for a while. */
export function isNewcomer(uid: number): boolean {
  return uid >= FIRST_NEWCOMER && !isBot(uid);
}

const beginner: Partial<UserInfo> = {
  is_tyro: true,
  level: 1,
  xp: 0,
  coin: 1000,
  diamond: 0,
  team_coin: 0,
  charm: 0,
};

const FACES = [
  "fox",
  "panda",
  "rabbit-face",
  "cat-face",
  "bear",
  "koala",
  "tiger-face",
  "penguin",
  "frog",
  "lion",
];
const NAMES = ["小橘子", "阿布", "糖果", "月亮船", "大白", "柠檬茶", "豆豆", "夏天的风", "小鱼干", "北极星"];

/** Any uid has a record, made when first asked for. */
export class Players {
  private readonly records = new Map<number, UserInfo>();
  private readonly codes = new Map<string, number>();
  private change?: (player: UserInfo) => Partial<UserInfo>;

  constructor(private readonly added: (uid: number, viewer: number) => Partial<UserInfo>) {
    for (const uid of BOTS) this.get(uid);
  }

  /** The bots, and every player whose record has been created so far. */
  all(): UserInfo[] {
    return [...this.records.values()];
  }

  get(uid: number): UserInfo {
    if (uid > LAST_UID) throw new Refusal(500, "用户不存在");
    let player = this.records.get(uid);
    if (!player) {
      player = newPlayer(uid);
      this.records.set(uid, Object.assign(player, this.change?.(player)));
    }
    return player;
  }

  /** The record as `viewer` gets it, with what features add. Balances and private details are hidden from others. */
  seen(uid: number, viewer = 0): UserInfo {
    const hidden = { coin: 0, diamond: 0, team_coin: 0, privacy_info: {} };
    // It takes off what has run out, so it comes first.
    const added = this.added(uid, viewer);
    return { ...this.get(uid), ...added, ...(viewer === uid ? {} : hidden) };
  }

  /** The uid for a host's login code; the same code always gives the same player. */
  byLoginCode(code: string): number {
    let uid = this.codes.get(code);
    if (!uid) this.codes.set(code, (uid = 20_000_001 + this.codes.size));
    return uid;
  }

  /** Changes fields of a player's record. */
  set(uid: number, changes: Partial<UserInfo>): UserInfo {
    return Object.assign(this.get(uid), changes);
  }

  /** Applies a change to every record, also to those that are created later. */
  changeAll(change: (player: UserInfo) => Partial<UserInfo>): void {
    this.change = change;
    for (const player of this.all()) Object.assign(player, change(player));
  }
}

function newPlayer(uid: number): UserInfo {
  const player = { ...regular(uid), ...botTraits(uid) };
  if (isNewcomer(uid)) Object.assign(player, beginner, { group_mmr: { mmr: 0, level: 1, star_num: 0 } });
  return { ...player, next_level_xp: getLevelUpNeedXp(player.level) };
}

function regular(uid: number): Omit<UserInfo, "next_level_xp"> {
  // The first newcomer would otherwise be the first player's double, who invites him.
  const look = uid + Math.floor(uid / 20_000_000);
  return {
    uid,
    short_uid: 0,
    nickname: `${NAMES[look % NAMES.length]}${uid % 100}`,
    avatar: `/files/avatar/${FACES[look % FACES.length]}.png`,
    gender: 1 + (uid % 2),
    age: 22,
    level: 8,
    xp: 6,
    coin: 20_000,
    diamond: 600,
    team_coin: 800,
    charm: 5200,
    vip_level: 0,
    period_diam: 0,
    clan_id: 0,
    ring_id: 0,
    cp_uid: 0,
    avatar_box: 0,
    group_mmr: { mmr: 1, level: 1, star_num: 0 },
    openid: `preview-${uid}`,
    is_tyro: false,
    privacy_info: { is_adult: true, is_verified: true, bind_phone: "", verify_name: "" },
  };
}
