import { load } from "./dev/load.mjs";

// The page in e2e/bench puts the rows of its result into `window.bench` when it is done.
const { startPage } = await load("tools/dev/page.ts");
const { launchBrowser } = await load("tools/dev/browser.ts");
const { GamePage } = await load("e2e/gamePage.ts");
const { fullRoom } = await load("e2e/bench/fullRoom.ts");
const { diziViveBoard } = await load("e2e/bench/diziViveBoard.ts");
const { classicTable } = await load("e2e/bench/classicTable.ts");
const { rodUroTable } = await load("e2e/bench/rodUroTable.ts");
const { catTable } = await load("e2e/bench/catTable.ts");

const browser = await launchBrowser();
const address = await startPage({ frozen: true });
const game = await GamePage.open(browser, `${address}e2e/bench/index.html`, { patience: 180_000 });
try {
  const figures = await game.until(() => game.page.evaluate("window.bench"), "the results");
  await game.page.close();
  console.table([
    ...figures,
    await fullRoom(browser, address),
    await classicTable(browser, address),
    await diziViveBoard(browser, address),
    await catTable(browser, address),
    await rodUroTable(browser, address),
  ]);
} catch (error) {
  console.error(error.message);
  process.exitCode = 1;
}
await browser.close();
process.exit();
