import { moments } from "testing/moments";

export default moments({
  Report: (game) =>
    game.open("Report", { targetUser: { uid: 40_000_002, nickname: "橘子汽水", avatar: game.services.account.getAvatar()! } }),
  ImageCrop: (game) =>
    game.open("ImageCrop", { url: game.services.account.getAvatar()!, cropSize: { width: 636, height: 440 } }),
});
