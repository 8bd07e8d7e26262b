/*
 * Pictures the empty report and the crop page, the latter both with the framed picture and with
 * what the crop really uploaded.
 */
import { moments } from "testing/moments";

export default moments({
  "Report empty": (game) => game.open("Report", { targetUser: game.world.players.get(40_000_002) }),
  async ImageCrop(game, picture) {
    const cropSize = { width: 636, height: 440 };
    await game.open("ImageCrop", { url: game.services.account.getAvatar()!, cropSize });
    await game.drag("gestures", { by: { y: -90 } });
    await picture("framed");
    let url = "";
    // Listens before the button is tapped, since the event carries the only link to the uploaded
    // file.
    game.find("ImageCrop").on("crop_save", ({ data }) => (url = data.url));
    await game.tap("完成");
    await game.until(() => url);
    const { content } = game.world.uploads.get(url.split("/upload/")[1]!)!;
    // oxlint-disable-next-line no-restricted-globals -- moments run in a browser or in Node
    await game.open("ImageCrop", { url: URL.createObjectURL(new Blob([content.slice()])), cropSize });
    await picture("result");
  },
});
