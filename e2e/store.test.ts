/*
 * Opens views of the built page directly through its `uiManager` and plays two stories: a purchase
 * of diamonds, and a picture that is cropped and uploaded as a banner. Both compare what the page
 * shows with what the server holds. `openView` first waits for the start view and the end of the
 * transition, so the view opens on a page that has settled.
 */
import { expect, test } from "vitest";
import { Resvg } from "@resvg/resvg-js";
import { Nests, SEEDED_COUPLE } from "server/features/couples/nests";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const BUYER = 10_000_001;

const STORE = "Canvas/BaseLayer/Store";
const NEST = "Canvas/BaseLayer/LoverHome/content/nest";
const CROP = "Canvas/BaseLayer/ImageCrop";

async function openView(uid: number, view: string, params: object, isBlank = true): Promise<GamePage> {
  const page = await openPage({ query: { uid }, isBlank });
  await page.appears("Canvas/BaseLayer/TabRoot");
  await page.disappears("Transition");
  // `then(Boolean)` leaves a plain true or false to send back, where the opened view itself is no
  // simple data.
  await page.page.evaluate(
    `client.services.uiManager.open("${view}", ${JSON.stringify(params)}).then(Boolean)`,
  );
  return page;
}

test("diamonds are bought, credited once and shown in the store's purse", async () => {
  // Read before the purchase, as the base for both checks: from 100 the purse must go to 280, and
  // a double credit would make 460.
  const { diamond } = game.world.players.get(BUYER);
  const page = await openView(BUYER, "Store", { tab: "Resource" });
  await page.tap(`${STORE}/content/Resource/inside/shelves/content/diamonds/packs/diamond_180`);
  await page.tap("Canvas/PopupLayer/RewardAlert/dialog/receive");

  const texts = () =>
    page.page.evaluate<string[]>(`client.find("${STORE}").all("Label").map((label) => label.text)`);
  await page.until(async () => (await texts()).includes(String(diamond + 180)), "the new balance");
  expect(game.world.players.get(BUYER).diamond).toBe(diamond + 180);
});

test("the framed part of a chosen picture becomes the nest's banner, upright and in the banner's size", async () => {
  // Twice as wide as the frame. Its right half is green above and blue below.
  const fields = `<path d="M0 0H636V440H0Z" fill="#f00"/><path d="M636 0H1272V220H636Z" fill="#0f0"/><path d="M636 220H1272V440H636Z" fill="#00f"/>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="1272" height="440">${fields}</svg>`;
  const [uid] = SEEDED_COUPLE;
  const page = await openView(uid, "LoverHome", { uid }, false);
  const buffer = new Resvg(svg).render().asPng();
  // Listening takes a moment to begin, so it starts well before the click.
  page.page.on("filechooser", (chooser) =>
    chooser.setFiles({ name: "us.png", mimeType: "image/png", buffer }),
  );
  await page.tap(`${NEST}/slot/LoverManage/line/settings`);
  const sheet = "Canvas/BaseLayer/ActionSheet/OptionSlot";
  // The options are hit by place. In a sheet 200 high the third one spans 100 to 150, and the
  // click goes to 125.
  const options = await page.appears(sheet);
  // The third of four options.
  await page.page.mouse.click(options.x + options.width / 2, options.y + (options.height * 2.5) / 4);

  await page.until(async () => (await page.appears(`${CROP}/picture`)).width > 600, "the picture");
  // Going left brings the right half into the frame. The picture has hardly any height to spare,
  // so a gap opened by the 40 down would show in the corner samples.
  await page.drag(`${CROP}/gestures`, { x: -180, y: 40 });
  await page.appears(`${CROP}/picture`);
  await page.tap(`${CROP}/footer/done`);

  const url = await page.until(async () => game.world.part(Nests).of(uid)!.background, "the upload");
  const png = Buffer.from(await (await fetch(url)).arrayBuffer());
  // A PNG begins with 8 bytes of signature, then 4 of length and 4 of type, so the width stands at
  // byte 16 and the height at 20.
  expect([png.readUInt32BE(16), png.readUInt32BE(20)], "its width and height").toEqual([750, 520]);
  // Both upper corners come first, then both lower ones. Green before blue therefore means
  // upright, and red in none means that the left half is out.
  const corners = [10, 510].flatMap((y) => [10, 740].map((x) => [x, y] as const));
  expect(await page.colorsAt(png, corners)).toEqual(["00ff00", "00ff00", "0000ff", "0000ff"]);

  await page.disappears(CROP);
  const banner = await page.appears(`${NEST}/header/banner`);
  // Looks at 0.7 of the banner's height, in the blue lower half, and is asked again until the new
  // picture has arrived.
  const shown = async () =>
    (await page.colorsAt(await page.screenshot(), [[6, banner.y + banner.height * 0.7]]))[0];
  await page.until(async () => (await shown()) === "0000ff", "the new banner");
});
