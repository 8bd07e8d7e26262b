/*
 * Holds the vocabulary that the game's scripts share: names for states and buttons, the custom
 * events with their payloads, and the texts and colours that belong to seats, grids, events and
 * cards. The events are declared twice, as constants for use at run time and as additions to the
 * emitter's `ZozEvents` type, and the two must stay in step. The lookup tables are keyed by
 * protocol numbers or seats and may lack an entry, so whoever reads them needs a fallback.
 */
import { tmproom } from "client/Scripts/Service/protobuf";

/**
 * These enums supply the keys of the tables below while the module loads, so `tmproom` must exist
 * at run time and not only as a type.
 */
const { BCGridEventType: Event, BCGridType: Grid, BCSkillType: Skill } = tmproom;

export type GameInfo = tmproom.CoinGameInfo;

/** What the game waits for, from the numbers of its state. */
export enum EBCoinGameState {
  Undefined = "未定义",
  BeforeStart = "未开始",
  GameOver = "游戏结束",
  PendingPlay = "等待出牌｜移动",
  CardRandomZadoCount = "卡牌效果：随机炸弹数量",
  CardRandomZadoPos = "卡牌效果：随机炸弹位置",
  TriggerSelfBase = "地格效果：自己基地",
  TriggerOtherBase = "地格效果：其他基地",
  TriggerCard = "地格效果：卡牌",
  TriggerCoin = "地格效果：喵币",
  TriggerDoubleDamage = "地格效果：火焰附魔",
  TriggerRampage = "地格效果：横冲直撞",
  TriggerRandomZadoCount = "地格效果：随机炸弹数量",
  TriggerRandomZadoPos = "地格效果：随机炸弹位置",
  TriggerRemoveZado = "地格效果：拆除炸弹",
  InAnimation = "动画中",
}

/** What the buttons under the board offer the player whose turn it is. */
export enum EBCoinBtnState {
  Hide = "隐藏",
  MovePending = "移动等待",
  RandZadoCountPending = "随机炸弹数量等待",
  RandZadoPosPending = "随机炸弹位置等待",
  GatherCoinPending = "收集喵币等待",
}

/**
 * `as const` keeps each value a literal type, without which the names could not serve as keys in
 * `ZozEvents` below. Two equal strings would make two events one.
 */
export const EBCoinCustomEvents = {
  StateSynchronization: "BC_StateSynchronization",
  ShowToast: "BC_ShowToast",
  BtnStateChange: "BC_GameStateChange",
  WinConditionChange: "BC_WinConditionChange",
  GameRoundChange: "BC_GameRoundChange",
  SelectCard: "BC_SelectCard",
  ChangeCardPreview: "BC_ChangeCardPreview",
  AdaptAudienceLayerAndMsgList: "BC_AdaptAudienceLayerAndMsgList",
  ForceClosePopup: "BC_ForceClosePopup",
  CardCountChange: "BC_CardCountChange",
  GameOver: "BC_GameOver",
  CurGamerChange: "BC_CurGamerChange",
  RefreshAudienceLayer: "BC_RefreshAudienceLayer",
  TimeoutStateChange: "BC_TimeoutStateChange",
  RefreshAllZadoInfo: "BC_RefreshAllZadoInfo",
} as const;

/**
 * Merges into the emitter's own interface and leaves no code behind. Each tuple lists the
 * arguments of one event; an empty one means that listeners must fetch the state themselves.
 */
declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents {
    [EBCoinCustomEvents.StateSynchronization]: [];
    [EBCoinCustomEvents.ShowToast]: [text: string | undefined];
    [EBCoinCustomEvents.BtnStateChange]: [before: EBCoinBtnState, now: EBCoinBtnState];
    [EBCoinCustomEvents.WinConditionChange]: [];
    [EBCoinCustomEvents.GameRoundChange]: [info: GameInfo];
    [EBCoinCustomEvents.SelectCard]: [card: tmproom.BCCardInfo | null];
    [EBCoinCustomEvents.ChangeCardPreview]: [];
    [EBCoinCustomEvents.AdaptAudienceLayerAndMsgList]: [];
    [EBCoinCustomEvents.ForceClosePopup]: [];
    /** Without a uid, every hand has changed. */
    [EBCoinCustomEvents.CardCountChange]: [info: GameInfo, uid?: number];
    [EBCoinCustomEvents.GameOver]: [];
    [EBCoinCustomEvents.CurGamerChange]: [uid: number];
    [EBCoinCustomEvents.RefreshAudienceLayer]: [];
    [EBCoinCustomEvents.TimeoutStateChange]: [];
    [EBCoinCustomEvents.RefreshAllZadoInfo]: [info: GameInfo];
  }
}

/**
 * `Partial` makes each lookup possibly undefined, so the compiler asks for a fallback where a
 * number has no entry.
 */
type ByNumber<Value> = Readonly<Partial<Record<number, Value>>>;

export const SEATS = [1, 2, 3, 4] as const;
/**
 * Colours are 0xRRGGBB and must match the names in the next table, since a player without a usable
 * nickname is called by the seat's colour: seat 2 becomes 红色方.
 */
export const BCSeatColorMap: ByNumber<number> = { 1: 0x50b66c, 2: 0xeb5971, 3: 0x6780ff, 4: 0xf1be57 };
export const BCSeatNameMap: ByNumber<string> = { 1: "绿色", 2: "红色", 3: "蓝色", 4: "黄色" };

export const BCGridNameMap: ByNumber<string> = {
  [Grid.BCGatherCoin]: "事件",
  [Grid.BCCard]: "卡牌",
  [Grid.BCFireZado]: "炮塔",
};

const eventNames: ByNumber<string> = {
  [Event.BCGE_GatherCoin]: "喵币",
  [Event.BCGE_DoubleDamage]: "火焰附魔",
  [Event.BCGE_Rampage]: "横冲直撞",
};

/** Empty for an unknown event. */
export const getRandomEventDesc = (eventType: number): string => eventNames[eventType] ?? "";

/**
 * The range 4-6 is also written in `linesOf`, which words the played card; a change of the rule
 * touches both.
 */
export const cardDescriptions: ByNumber<string> = {
  [Skill.BCDismantle]: "可拆除遇到的炸弹",
  [Skill.BCRandZado]: "原地发射一次炸弹",
  [Skill.BCUpgradeZado]: "使你当前在场的所有炸弹全部升一级",
  [Skill.BCBindUser]: "选择一个玩家，接下来1个回合内，你们双方将会重复彼此在下一个地格生效的所有内容",
  [Skill.BCBigNumber]: "下一次炮塔投掷炸弹时，骰子将在4-6范围内取数",
};

/** Empty for a skill that is no card. */
export const getCardDes = (skillType: number): string => cardDescriptions[skillType] ?? "";
