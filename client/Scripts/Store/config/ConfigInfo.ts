import type { ActReward } from "client/Scripts/Service/ActReward";
import type { PropAccess } from "client/Scripts/Service/Constant";

/** Something to own. Features add the fields that they read to the kinds below. */
export interface Goods {
  id: number;
  name: string;
  name_zh?: string;
  pic: string;
  store_pic?: string;
  preview_pic?: string;
  access: PropAccess;
  /** How to get an item that is not sold; the first of these three that has a text is shown. */
  copywriting_zh?: string;
  copywriting?: string;
  access_desc?: string;
  /** A vector animation of it. */
  svga?: string;
  price: number;
  /** Fragments that make one. */
  fragment?: number;
  /** Sold where players pay. */
  payment_platform?: boolean;
  /** Shown where players watch ads instead. */
  ad_platform?: boolean;
}

export interface PropConfig extends Goods {
  desc?: string;
}

export interface GiftConfig extends Goods {
  order: number;
  tag?: string;
  /** Sold only in the weeks in which the gift shop has it. */
  shop_gift?: boolean;
  charm?: number;
  /** The amounts to choose from. */
  nums?: number[];
  /** Shown above the gift panel while it is selected. */
  desc_img?: string;
  /** The gift is announced to the whole server, with a message from the giver. */
  broadcast?: boolean | number;
  /** Each gift brings its receiver one of these, in place of diamonds back. */
  rand_reward?: { reward: ActReward; weight?: number }[];
  rand_grt_reward?: unknown;
  /** A video, if its type is 5. */
  app_cartoon?: string;
  app_cartoon_type?: number | string;
  /** A vector animation. */
  cartoon?: string;
  audio?: string;
}

export interface TitleConfig extends Goods {
  weight?: number;
}

export interface RingConfig extends Goods {
  desc_1?: string;
  desc_2?: string;
  charm?: number;
  care_value?: number;
  ring_box_color?: string;
  is_single_ring?: boolean;
  is_top?: boolean;
}

export interface ChatBubbleConfig extends Goods {
  extra?: {
    /** Stretched at its very middle. */
    bg?: string;
    /** Vector animations. */
    top_left?: string;
    top_right?: string;
    bottom_left?: string;
    bottom_right?: string;
    text_color?: string;
    ext_text_color?: string;
  };
}

export interface EnterEffectConfig extends Goods {
  extra?: { svga?: string };
}

export interface CountdownEffectConfig extends Goods {
  extra?: { spine_image_url?: string; spine_skeleton_url?: string; spine_atlas_url?: string };
}

export interface GameCardConfig extends Goods {
  extra?: { audio_url?: string; big_pic?: string; preview_frame_color?: string; preview_mp4?: string };
}

/** A table skin. */
export interface SceneConfig extends Goods {
  name_en: string;
  /** Address of the archive with its pictures. */
  zip: string;
}

export interface AvatarBoxConfig extends Goods {
  weight: number;
  /** What lies over the avatar where there is no `svga`. */
  effect_pic: string;
}

export interface EmojiConfig extends Goods {
  /** The addresses of its animation's files. */
  spine?: { json?: string; atlas?: string; img?: string };
}

export interface ActivityEntry {
  weight: number;
  /** Seconds. */
  end_time: number;
  payment_platform?: boolean;
  ad_platform?: boolean;
  image: string;
  /** Where a tap leads. */
  h5: string;
}

/** What may come out of a treasure box. */
export interface TreasureChance {
  name: string;
  /** A web address or "Bundle|path". */
  image: string;
  is_fragment?: boolean;
  /** On a small flag: how many, or for how long. */
  tag?: string;
  /** 0 to 1 */
  probability: number;
}

export interface TeamTreasureBox {
  box_type: number;
  name: string;
  store_image: string;
  top_image: string;
  /** Of one draw, in team coins. */
  price: number;
  rewards: TreasureChance[];
}

export type ById<T> = Record<string, T>;

/** The catalogue of everything that there is. */
export interface ConfigInfo {
  prop_card: ById<PropConfig>;
  gift: ById<GiftConfig>;
  title: ById<TitleConfig>;
  ring: ById<RingConfig>;
  chat_bubble: ById<ChatBubbleConfig>;
  party_entrance_effect: ById<EnterEffectConfig>;
  countdown_effect: ById<CountdownEffectConfig>;
  game_card: ById<GameCardConfig>;
  scenes: ById<SceneConfig>;
  avatar_box: ById<AvatarBoxConfig>;
  emoji: ById<EmojiConfig>;
  activity: ActivityEntry[];
  team: { treasure_box?: TeamTreasureBox[] };
  extra: {
    /** Shown in turn on the home page. */
    tips?: string[];
    bundle_urls?: Record<string, string>;
  };
}

/** Fills every missing section with an empty one. */
export function completed(config: Partial<ConfigInfo> | null): ConfigInfo {
  return {
    prop_card: {},
    gift: {},
    title: {},
    ring: {},
    chat_bubble: {},
    party_entrance_effect: {},
    countdown_effect: {},
    game_card: {},
    scenes: {},
    avatar_box: {},
    emoji: {},
    activity: [],
    team: {},
    extra: {},
    ...config,
  };
}
