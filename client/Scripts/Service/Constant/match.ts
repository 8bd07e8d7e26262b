/**
 * Plain numbers for the kind of game and match, the stake, the room and the states of players and
 * friends.
 */
export enum GamePlayType {
  DEFAULT = 0,
  /** The classic bomb-card game. */
  Diru = 1,
  /** Duver Izu. */
  Angry = 2,
  Party = 10,
}

export enum MatchType {
  Single = 1,
  Team = 2,
  Champion = 3,
  Team3v3 = 4,
  SingleChallenge = 5,
  Team3v3Challenge = 6,
  Clan3v3 = 7,
  SingleRoom = 10,
  TeamRoom = 11,
}

/** The stake of a match. */
export enum BetLevel {
  Level1 = 1,
  Level2 = 2,
  Level3 = 3,
  Level4 = 4,
}

/**
 * Single, team and 3v3 have the same numbers as in MatchType, but 3, which is Champion there, has
 * no member here.
 */
export enum GameType {
  DEFAULT = 0,
  SINGLE = 1,
  TEAM = 2,
  TEAM3v3 = 4,
}

export enum RoomMode {
  DEFAULT = 0,
  MATCH = 1,
  ROOM = 2,
  CHALLENGE = 3,
}

export enum UserStatus {
  FREE = 1,
  IN_GROUP = 2,
  IN_ROOM = 3,
  MATCHING = 4,
  GAMING = 5,
  GAME_OVER = 6,
}

export enum PlayerRoomState {
  DEFAULT = 1,
  READY = 2,
  PLAYING = 3,
}

export enum FriendState {
  Offline = 0,
  Online = 1,
  InGame = 2,
}
