// The format of a skin's archive: a picture named after each picture key, and node_config.json.

export enum EBattlePassRemoteSpriteFrameKey {
  background,
  bg_popup,
  btn_big,
  btn_buyLevel,
  btn_chooseLevel,
  btn_chooseLevelMask,
  btn_claim,
  btn_small,
  btn_toFinish,
  btn_waitFinish,
  buy_level_frame,
  buy_level_title,
  card_left,
  card_right,
  daily_label,
  icon_battle,
  icon_coin,
  icon_complete,
  icon_empty,
  icon_free,
  icon_integral,
  icon_level,
  icon_levelup_10,
  icon_lock,
  icon_permanent,
  icon_plus,
  icon_pro,
  item_bg,
  item_bg2,
  item_cover,
  item_mask,
  item_small_bg,
  item_small_cover,
  level_panel,
  progress_bar,
  progress_bg,
  rule_title,
  task_background,
  toggle_bg,
  toggle_left,
  toggle_right,
  unlock_gift_frame_left,
  unlock_gift_frame_right,
  unlock_gift_title,
  week_label,
}

export enum EBattlePassRemoteNodeColorKey {
  lab_rule1,
  lab_rule2,
  lab_rule3,
  lab_rule4,
  lab_toLevel,
  lab_toLevelUnlock,
  lab_chooseLevel,
  lab_btn_buy,
  lab_count,
  lab_name,
  lab_level,
  lab_score,
  lab_limite,
  lab_time,
  item_cover1,
  item_cover2,
  lab_item_level,
  lab_refresh,
  lab_task,
  lab_finished,
  lab_task_reward_count,
  bg_splash,
  lab_rule5,
  lab_rewardName,
  lab_countNormal,
  lab_countSpecial,
  gradient_mask,
  lab_getAll,
  gradient_mask2,
  title_rule,
  title_level,
  title_gift,
}

export enum EBattlePassRemoteOtherKey {
  node_config,
}

export type PictureName = keyof typeof EBattlePassRemoteSpriteFrameKey;
export type StyleName = keyof typeof EBattlePassRemoteNodeColorKey;

/** Colours are "#rrggbb" or "#rrggbbaa". What is absent, 0 or empty changes nothing, but for outline and shadow. */
export interface NodeStyle {
  /** From the node's place in its prefab. */
  offset?: { x?: number; y?: number };
  nodeColor?: string;
  labelString?: string;
  labelFontSize?: number;
  /** A style without these two takes them away. */
  labelOutline?: { color?: string; width?: number };
  labelShadow?: { color?: string; offsetX?: number; offsetY?: number; blur?: number };
  /** Only for the gradient masks, which are hidden unless they have both. */
  topColor?: string;
  bottomColor?: string;
}

export type NodeConfig = Partial<Record<StyleName, NodeStyle>>;
