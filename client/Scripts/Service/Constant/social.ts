export enum FriendTabName {
  Friend = "Friend",
  Latest = "Latest",
  Message = "Message",
}

export enum SearchAlertType {
  Player = 1,
  Team = 2,
}

export enum Gender {
  Male = 1,
  Female = 2,
}

/** What a player may do about a friendship. */
export enum FriendOperation {
  Add = 1,
  Delete = 2,
}

export enum TeamApplyType {
  Uncheck = 1,
  Check = 2,
}

export enum TeamRoleType {
  Captain = 1,
  SubCaptain = 2,
  Elite = 3,
  Normal = 4,
}

/** What may be done to a team's member. */
export enum TeamHandle {
  Join = 1,
  Exit = 2,
  Kick = 5,
  Appoint = 6,
  Transfer = 7,
}

/** What may be done for an invited player. */
export enum MyInviteStatus {
  Remind = 1,
  HaveRemind = 2,
  AddFriend = 3,
  SendGift = 4,
}
