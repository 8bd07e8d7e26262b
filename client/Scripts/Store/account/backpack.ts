/** Something to wear that the player owns, or owns fragments of. */
export interface Dress {
  dress_id: number;
  in_use?: boolean;
  /** Seconds since the epoch; -1 is permanent. */
  expire_time?: number;
  /** A copy of `expire_time`, for bubbles, effects and card skins. */
  expire?: number;
  fragment_num?: number;
}

export interface OwnedRing {
  ring_id: number;
  count: number;
}

/** What the player owns, as the server tells it. What is empty may be absent. */
export interface BackpackInfo {
  avatar_box_list?: Dress[];
  cur_avatar_box?: number;
  scenes_list?: Dress[];
  cur_scene?: number | string;
  title_list?: Dress[];
  /** Several titles can be worn. */
  cur_title?: number[];
  user_dress_info?: {
    bubble_array?: Dress[];
    party_anim_array?: Dress[];
    timer_anim_array?: Dress[];
    card_effect_array?: Dress[];
  };
  /** Counts by id, as `gift_cards` are. */
  prop_cards?: Record<string, number | string>;
  gift_cards?: Record<string, number | string>;
  ring_array?: OwnedRing[];
}

export interface OwnedCard {
  id: number;
  num: number;
}

/** The owned items by kind, each completed with `in_use` or `expire`. */
export function ownedIn(backpack: BackpackInfo) {
  const worn = (list: Dress[] = [], isWorn: (id: number) => boolean): Dress[] =>
    list.map((dress) => ({ ...dress, in_use: isWorn(dress.dress_id) }));
  const timed = (list: Dress[] = []): Dress[] =>
    list.map((dress) => ({ ...dress, expire: dress.expire_time }));
  const counted = (cards: Record<string, number | string> = {}): OwnedCard[] =>
    Object.entries(cards).map(([id, num]) => ({ id: Number(id), num: Number(num) }));

  const { user_dress_info: dresses = {}, cur_avatar_box, cur_scene, cur_title } = backpack;
  return {
    avatarBoxes: worn(backpack.avatar_box_list, (id) => id === cur_avatar_box),
    scenes: worn(backpack.scenes_list, (id) => id === Number(cur_scene)),
    titles: worn(backpack.title_list, (id) => !!cur_title?.includes(id)),
    chatBubbles: timed(dresses.bubble_array),
    enterEffects: timed(dresses.party_anim_array),
    countDownEffects: timed(dresses.timer_anim_array),
    gameCards: timed(dresses.card_effect_array),
    props: counted(backpack.prop_cards),
    giftCards: counted(backpack.gift_cards),
  };
}
