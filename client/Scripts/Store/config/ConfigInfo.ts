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
  access_desc?: string;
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
  /** A video, if its type is 5. */
  app_cartoon?: string;
  app_cartoon_type?: number | string;
  /** A vector animation. */
  cartoon?: string;
  audio?: string;
}

export interface TitleConfig extends Goods {
  svga?: string;
  weight?: number;
}

export interface RingConfig extends Goods {
  svga?: string;
  desc_1?: string;
  desc_2?: string;
  charm?: number;
  care_value?: number;
  ring_box_color?: string;
  is_single_ring?: boolean;
  is_top?: boolean;
}

export interface ChatBubbleConfig extends Goods {
  extra?: { text_color?: string };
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
  /** What lies over the avatar: a vector animation, else a picture. */
  svga?: string;
  effect_pic: string;
}

export interface EmojiConfig extends Goods {}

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
  team: { treasure_box?: object[] };
  extra: {
    /** Shown in turn on the home page. */
    tips?: string[];
    bundle_urls?: Record<string, string>;
  };
}

/** What is missing reads as empty. */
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
