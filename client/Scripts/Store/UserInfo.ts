/** A player's record as the server gives it. Features add the fields that they read. */
export interface UserInfo {
  uid: number;
  /** The display id; players search each other by it. */
  short_uid: number;
  nickname: string;
  avatar: string;
  /** The avatar frame worn, 0 for none. */
  avatar_box: number;
  /** 1 is male, 2 female. */
  gender: number;
  age: number;
  openid: string;
  level: number;
  xp: number;
  next_level_xp: number;
  coin: number;
  diamond: number;
  team_coin: number;
  /** Won this week. */
  coin_week?: number;
  win_week?: number;
  charm: number;
  vip_level: number;
  /** Diamonds spent within the last 30 days. */
  period_diam: number;
  group_mmr: { mmr: number; level: number; star_num: number };
  /** 0 without a clan. */
  clan_id: number;
  ring_id: number;
  /** The partner's, 0 without one. */
  cp_uid: number;
  /** Has not finished the first game yet. */
  is_tyro: boolean;
  privacy_info: { is_adult?: boolean; is_verified?: boolean; bind_phone?: string; verify_name?: string };
}
