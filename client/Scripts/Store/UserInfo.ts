/** A player's record as the server gives it. Features add the fields that they read. */
export interface UserInfo {
  uid: number;
  /** The four digits that a VIP has chosen as id; 0 for everybody else. */
  short_uid: number;
  nickname: string;
  avatar: string;
  /** The avatar frame worn, 0 for none. */
  avatar_box: number;
  /** A `Gender`, or 0 when the player has not said. */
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
  /** The cards that the player holds. */
  monthly_card?: { normal: boolean; supreme: boolean };
  /** Diamonds spent within the last 30 days. */
  period_diam: number;
  group_mmr: { mmr: number; level: number; star_num: number };
  /** 0 without a clan. */
  clan_id: number;
  ring_id: number;
  /** The partner's uid; 0 without a partner. */
  cp_uid: number;
  /** This player is a friend of the signed-in one. */
  is_my_friend?: boolean;
  /** A video, shown instead of `avatar`. */
  dynamic_avatar?: string;
  /** The avatar in full size. */
  src_avatar?: string;
  /** The bio. */
  sign?: string;
  area?: { province: string; city: string };
  /** Has used up the free change of the profile. */
  update_profile?: boolean;
  be_like_num?: number;
  /** The signed-in player has liked this one today. */
  has_liked?: boolean;
  /** The titles worn. */
  title_info?: number[];
  /** The level in the battle pass. */
  bp_level?: number;
  /** The clan; `icon` is its emblem, as "3-7". */
  team_info?: { tid: number; name: string; icon: string; level: number; role: number } | null;
  /** Has not finished the first game yet. */
  is_tyro: boolean;
  privacy_info: { is_adult?: boolean; is_verified?: boolean; bind_phone?: string; verify_name?: string };
}
