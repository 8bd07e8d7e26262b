import { join } from "node:path";
import { rolldown } from "rolldown";
import { GAME_PAGE } from "client/FirstScene/scripts/native/startPage";
import { clientFolder } from "../bundles/folders.mjs";
import type { Compiled } from "./compile";

/** The page that the native app opens. */
export const START_PAGE = "index.html";

/** The notice shows only where the check of many files takes long. The game removes it. */
const PAGE = `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <link rel="icon" href="data:," />
    <style>
      body { background: #ffe9c4 }
      #notice { position: fixed; inset: 0; margin: 45vh 0 0; text-align: center; font: 17px sans-serif; color: #5a3416;
        visibility: hidden; animation: notice 0s 1s forwards }
      button { margin: 24px; padding: 12px 44px; border: 0; border-radius: 12px; font: bold 19px sans-serif;
        color: #fff; background: #ff9420 }
      @keyframes notice { to { visibility: visible } }
    </style>
  </head>
  <body>
    <p id="notice">正在准备游戏…</p>
    <script>{code}</script>
  </body>
</html>
`;

/** Puts the start page before the game's own, with its script inside, so that it depends on no other file. */
export async function withStartPage(compiled: Compiled): Promise<Compiled> {
  const bundle = await rolldown({
    input: join(clientFolder, "main.start.ts"),
    tsconfig: true,
    transform: { target: "es2021" },
    logLevel: "silent",
  });
  const { code } = (await bundle.generate({ format: "iife", minify: true })).output[0];
  const page = PAGE.replace("{code}", () => code.replaceAll("</", "<\\/"));
  const game = compiled.get(START_PAGE)!;
  return new Map(compiled).set(GAME_PAGE, game).set(START_PAGE, { content: page });
}
