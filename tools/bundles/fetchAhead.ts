import type { Plugin, Rolldown } from "vite";

/** By their names, the files that a player needs up to the home page, in the order in which he sees them. */
export const wayIn = {
  first: [/^FirstScene-art/],
  loading: [
    ...[/^Scripts$/, /^(LoadScene|Common)$/, /^LoadScene-art/, /^Common-(art|light)/],
    ...[/^(Font|Animation|Prefab|Preload)$/, /^Preload-/, /^Home$/],
  ],
  /** They travel while the player signs in. Only who is new sees something else first. */
  home: [/^Home-(art|Spine|hangUp)/],
};

/** The letters of the loading and the home page: the typeface's last pieces hold the most frequent ones. */
const letters = [/^styles/, /^(lilita-one-latin|zcool-kuaile-(11[5-9]|latin))-.*\.woff2$/];

/** The first scene's pictures, then all else. */
const order = [wayIn.first, [...wayIn.loading, ...letters, ...wayIn.home]];

/** Keeps the line busy while the game's first scripts travel and run: what they ask for later is in the browser's cache. */
export const fetchAhead: Plugin = {
  name: "fetch-ahead",
  apply: "build",
  transformIndexHtml: {
    order: "post",
    handler: (html, { bundle = {}, path }) => {
      if (path !== "/index.html") return html;
      const groups = order.map((kinds) => filesOf(bundle, kinds));
      const children = `(${ahead})(${JSON.stringify(groups)})`;
      return { html: largestFirst(html, bundle), tags: [{ tag: "script", children, injectTo: "head" }] };
    },
  },
};

/** The page's own connection is open already, and the others take a while: the largest script travels on the first. */
function largestFirst(html: string, bundle: Rolldown.OutputBundle): string {
  const sizeOf = (tag: string) => {
    const file = Object.values(bundle).find(({ fileName }) => tag.includes(fileName));
    return file?.type === "chunk" ? file.code.length : 0;
  };
  const scripts = /(?:\s*<(?:script type="module"|link rel="modulepreload")[^>]*>(?:<\/script>)?)+/;
  return html.replace(scripts, (tags) =>
    tags
      .split(/(?=\s*<(?:script|link))/)
      .toSorted((a, b) => sizeOf(b) - sizeOf(a))
      .join(""),
  );
}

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

/** Runs in the page. The worker begins when all but one of the first scripts are there. */
function ahead(groups: string[][]): void {
  const addresses = groups.map((files) => files.map((file) => new URL(file, document.baseURI).href));
  const code = new Blob([`onmessage = ${fetchInTurn}`], { type: "text/javascript" });
  let worker: Worker | undefined;
  try {
    // The page is too busy with the scripts to ask in time, or to start it later.
    worker = new Worker(URL.createObjectURL(code));
    worker.onerror = () => (worker = undefined);
  } catch {
    // Where workers are forbidden, nothing comes ahead: the game asks for each file when it needs it.
  }
  const scripts = document.querySelectorAll<HTMLLinkElement>("[rel=modulepreload]");
  let missing = scripts.length;
  for (const script of scripts) {
    script.onload = () => {
      if (--missing !== 1) return;
      if (worker) begin(worker);
      // The graphics card takes its time to wake up. The game asks for the same context.
      document.querySelector("canvas")?.getContext("webgl2", { antialias: true, stencil: true });
    };
  }

  /** The game finds the first scene's pictures unpacked: see `engine/web/picturesAhead`. */
  function begin(worker: Worker): void {
    const pictures = addresses[0]!.map((address) => {
      const arrived = new Promise<ImageBitmap | null>((resolve) => {
        worker.addEventListener("message", ({ data }: MessageEvent<[string, ImageBitmap | null]>) => {
          if (data[0] === address) resolve(data[1]);
        });
        worker.addEventListener("error", () => resolve(null));
      });
      return [address, arrived] as const;
    });
    Object.assign(globalThis, { picturesAhead: new Map(pictures) });
    worker.postMessage(addresses);
  }

  async function fetchInTurn({ data: [pictures, ...others] }: MessageEvent<string[][]>): Promise<void> {
    const fetchWhole = async (address: string) => (await fetch(address, { priority: "low" })).blob();
    const unpack = async (address: string) => {
      const bitmap = await fetchWhole(address)
        .then(createImageBitmap)
        .catch(() => null);
      postMessage([address, bitmap], { transfer: bitmap ? [bitmap] : [] });
    };
    await Promise.all(pictures!.map(unpack));
    // Whoever needs a file that did not come asks again, and reports.
    for (const files of others) await Promise.allSettled(files.map(fetchWhole));
    close();
  }
}
