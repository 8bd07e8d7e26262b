/** What a player does in the classic game: the action's `command`. */
export enum Command {
  /**
   * The number is what travels as the command, so a member may be renamed but not renumbered.
   */
  HeartBeat = 1002,
  SyncGameState = 4001,
  EnterGame = 4004,
  Play = 4005,
  Switch = 4006,
  ReplaceHandCard = 4007,
  QuitGame = 4009,
  Transfer = 4010,
  AskFor = 4011,
  SyncGameOverInfo = 4012,
  SuperAskGiveCard = 4013,
  PlaySuperSwitch = 4014,
  PlaySuperTransfer = 4015,
  GetMateHandCards = 4016,

  // Neither sent nor received any more; their numbers stay taken.
  PushForbidden = 101,
  /**
   * TypeScript accepts two enum members with the same value, so a new command that reuses one of
   * these numbers would raise no error. Look through this list too before choosing one: 4002 and
   * 4003, for instance, look like gaps among the commands above.
   */
  Bind = 1001,
  PushGroupChange = 2001,
  PushRoomChange = 2002,
  PushChangeSeat = 2003,
  PushOtherDeviceLogin = 2004,
  PushStartGame = 2005,
  PushStartMatch = 2007,
  PushReadyStatus = 2009,
  PushKickOut = 2010,
  PushMateLeave = 2011,
  PushMateAgain = 2012,
  PushDanmuPush = 2013,
  PushReceiveGift = 2015,
  PushReceiveInvite = 2016,
  PushMatchOverTime = 2017,
  PushRoomDismissed = 2018,
  PushGroupMatchChange = 2401,
  PushGroupMatchResult = 2402,
  CreateGroup = 3001,
  JoinGroup = 3002,
  ExitGroup = 3003,
  StartMatch = 3004,
  CreateMatchRoom = 3005,
  JoinMatchRoom = 3006,
  ChangeReadyStatus = 3007,
  ChangeSeat = 3008,
  StartGame = 3009,
  ExitRoom = 3010,
  ChangeGameType = 3011,
  SyncRoomInfo = 3013,
  CancelMatch = 3015,
  KickOutPlayer = 3016,
  ReturnRoom = 3017,
  LeaveWhenGameOver = 3018,
  Again = 3019,
  SendDanmu = 3020,
  SendGift = 3021,
  InviteFriend = 3022,
  ChangeRoomRate = 3033,
  CreateGame = 4002,
  CreateAiGame = 4003,
  PushReceiveBarrage = 5001,
}

/** What happened in the classic game: the push's `event`. */
export enum PushEvent {
  /**
   * This event is 0, so a truthiness test on the event would take it for a missing one.
   */
  NewbieGuide = 0,
  StartTimeout = 1,
  Start = 2,
  TakeCard = 3,
  GiveCard = 4,
  Leave = 5,
  GameOver = 6,
  SwitchCard = 7,
  OneMoreGame = 8,
  BeAskCard = 9,
  /**
   * Commands, events and game states are numbered apart: a transfer is 4010 as a command, 10 as an
   * event and 7 as a game state.
   */
  Transfer = 10,
  ZadoDead = 11,
  ReplaceHandCard = 12,
  StartPlay = 13,
  MateDefZado = 14,
  MateGetZado = 15,
  MateHandCards = 16,
  MateXRay = 17,
  MatePrediction = 18,
  SuperAskCard = 19,
  SuperSwitchCard = 20,
  SuperTransfer = 21,
}

export enum GameState {
  NotStart = 1,
  Started = 2,
  Play = 3,
  AskFor = 4,
  BeAsk = 5,
  Switch = 6,
  Transfer = 7,
  Diru = 8,
  Ended = 9,
  Delete = 10,
  ReplaceHandCard = 11,
  SelectSuperAskCard = 12,
  SelectSuperSwitchTarget = 13,
  SelectSuperTransferTarget = 14,
}

export enum GamerState {
  /**
   * Zero is a real state here, so a fallback with || would replace it; ?? keeps it.
   */
  Dead = 0,
  Gaming = 1,
  Leave = 2,
}

/**
 * Not interchangeable with TreasureCurrencyType, where 1 is a key and 2 is the team's coin.
 */
export enum CurrencyType {
  Coin = 1,
  Diamond = 2,
}

/** TEAMCOIN marks the team's own treasure. */
export enum TreasureCurrencyType {
  KEY = 1,
  TEAMCOIN = 2,
}

/**
 * The module ActReward exports another enum of this name, with members such as Ring and AvatarBox
 * that this one lacks. Check the import before comparing values.
 */
export enum RewardType {
  Coin = 1,
  Diamond = 2,
  Prop = 3,
  Gift = 4,
  Head = 5,
  Strength = 6,
  Key = 7,
  Scene = 8,
}

/** What a rewarded video was watched for. */
export enum VideoType {
  FlipCard = 1,
  GetStrength = 2,
  RecoverMMRScore = 3,
  GetProp = 4,
  GetKey = 5,
  GetPoint = 6,
}

export enum MarryState {
  Default = 0,
  Proposing = 1,
  Married = 2,
  Divorcing = 3,
}

export enum MarryProposalState {
  Waiting = 1,
  Agree = 2,
  Reject = 3,
}

export enum DivorceProposalState {
  Waiting = 1,
  Agree = 2,
  Reject = 3,
}

export enum ConfirmEvent {
  CANCEL = "CANCEL",
  CONFIRM = "CONFIRM",
}

/**
 * Married is 0 here but 2 in MarryState, so a marry state cannot serve as the tab's number.
 */
export enum StoreRingSubTab {
  Married = 0,
  Single = 1,
}

/** The other party of a gift record. */
export enum GiftParty {
  /**
   * One lower than in SendGiftType, where a user is 1 and a team is 2; a bare 1 therefore means a
   * team here and a user there.
   */
  User = 0,
  Team = 1,
}
