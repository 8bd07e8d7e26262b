export const RodUroGameConst = {
  GAMER_COUNT: 4,
  CARD_COUNT_PER_GAMER: 5,
  MAX_SELECT_CARD_COUNT: 3,
  /** A player's wires at the start. */
  MAX_HEART_COUNT: 3,
  /** Seconds. */
  DEAL_CARD_INTERVAL: 0.05,
  CARD_FLIP_TIME: 0.4,
  /** The scale of a card in the hand. */
  PLAYER_CARD_SCALE: 0.71,
};

/** The names by card type. Type 0 is a card that lies face down. */
export const RodUroCardName = ["", "毛线球", "逗猫棒", "猫抓板", "万能牌"];

/** The values are the wire ids of the protocol. */
export enum ERodUroLeadType {
  red = 1,
  green = 2,
  yellow = 3,
}

export const RodUroLeadConfig = [
  { type: ERodUroLeadType.red, name: "red", idle: "RedLine_Idle", cut: "RedLine_Cut" },
  { type: ERodUroLeadType.green, name: "green", idle: "Green_Idle", cut: "Green_Cut" },
  { type: ERodUroLeadType.yellow, name: "yellow", idle: "Yellow_Idle", cut: "Yellow_Cut" },
] as const;

export const SKIN_IDS = [1001, 1002, 1003, 1004];

/** What every cat can do: the names of its animations. */
export enum ERodUroSkinAction {
  idle01 = "idle01",
  /** The longer idle animation that a cat plays now and then. */
  idle02 = "idle02",
  /** Plays cards. */
  chupai = "chupai",
  /** Challenges, and is right or wrong. */
  zhiyi = "zhiyi",
  zhiyichenggong = "zhiyichenggong",
  zhiyishibai = "zhiyishibai",
  /** Is challenged, and is caught or cleared. */
  beizhiyichenggong = "beizhiyichenggong",
  beizhiyishibai = "beizhiyishibai",
  /** Takes up the cutter, and waits with it. */
  jianyingxing = "jianyingxing",
  jianyingxian_idle = "jianyingxian_idle",
  /** The bomb stays quiet, or goes off. */
  weibaozha = "weibaozha",
  baozha = "baozha",
}
