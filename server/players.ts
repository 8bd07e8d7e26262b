/** A player's record as the client gets it. */
export interface Player {
  uid: number;
  short_uid: number;
  nickname: string;
  avatar: string;
  /** 1 is male, 2 female. */
  gender: number;
  age: number;
  level: number;
  xp: number;
  next_level_xp: number;
  coin: number;
  diamond: number;
  team_coin: number;
  charm: number;
  vip_level: number;
  period_diam: number;
  clan_id: number;
  ring_id: number;
  cp_uid: number;
  avatar_box: number;
  /** `mmr` is the tier, 0 to 6. */
  group_mmr: { mmr: number; level: number; star_num: number };
  openid: string;
  is_tyro: boolean;
  privacy_info: { is_adult: boolean; is_verified: boolean; bind_phone: string; verify_name: string };
}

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

/** Whoever signs in under a new uid is a new player. */
export class Players {
  private readonly records = new Map<number, Player>();
  private readonly codes = new Map<string, number>();

  get(uid: number): Player {
    let player = this.records.get(uid);
    if (!player) this.records.set(uid, (player = newPlayer(uid)));
    return player;
  }

  /** The record as other players get it: what is undefined does not travel. */
  seen(uid: number): Partial<Player> {
    const purse = { coin: undefined, diamond: undefined, team_coin: undefined, period_diam: undefined };
    return { ...this.get(uid), ...purse, privacy_info: undefined };
  }

  /** The same host account is the same player again. */
  byLoginCode(code: string): number {
    let uid = this.codes.get(code);
    if (!uid) this.codes.set(code, (uid = 20_000_001 + this.codes.size));
    return uid;
  }

  /** What a test or a feature wants to be different about a player. */
  set(uid: number, changes: Partial<Player>): Player {
    return Object.assign(this.get(uid), changes);
  }
}

function newPlayer(uid: number): Player {
  return {
    uid,
    short_uid: uid % 1_000_000,
    nickname: `${NAMES[uid % NAMES.length]}${uid % 100}`,
    avatar: `/files/avatar/${FACES[uid % FACES.length]}.png`,
    gender: 1 + (uid % 2),
    age: 22,
    level: 8,
    xp: 6,
    next_level_xp: 17,
    coin: 20_000,
    diamond: 600,
    team_coin: 0,
    charm: 0,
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
