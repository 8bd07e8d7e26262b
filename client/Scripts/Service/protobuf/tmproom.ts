// Written by tools/protocol/generate.mjs from the .proto files beside it.

export enum RodUroState {
  LCState_Undefined = 0,
  LCBeforeStart = 1,
  LCGiveCard = 2,
  /** The player plays or challenges. */
  LCUserAction = 3,
  /** The punished player cuts a wire. */
  LCPunish = 4,
  LCRoundOver = 5,
  LCGameOver = 6,
}

export enum RodUroCardType {
  LCC_Undefined = 0,
  /** Yarn ball. */
  LCC_1 = 1,
  /** Teaser wand. */
  LCC_2 = 2,
  /** Laser pointer. */
  LCC_3 = 3,
  /** All-purpose can. */
  LCC_4 = 4,
}

export enum MusicPlayMode {
  PM_Undefined = 0,
  PM_Rand = 1,
  PM_InOrder = 2,
  PM_Single = 3,
}

export enum RoomType {
  RT_Undefined = 0,
  Chat = 1,
  FindMate = 2,
  DiziVive = 3,
  RodUro = 4,
}

export enum RoomMsgType {
  RM_Undefined = 0,
  Text = 1,
  Gift = 2,
  System = 3,
  /** The system line announcing that two users teamed up in a find-mate game. */
  FMSuccess = 4,
}

export enum FindMateState {
  FMS_Undefined = 0,
  /** The guest states a wish. */
  FillCondition = 1,
  /** The audience bids. */
  WatcherSelect = 2,
  /** The guest picks. */
  GuestSelect = 3,
  GameOver = 4,
}

export enum DiziViveState {
  BCState_Undefined = 0,
  BCBeforeStart = 1,
  /** The player plays a card or moves. */
  BCUserAction = 2,
  /** A grid's effect runs. */
  BCGridSkill = 3,
  BCGameOver = 4,
}

export enum BCSkillType {
  BCSkill_Undefined = 0,
  BCDismantle = 1,
  /** The turret. */
  BCRandZado = 2,
  BCUpgradeZado = 3,
  BCUpgradeBase = 4,
  /** Share fortune with a chosen player. */
  BCBindUser = 5,
  BCBigNumber = 6,
}

export enum BCGridType {
  BCGrid_Undefined = 0,
  /** A player's base. */
  BCUserBase = 1,
  /** A resource point. */
  BCGatherCoin = 2,
  /** Draw a card. */
  BCCard = 3,
  /** The turret. */
  BCFireZado = 4,
}

export enum BCGridEventType {
  BCGE_Undefined = 0,
  /** Coin event. */
  BCGE_GatherCoin = 1,
  /** Fire enchantment: double damage. */
  BCGE_DoubleDamage = 2,
  BCGE_Rampage = 3,
}

export enum BCSkillStage {
  BCSKS_Undefined = 0,
  /** Rolling the number. */
  BCRandNumber = 1,
  /** Rolling the bomb positions. */
  BCRandZadoPosition = 2,
  /** Choosing the partner. */
  BCChooseBindUser = 3,
  /** An animation plays; the state moves on when it ends. */
  BCSStageAnime = 4,
}

export interface RodUroInfo {
  rid: number;
  /** The stake level. */
  betLevel: number;
  round: number;
  /** A RodUroState. */
  state: number;
  /** In seconds. */
  startTime: number;
  startUid: number;
  /** The theme card, a RodUroCardType. */
  subjectCardType: number;
  gamers: RodUroGamer[];
  /** The player to act. */
  curGamer: RodUroGamer | null;
  /** How many cards the current play holds. */
  curPlayCardCount: number;
  /** When the state ends, in milliseconds. */
  stateEndTimeMs: number;
  /** The time to act, in milliseconds. */
  userActionTimeMs: number;
  /** The last challenge succeeded. */
  isQuerySuccess: boolean;
}

export interface RodUroGamer {
  /** The player's number. */
  gamerId: number;
  /** The cat skin. */
  skinId: number;
  uid: number;
  /** The ids of the wires the player has left; their count is the player's remaining lives. */
  wireIds: number[];
  /** Out. */
  isDie: boolean;
  isReady: boolean;
  /** Left the game. */
  isForceQuit: boolean;
  /** 1 online, 2 played by the server. */
  state: number;
  /** Cards in hand. */
  cardCount: number;
}

export interface RodUroCardInfo {
  cardId: number;
  /** A RodUroCardType. */
  cardType: number;
}

export interface LCSyncGameInfoReq {}

export interface LCSyncGameInfoRsp {
  gameInfo: RodUroInfo | null;
}

export interface LCSyncSelfCardReq {}

export interface LCSyncSelfCardRsp {
  cards: RodUroCardInfo[];
}

export interface LCPlayCardReq {
  cardIds: number[];
}

export interface LCPlayCardRsp {}

export interface LCQueryReq {}

export interface LCQueryRsp {}

export interface LCTriggerZadoReq {
  wireId: number;
}

export interface LCTriggerZadoRsp {}

export interface PushLCSyncGame {}

/** Information outside the game's progress changed (for example a player handed over to server play). */
export interface PushLCGameExtraUpdate {}

export interface PushLCGameStart {
  gameInfo: RodUroInfo | null;
}

export interface PushLCStateChange {
  gameInfo: RodUroInfo | null;
}

export interface PushLCNextGamer {
  gameInfo: RodUroInfo | null;
}

export interface PushLCPlayCard {
  gameInfo: RodUroInfo | null;
  uid: number;
  cardCount: number;
}

export interface PushLCQuery {
  gameInfo: RodUroInfo | null;
  uid: number;
  beQueryUid: number;
  isSuccess: boolean;
  /** The challenged cards, turned up. */
  cards: RodUroCardInfo[];
}

export interface PushLCTriggerZado {
  gameInfo: RodUroInfo | null;
  uid: number;
  wireId: number;
  /** The bomb went off. */
  isDie: boolean;
  /** When out. */
  rank: number;
  /** When out. */
  winCoin: number;
  /** Of the challenge that led to the cut. */
  isQuerySuccess: boolean;
}

export interface PushLCGameOver {
  rankArray: LCRankItem[];
}

export interface LCRankItem {
  uid: number;
  coin: number;
  rank: number;
}

export interface MusicWidgetInfo {
  rid: number;
  /** The ordered queue. */
  songArray: SongInfo[];
  curSong: SongInfo | null;
  /** A MusicPlayMode. */
  playMode: number;
  isPause: boolean;
  /** Position in the current song. */
  playDurationMs: number;
  volume: number;
}

export interface SongInfo {
  songId: string;
  /** Who ordered it. */
  uid: number;
  songName: string;
  singerName: string;
  /** The audio file's address. */
  audioUrl: string;
  /** The lyrics text. */
  lycInfo: string;
  durationMs: number;
}

export interface SyncMusicReq {}

export interface SyncMusicRsp {
  musicWidget: MusicWidgetInfo | null;
}

export interface ChangePlayModeReq {
  playMode: number;
}

export interface ChangePlayModeRsp {}

export interface GetRecSongReq {}

export interface GetRecSongRsp {
  songArray: SongInfo[];
}

export interface SearchSongReq {
  keyword: string;
}

export interface SearchSongRsp {
  songArray: SongInfo[];
}

export interface ChooseSongReq {
  songId: string;
}

export interface ChooseSongRsp {
  musicWidget: MusicWidgetInfo | null;
}

export interface NextSongReq {}

export interface NextSongRsp {
  musicWidget: MusicWidgetInfo | null;
}

export interface RemoveSongReq {
  songId: string;
}

export interface RemoveSongRsp {
  musicWidget: MusicWidgetInfo | null;
}

export interface PauseSongReq {
  isPause: boolean;
}

export interface PauseSongRsp {
  musicWidget: MusicWidgetInfo | null;
}

export interface MoveToTopReq {
  songId: string;
}

export interface MoveToTopRsp {
  musicWidget: MusicWidgetInfo | null;
}

export interface ChangeVolumeReq {
  volume: number;
}

export interface ChangeVolumeRsp {}

export interface DoFavoriteSongReq {
  songInfo: SongInfo | null;
  /** False removes it. */
  isAdd: boolean;
}

export interface DoFavoriteSongRsp {}

export interface GetFavoriteSongReq {}

export interface GetFavoriteSongRsp {
  songArray: SongInfo[];
}

export interface PushSyncMusic {}

export interface PushChangeMode {
  playMode: number;
}

export interface PushChooseSong {
  uid: number;
  songInfo: SongInfo | null;
}

export interface PushNextSong {
  uid: number;
  musicWidget: MusicWidgetInfo | null;
}

export interface PushRemoveSong {
  uid: number;
  songId: string;
  musicWidget: MusicWidgetInfo | null;
}

export interface PushPauseSong {
  uid: number;
  isPause: boolean;
}

export interface PushMoveToTop {
  uid: number;
  songId: string;
  musicWidget: MusicWidgetInfo | null;
}

export interface PushChangeVolume {
  uid: number;
  volume: number;
}

export interface SeatInfo {
  seatNum: number;
  /** The seated user. */
  uid: number;
  /** The seat is locked. */
  isForbidSit: boolean;
  /** Its microphone is forbidden. */
  isForbidSpeak: boolean;
  /** Its user joined the party game. */
  isJoinGame: boolean;
  isReady: boolean;
}

export interface SitReq {
  seatNum: number;
}

export interface SitRsp {
  seatList: SeatInfo[];
}

export interface UnSitReq {}

export interface UnSitRsp {
  seatList: SeatInfo[];
}

export interface ForceUnSitReq {
  seatNum: number;
}

export interface ForceUnSitRsp {
  seatList: SeatInfo[];
}

export interface ForbidSeatReq {
  seatNum: number;
  /** True locks the seat. */
  isForbid: boolean;
}

export interface ForbidSeatRsp {
  seatList: SeatInfo[];
}

/** The owner switches a seat's microphone. */
export interface ForbidSpeakReq {
  seatNum: number;
  isForbid: boolean;
}

export interface ForbidSpeakRsp {
  seatList: SeatInfo[];
}

export interface SwitchSeatReq {
  seatNum: number;
}

export interface SwitchSeatRsp {}

export interface AcceptSwitchReq {
  fromUid: number;
  isAccept: boolean;
}

export interface AcceptSwitchRsp {
  seatList: SeatInfo[];
}

export interface RoomInfo {
  rid: number;
  owner: number;
  /** A RoomType. */
  roomType: number;
  roomName: string;
  roomBg: string;
  /** Users present. */
  userCount: number;
  /** Its party game is running. */
  isGaming: boolean;
  seatList: SeatInfo[];
  isMusicWidgetOpen: boolean;
  /** Seconds since the epoch; 0 when not matching. */
  startMatchTime: number;
}

export interface CreateRoomReq {
  roomName: string;
  roomType: number;
  roomBg: string;
}

export interface CreateRoomRsp {
  roomInfo: RoomInfo | null;
}

export interface RandRoomNameReq {
  roomType: number;
  /** The name to replace. */
  lastName: string;
}

export interface RandRoomNameRsp {
  roomName: string;
}

export interface SyncRoomReq {}

export interface SyncRoomRsp {
  roomInfo: RoomInfo | null;
}

/** A page holds 50 rooms. */
export interface GetRoomListReq {
  /** Counts from 1. */
  page: number;
  /** A RoomType, 0 for all. */
  roomType: number;
}

export interface GetRoomListRsp {
  roomList: RoomListItem[];
}

export interface RoomListItem {
  rid: number;
  owner: number;
  roomType: number;
  roomName: string;
  userCount: number;
  /** A text: waiting or playing. */
  gameState: string;
}

/** Enters the room that the envelope's rid names. */
export interface EnterRoomReq {
  /** How the user came: "创房", "语音房列表", "跟房进房" or the name of a casual mode. */
  source: string;
}

export interface EnterRoomRsp {
  roomInfo: RoomInfo | null;
  /** The user was in the room already. */
  isAlreadyInRoom: boolean;
}

export interface ExitRoomReq {}

export interface ExitRoomRsp {}

export interface KickUserReq {
  uidList: number[];
}

export interface KickUserRsp {}

export interface ChangeRoomInfoReq {
  roomName: string;
  roomType: number;
  roomBg: string;
}

export interface ChangeRoomInfoRsp {
  roomInfo: RoomInfo | null;
}

export interface GetRoomUserReq {}

export interface GetRoomUserRsp {
  uidList: number[];
}

export interface SendMsgReq {
  /** A RoomMsgType. */
  msgType: number;
  msgContent: string;
}

export interface SendMsgRsp {
  /** The text as the server accepted it. */
  msgContent: string;
}

export interface UploadSpeakerChangeReq {
  speakerUid: number;
  volume: number;
}

export interface UploadSpeakerChangeRsp {}

export interface SendFaceAnimReq {
  faceId: number;
}

export interface SendFaceAnimRsp {}

export interface JoinGameReq {
  /** The DiziVive grid chosen as the player's base. */
  gridId: number;
}

export interface JoinGameRsp {}

export interface LeaveGameReq {}

export interface LeaveGameRsp {}

export interface GameReadyReq {}

export interface GameReadyRsp {}

export interface GameUnReadyReq {}

export interface GameUnReadyRsp {}

export interface StartGameReq {}

export interface StartGameRsp {}

export interface OpenMusicWidgetReq {
  isOpen: boolean;
}

export interface OpenMusicWidgetRsp {}

/** The room owner's app went to the background. */
export interface OnBackgroundReq {}

export interface OnBackgroundRsp {}

export interface QuickEnterReq {
  roomType: number;
}

export interface QuickEnterRsp {
  roomInfo: RoomInfo | null;
  isAlreadyInRoom: boolean;
}

export interface StartMatchReq {
  roomType: number;
  /** May be left out; the server then takes 2. */
  betLevel: number;
}

export interface StartMatchRsp {}

export interface CancelMatchReq {}

export interface CancelMatchRsp {}

export interface FindMateInfo {
  rid: number;
  /** The guest on the guest seat. */
  guestUid: number;
  /** The guest's stated wish. */
  condition: string;
  /** The gift bid with. */
  giftId: number;
  /** A FindMateState. */
  state: number;
  /** Whom the guest picked. */
  guestSelectUid: number;
  /** The bids. */
  chooseList: FmChooseInfo[];
}

export interface FmChooseInfo {
  uid: number;
  giftNum: number;
}

export interface FmSyncReq {}

export interface FmSyncRsp {
  gameInfo: FindMateInfo | null;
}

export interface FmFillConditionReq {
  condition: string;
}

export interface FmFillConditionRsp {
  gameInfo: FindMateInfo | null;
}

export interface FmNextStepReq {}

export interface FmNextStepRsp {
  gameInfo: FindMateInfo | null;
}

export interface FmWatcherSelectReq {}

export interface FmWatcherSelectRsp {
  gameInfo: FindMateInfo | null;
}

export interface FmGuestSelectReq {
  /** False gives up the pick. */
  isSelect: boolean;
  selectUid: number;
}

export interface FmGuestSelectRsp {}

/** Bids are taken also while the guest picks. */
export interface FmBidReq {
  /** The bidder's new total. */
  totalGiftNum: number;
}

export interface FmBidRsp {
  gameInfo: FindMateInfo | null;
}

export interface PushFmGameStart {
  gameInfo: FindMateInfo | null;
}

export interface PushFmStateChange {
  gameInfo: FindMateInfo | null;
}

export interface PushFmWatcherSelect {
  gameInfo: FindMateInfo | null;
}

export interface PushFmBidSuccess {
  gameInfo: FindMateInfo | null;
  bidUid: number;
}

export interface PushFmGameOver {
  /** The two teamed up. */
  isSuccess: boolean;
  guestUid: number;
  guestNick: string;
  guestAvatar: string;
  selectUid: number;
  selectNick: string;
  selectAvatar: string;
}

export interface PushRoomUpdate {
  rid: number;
}

export interface PushEnterRoom {
  rid: number;
  uid: number;
  userCount: number;
  enterTimeMs: number;
  userNick: string;
  /** The id of the user's entrance effect. */
  enterAnim: number;
}

export interface PushRoomDismiss {
  rid: number;
  owner: number;
  /** Why: the owner left or the system dissolved it. */
  source: string;
}

export interface PushExitRoom {
  rid: number;
  uid: number;
  userCount: number;
}

export interface PushKickUser {
  rid: number;
  uid: number;
  userCount: number;
}

export interface PushSeatUpdate {
  rid: number;
  seatList: SeatInfo[];
}

export interface PushRoomMsg {
  rid: number;
  sendUid: number;
  sendNick: string;
  msgTimeMs: number;
  /** A RoomMsgType. */
  msgType: number;
  msgContent: string;
  giftId: number;
  giftDesc: string;
  /** For FMSuccess the JSON of FMSuccessExtra. */
  extra: string;
}

/** The JSON object in extra of a FMSuccess room message; never a message of its own. */
export interface FMSuccessExtra {
  uid_1: number;
  nick_1: string;
  uid_2: number;
  nick_2: string;
}

/** Sent to the user who was taken off a seat. */
export interface PushForceUnSit {
  rid: number;
}

/** Sent to the user whose microphone it is. */
export interface PushForbidSpeak {
  rid: number;
  isForbid: boolean;
}

export interface PushSpeakerChange {
  rid: number;
  speakerUid: number;
}

export interface PushOpenMusicWidget {
  rid: number;
  isOpen: boolean;
}

export interface PushSendFaceAnim {
  rid: number;
  uid: number;
  faceId: number;
  /** Picks which of the emoji's animations plays. */
  randValue: number;
}

export interface PushStartMatch {
  /** Seconds since the epoch. */
  startMatchTime: number;
}

export interface PushCancelMatch {}

export interface PushMatchSuccess {
  rid: number;
}

export interface CoinGameInfo {
  rid: number;
  /** A DiziViveState. */
  state: number;
  /** A BCSkillType, the effect in progress. */
  skillType: number;
  /** A BCSkillStage. */
  skillStage: number;
  /** The last dice result. */
  randValue: number;
  /** The draw pile. */
  cards: BCCardInfo[];
  /** The player to act. */
  curGamer: BCGamer | null;
  gamers: BCGamer[];
  /** The board. */
  grids: BCGridItem[];
  round: number;
  /** This round has a special event. */
  triggerRoundEvent: boolean;
  maxRound: number;
  /** Coins that win. */
  maxCoin: number;
  /** When the current state ends, in milliseconds. */
  stateEndTimeMs: number;
  /** The time a player has to act, in milliseconds. */
  userActionTimeMs: number;
  startUid: number;
  /** In seconds. */
  gameStartTime: number;
  /** The starting base level. */
  baseLevel: number;
}

export interface BCGamer {
  uid: number;
  baseLevel: number;
  /** Coins gathered. */
  curCoin: number;
  /** The hand. */
  cards: BCCardInfo[];
  /** Position. */
  gridId: number;
  isReady: boolean;
  /** The partner of the share-fortune effect. */
  bindUid: number;
  /** Under the big-number effect. */
  isBigNumberState: boolean;
  /** 1 online, 2 played by the server. */
  state: number;
  /** The bomb carried by a rampage. */
  zado: BCZadoInfo | null;
  /** In seconds. */
  lastMoveTime: number;
  /** Left the game; kept apart from state. */
  isForceQuit: boolean;
}

export interface BCCardInfo {
  cardId: number;
  skillType: number;
}

export interface BCGridItem {
  gridId: number;
  /** A BCGridType. */
  gridType: number;
  /** Owner of a base. */
  ownerUid: number;
  bombs: BCZadoInfo[];
  /** A BCGridEventType. */
  gridEvent: number;
}

export interface BCZadoInfo {
  uid: number;
  zadoLevel: number;
  doubleDamage: boolean;
  zadoId: number;
}

export interface BCSyncGameInfoReq {}

export interface BCSyncGameInfoRsp {
  gameInfo: CoinGameInfo | null;
}

export interface BCModWinConditionReq {
  maxRound: number;
  maxCoin: number;
  baseLevel: number;
}

export interface BCModWinConditionRsp {
  gameInfo: CoinGameInfo | null;
}

export interface BCPlayCardReq {
  cardId: number;
}

export interface BCPlayCardRsp {}

export interface BCMoveReq {}

export interface BCMoveRsp {}

export interface BCRandZadoCountReq {}

export interface BCRandZadoCountRsp {}

export interface BCRandZadoPositionReq {}

export interface BCRandZadoPositionRsp {}

export interface BCChooseBindUserReq {
  targetUid: number;
  /** The share-fortune card. */
  cardId: number;
}

export interface BCChooseBindUserRsp {}

export interface BCGatherCoinReq {}

export interface BCGatherCoinRsp {}

export interface BCDealUpgradeBaseReq {
  isUpgrade: boolean;
}

export interface BCDealUpgradeBaseRsp {}

export interface BCDealZadoReq {
  isDismantle: boolean;
  /** The dismantle card. */
  cardId: number;
}

export interface BCDealZadoRsp {}

export interface PushBCSyncGame {}

/** Information outside the game's progress changed (for example a player handed over to server play). */
export interface PushBCGameExtraUpdate {}

export interface PushBCGameStart {
  gameInfo: CoinGameInfo | null;
}

export interface PushBCStateChange {
  gameInfo: CoinGameInfo | null;
}

/** The changes are those of the turn's end. */
export interface PushBCNextGamer {
  gameInfo: CoinGameInfo | null;
  cardChange: CardChangeInfo | null;
  baseChange: BaseChangeInfo | null;
}

export interface PushBCPlayCard {
  gameInfo: CoinGameInfo | null;
  uid: number;
  cardInfo: BCCardInfo | null;
}

export interface PushBCMove {
  gameInfo: CoinGameInfo | null;
  uid: number;
  randValue: number;
  targetGridId: number;
  coinChange: CoinChangeInfo | null;
  cardChange: CardChangeInfo | null;
  zadoChange: ZadoChangeInfo | null;
  rampageTriggerInfo: RampageTriggerInfo | null;
}

/** A rampage moved coinChange coins from loseCoinUid to addCoinUid. */
export interface RampageTriggerInfo {
  addCoinUid: number;
  loseCoinUid: number;
  coinChange: number;
}

export interface PushBCRandZadoCount {
  gameInfo: CoinGameInfo | null;
  uid: number;
  randValue: number;
  /** The big-number effect applied. */
  useBigNumber: boolean;
}

export interface PushBCRandZadoPosition {
  gameInfo: CoinGameInfo | null;
  uid: number;
  randValues: number[];
}

export interface PushBCChooseBindUser {
  gameInfo: CoinGameInfo | null;
  uid: number;
  targetUid: number;
  cardInfo: BCCardInfo | null;
}

export interface PushBCGatherCoin {
  gameInfo: CoinGameInfo | null;
  uid: number;
  randValue: number;
  coinChange: CoinChangeInfo | null;
}

export interface PushBCUpgradeBase {
  gameInfo: CoinGameInfo | null;
  uid: number;
  isUpgrade: boolean;
  coinChange: CoinChangeInfo | null;
  cardChange: CardChangeInfo | null;
  /** The partner upgraded too. */
  isBindUserUpgrade: boolean;
}

export interface PushBCDealZado {
  gameInfo: CoinGameInfo | null;
  uid: number;
  isDismantle: boolean;
  cardInfo: BCCardInfo | null;
  coinChange: CoinChangeInfo | null;
  cardChange: CardChangeInfo | null;
  /** The grid as it was before the explosion. */
  gridInfo: BCGridItem | null;
  zadoChange: ZadoChangeInfo | null;
}

export interface PushBCGameOver {
  rankArray: BCRankItem[];
}

export interface BCRankItem {
  uid: number;
  coin: number;
  rank: number;
}

/** Changes caused by the acting player, then those caused through the player's partner. */
export interface CoinChangeInfo {
  changeArray_1: CoinItem[];
  changeArray_2: CoinItem[];
}

export interface CoinItem {
  uid: number;
  change: number;
}

/** Split as in CoinChangeInfo. */
export interface CardChangeInfo {
  changeArray_1: CardItem[];
  changeArray_2: CardItem[];
}

export interface CardItem {
  uid: number;
  cardInfo: BCCardInfo[];
}

/** Split as in CoinChangeInfo. */
export interface BaseChangeInfo {
  changeArray_1: BaseChangeItem[];
  changeArray_2: BaseChangeItem[];
}

/** Split as in CoinChangeInfo. */
export interface ZadoChangeInfo {
  /** 1 fire enchantment, 2 rampage. */
  changeType: number;
  changeArray_1: BCZadoInfo[];
  changeArray_2: BCZadoInfo[];
}

export interface BaseChangeItem {
  uid: number;
  oldLevel: number;
  newLevel: number;
}
