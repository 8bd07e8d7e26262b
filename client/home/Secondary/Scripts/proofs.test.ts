/*
 * Plays two picture flows in a test game: filing a report with uploaded proofs, and cropping a
 * picture to an export size. Both plan one refused token request, so each flow has to get over a
 * failed upload before it succeeds. The report is then checked against what the server's
 * complaints hold, and the crop against the bytes of the uploaded file.
 */
import { expect, test } from "vitest";
import { Complaints } from "server/features/profile/complaints";
import { play } from "testing";

const pictures = (count: number) =>
  Array.from({ length: count }, () => new File(["picture"], "proof", { type: "image/png" }));

test("a report needs proofs, takes nine at most, and is sent once", async () => {
  // As in the native shell, where the player can choose again during the uploads.
  const game = await play({ latency: 100, host: { showLoading() {} } });
  await game.open("Report", {
    targetUser: { uid: 40_000_002, nickname: "橘子", avatar: "" },
    extraContent: "#7",
  });
  await game.tap("提交");
  expect(game.toasts.at(-1)).toBe("请上传证据");

  await game.tap("Report/reason");
  await game.tap("恶意挂机");
  await game.tap("Report/reason");
  await game.tap("取消");
  await game.type("Report/note", "整局不动");

  // One of the three uploads loses its token to this refusal, so the counter comes to 2/9 and not
  // 3/9.
  game.faults.plan("/config_api/get_wx_oss_token", { refuse: { code: 500, msg: "忙" }, times: 1 });
  game.device.chosenFiles = pictures(3);
  await game.tap("BtnUpload");
  await game.until("2/9");
  // Neither choice waits for its uploads, so the two overlap. With 2 pictures there already, only
  // 7 of these 18 may be kept.
  for (let choices = 0; choices < 2; choices++) {
    game.device.chosenFiles = pictures(9);
    await game.tap("BtnUpload", { settle: false });
  }
  await game.advance(5000);
  expect(game.shows("9/9")).toBe(true);
  expect(game.shows("BtnUpload")).toBe(false);
  await game.tap("btn_close", { nth: 0 });
  expect([game.shows("8/9"), game.shows("BtnUpload")]).toEqual([true, true]);

  await game.tap("提交", { times: 2 });
  const { all } = game.world.part(Complaints);
  // The array must match in length too, so a second report from the double tap would fail here.
  // The note is the typed text with `extraContent` behind it.
  expect(all).toMatchObject([{ about: 40_000_002, reason: "恶意挂机", note: "整局不动#7" }]);
  // A set drops duplicates: eight different proofs must be left after one of nine was removed.
  expect(new Set(all[0]!.proofs).size).toBe(8);
  expect([game.toasts.at(-1), game.shows("Report")]).toEqual(["举报已提交，请耐心等待工作人员审核", false]);
});

test("the picture always covers the frame, and its part is uploaded once in the export size", async () => {
  const game = await play();
  const url = URL.createObjectURL(new Blob(["picture"]));
  const sizes = { cropSize: { width: 300, height: 440 }, exportSize: { width: 600, height: 880 } };
  await game.open("ImageCrop", { url, ...sizes });
  const saved: string[] = [];
  game.find("ImageCrop").on("crop_save", ({ data }) => saved.push(data.url));
  const picture = game.find("ImageCrop/picture");
  await game.drag("gestures", { by: { x: 300, y: 100 } });
  await game.drag("gestures", { by: { x: 300 } });
  await game.settle();
  // The square picture fills the frame's height of 440 and is 140 wider than the frame. Centred,
  // it can move 70 to either side, so two drags of 300 end at 70, and the vertical drag ends at 0.
  expect([picture.width, picture.height, picture.x, Math.abs(picture.y)].map(Math.round)).toEqual([
    440,
    440,
    (440 - 300) / 2,
    0,
  ]);

  // A zoom stays while it covers the frame.
  for (const [apart, scale] of [
    [200, 2],
    [50, 1],
  ] as const) {
    const { touches } = game.engine;
    const { x, y } = game.find("gestures").worldPosition;
    touches.start(1, { x, y });
    touches.start(2, { x: x + 90, y });
    // The first move puts the fingers 100 apart. Going on to 200 doubles the scale to 2; in the
    // second pass 50 / 100 halves it to 1 again.
    for (const way of [100, apart]) touches.move(2, { x: x + way, y });
    touches.end(2, { x: x + apart, y });
    touches.end(1, { x, y });
    await game.settle();
    expect(picture.scale).toBe(scale);
  }

  game.faults.plan("/config_api/get_wx_oss_token", { refuse: { code: 500, msg: "忙" }, times: 1 });
  await game.tap("完成");
  // The refused token leaves the page open with nothing saved, so the player can press the button
  // again.
  expect([saved, game.top]).toEqual([[], "ImageCrop"]);
  await game.tap("完成", { times: 2 });
  await game.until(() => game.top !== "ImageCrop");
  expect(saved).toHaveLength(1);
  const file = game.world.uploads.get(saved[0]!.split("/upload/")[1]!)!;
  // A PNG holds its width at byte 16 and its height at byte 20, both big-endian, which is how
  // `getUint32` reads by default.
  const header = new DataView(file.content.buffer);
  expect([file.type, header.getUint32(16), header.getUint32(20)]).toEqual(["image/png", 600, 880]);
});
