import type { Plugin, Rolldown } from "vite";

/** What the first scene shows, before all else that a player needs up to the home page, in the order in which he sees it. */
const order = [
  [/^FirstScene$/, /^FirstScene-art/],
  [
    ...[/^Scripts$/, /^(LoadScene|Common)$/, /^LoadScene-art/, /^Common-(art|light)/],
    ...[/^(Font|Animation|Prefab|Preload)$/, /^Preload-/, /^Home$/, /^styles/],
    // The letters of the loading and the home page: the typeface's last pieces hold the most frequent ones.
    /^(lilita-one-latin|zcool-kuaile-(11[5-9]|latin))-.*\.woff2$/,
    // They travel while the player signs in. Only who is new sees something else first.
    /^Home-(art|Spine|hangUp)/,
  ],
];

/** Keeps the line busy while the game's first scripts travel and run: what they ask for later is in the browser's cache. */
export const fetchAhead: Plugin = {
  name: "fetch-ahead",
  apply: "build",
  transformIndexHtml: {
    order: "post",
    handler: (html, { bundle = {}, path }) => {
      if (path !== "/index.html") return html;
      const groups = order.map((kinds) => filesOf(bundle, kinds));
      return [{ tag: "script", children: `(${ahead})(${JSON.stringify(groups)})`, injectTo: "head" }];
    },
  },
};

function filesOf(bundle: Rolldown.OutputBundle, kinds: RegExp[]): string[] {
  const files = Object.values(bundle);
  const namesOf = (file: (typeof files)[number]) => (file.type === "chunk" ? [file.name] : file.names);
  const found = kinds.flatMap((kind) => {
    const ofKind = files.filter((file) => namesOf(file).some((name) => kind.test(name)));
    if (!ofKind.length) throw new Error(`The page cannot fetch ${kind} ahead: no file has such a name`);
    return ofKind;
  });
  return [...new Set(found)].map(({ fileName }) => fileName);
}

/** Runs in the page, and begins when all but one of the first scripts are there. */
function ahead(groups: string[][]): void {
  const scripts = document.querySelectorAll<HTMLLinkElement>("[rel=modulepreload]");
  let missing = scripts.length;
  for (const script of scripts) {
    script.onload = () => {
      if (--missing !== 1) return;
      const addresses = groups.map((files) => files.map((file) => new URL(file, document.baseURI).href));
      // The page is too busy with the scripts to ask in time.
      const code = new Blob([`onmessage = ${fetchInTurn}`], { type: "text/javascript" });
      try {
        new Worker(URL.createObjectURL(code)).postMessage(addresses);
      } catch {
        // Where workers are forbidden, nothing comes ahead: the game asks for each file when it needs it.
      }
      // The graphics card takes its time to wake up. The game asks for the same context.
      document.querySelector("canvas")?.getContext("webgl2", { antialias: true, stencil: true });
    };
  }

  async function fetchInTurn({ data }: MessageEvent<string[][]>): Promise<void> {
    const fetchWhole = async (address: string) => (await fetch(address, { priority: "low" })).arrayBuffer();
    // Whoever needs a file that did not come asks again, and reports.
    for (const files of data) await Promise.allSettled(files.map(fetchWhole));
    close();
  }
}
