export enum ExchangeType {
  Exchange = 1,
  SuperExchange = 2,
}

/** The steps of the couple flow. */
export enum LoverStage {
  ChooseCandidate = 1,
  ChooseRing = 2,
  WriteProposal = 3,
  PreviewProposal = 4,
  WaitConfirm = 5,
  Married = 6,
  ChangeRing = 7,
  AddRing = 8,
}

/** The kind of a remote file. */
export enum FileType {
  GIF = "gif",
  MP4 = "mp4",
  PNG = "png",
  JPEG = "jpeg",
  M3U8 = "m3u8",
  UNKNOWN = "unknown",
}

export enum GiftPackStatus {
  CanNotBuy = 1,
  CanBuy = 2,
  Bought = 3,
}
