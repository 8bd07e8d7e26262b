import type { BundleManifest } from "engine/assets/manifest";
import { existsSync } from "node:fs";
import { basename, join, relative } from "node:path";
import type { Logger, Plugin } from "vite";
import { findMissing } from "./addresses";
import { buildBundle } from "./build";
import { cacheFolder, root } from "./cache";
import { contentsOf, holds, type Contents } from "./contents";
import { filesOf, kindOf, recipeKindOf } from "./files";
import { bundleFolder, bundleFolders, clientFolder, settingsOf } from "./folders.mjs";

const list = "virtual:bundles";
const FIRST = "FirstScene";
/** A bundle that takes longer is being drawn, not just read from the cache. */
const SLOW_MS = 2000;

/**
 * Makes every folder of client/ a bundle: its pictures, sounds, files and prefabs load on demand, and are drawn
 * when they are first asked for. A broken recipe file stops the production build; a page or a test that runs from
 * the sources gets a warning and goes on without it.
 */
export function bundles(client = clientFolder, { withPreview = true } = {}): Plugin {
  const read = new Map<string, Promise<Contents>>();
  /** All that the recipes read so far import. */
  const sources = new Set<string>();

  function contents(name: string): Promise<Contents> {
    const reading =
      read.get(name) ??
      contentsOf(bundleFolder(name, client), name).then((found) => {
        const files = [...found.art, ...found.sounds, ...found.skeletons];
        for (const source of files.flatMap((file) => file.sources)) sources.add(source);
        if (found.faults.length > 0) read.delete(name);
        return found;
      });
    read.set(name, reading);
    return reading;
  }

  async function known(name: string) {
    if (!read.has(name) && !bundleFolders(client).has(name)) return null;
    const found = await contents(name);
    // The paths of a broken recipe file are unknown, so every path is accepted then.
    return (path: string) => found.faults.length > 0 || holds(found, path);
  }

  return {
    name: "bundles",
    enforce: "pre",

    config() {
      return { server: { watch: { ignored: [`${cacheFolder}/**`] } } };
    },

    resolveId(id) {
      return id === list || id.startsWith(`${list}/`) ? `\0${id}` : null;
    },

    async load(id) {
      if (id === `\0${list}`) return listModule(client, withPreview);
      if (!id.startsWith(`\0${list}/`)) return null;
      const [name = "", part] = id.slice(list.length + 2).split("/");
      if (part) return prefabsModule(client, name);
      const building = contents(name).then(buildBundle);
      if (this.environment.mode === "dev") void tellIfSlow(building, name, this.environment.logger);
      const { manifest, faults } = await building;
      if (faults.length > 0 && this.environment.mode === "build") this.error(faults.join("\n"));
      for (const fault of faults) console.warn(`Broken recipe: ${fault}`);
      return manifestModule(manifest);
    },

    /** An address of something that does not exist stops the build, instead of leaving a hole on the screen. */
    async transform(code, id) {
      const file = id.split("?")[0]!;
      const checked = [client, join(root, "e2e")].some((folder) => file.startsWith(folder));
      // Tests name what is not there on purpose.
      if (!checked || !/(?<!\.test)\.tsx?$/.test(file)) return;
      for (const { message, line, column } of await findMissing(code, known)) {
        this.error({
          message: `${relative(root, file)}:${line}: ${message}`,
          id: file,
          loc: { file, line, column },
        });
      }
    },

    /** A changed recipe or asset, or one that came or went, loads the page anew. */
    hotUpdate({ type, file, modules }) {
      const inClient = file.startsWith(client);
      const kind = inClient ? kindOf(relative(client, file)) : null;
      const listed = type !== "update" && (kind === "prefabs" || basename(file) === "index.ts");
      const isAsset = (kind && kind !== "prefabs") || recipeKindOf(file) || basename(file) === "bundle.json";
      if (!sources.has(file) && !(inClient && (listed || isAsset))) return;
      read.clear();
      const ours = [...this.environment.moduleGraph.idToModuleMap].filter(([id]) =>
        id.startsWith(`\0${list}`),
      );
      return [...modules, ...ours.map(([, module]) => module)];
    },
  };
}

async function tellIfSlow(building: Promise<unknown>, name: string, logger: Logger): Promise<void> {
  const start = Date.now();
  const timer = setTimeout(() => logger.info(`  Drawing the pictures and sounds of ${name} …`), SLOW_MS);
  await Promise.allSettled([building]);
  clearTimeout(timer);
  const ms = Date.now() - start;
  if (ms > SLOW_MS)
    logger.info(`  ${name} is drawn (${Math.round(ms / 1000)} s), and kept for the next time.`);
}

/**
 * Every player downloads this list before the first picture, so what the bundles hold comes with their manifests. Only
 * that of the first scene is at hand.
 */
function listModule(client: string, withPreview: boolean): string {
  const isWanted = (folder: string) => withPreview || !folder.startsWith(join(client, "preview"));
  const lines = [...bundleFolders(client)]
    .filter(([, folder]) => isWanted(folder))
    .map(([name, folder]) => {
      const index = join(folder, "index.ts");
      const code = basename(folder) === name && existsSync(index) ? `, () => import(${text(index)})` : "";
      const manifest = name === FIRST ? "async () => first" : `() => import(${text(`${list}/${name}`)})`;
      return `${text(name)}: source(${manifest}${code})`;
    });
  return `import * as first from ${text(`${list}/${FIRST}`)};
const source = (open, code) => ({
  code,
  prefabs: {},
  async manifest() {
    const { default: manifest, prefabs } = await open();
    Object.assign(this.prefabs, prefabs);
    return manifest;
  },
});
export default {\n${lines.join(",\n")}\n};`;
}

/** Apart from the manifest, for whoever asks what there is without having it drawn. */
async function prefabsModule(client: string, name: string): Promise<string> {
  const folder = bundleFolder(name, client);
  const prefabs = basename(folder) === name ? await ownPrefabs(folder) : memberPrefabs(folder, name);
  return `export default {\n${prefabs.join(",\n")}\n};`;
}

async function ownPrefabs(folder: string): Promise<string[]> {
  const { prefabs } = await filesOf(folder);
  return Object.entries(prefabs).map(([path, file]) => `${text(path)}: () => import(${text(file)})`);
}

/** One function of the family makes them all, from the name of the member and the path. */
function memberPrefabs(folder: string, name: string): string[] {
  const maker = `import(${text(join(folder, "members.prefabs.tsx"))})`;
  const made = (path: string) => `({ default: module.default(${text(name)}, ${text(path)}) })`;
  const paths = settingsOf(folder).members[name]!.map((path) => path.replaceAll("*", name));
  return paths.map((path) => `${text(path)}: () => ${maker}.then((module) => ${made(path)})`);
}

/** The files go through the usual import of an address, which is right for the dev server, the build and tests. */
function manifestModule(manifest: BundleManifest): string {
  const imports: string[] = [];
  const address = (file: string) => {
    imports.push(`import file${imports.length} from ${text(`${file}?url&no-inline`)};`);
    return `file${imports.length - 1}`;
  };
  const table = <T extends { url: string }>(items: Record<string, T>) =>
    Object.entries(items).map(
      ([path, { url, ...rest }]) => `${text(path)}: { ...${text(rest)}, url: ${address(url)} }`,
    );
  const { name, sheets, frames, sounds, files, skeletons = {} } = manifest;
  const triples = Object.entries(skeletons).map(([path, { json, atlas, picture }]) => {
    const urls = `json: ${address(json)}, atlas: ${address(atlas)}, picture: ${address(picture)}`;
    return `${text(path)}: { ${urls} }`;
  });
  const body = [
    `name: ${text(name)}`,
    `sheets: [${sheets.map(address).join(", ")}]`,
    `frames: ${text(frames)}`,
    `sounds: { ${table(sounds).join(", ")} }`,
    `files: { ${table(files).join(", ")} }`,
    `skeletons: { ${triples.join(", ")} }`,
  ];
  const prefabs = `export { default as prefabs } from ${text(`${list}/${name}/prefabs`)};`;
  return `${imports.join("\n")}\n${prefabs}\nexport default {\n${body.join(",\n")}\n};`;
}

const text = JSON.stringify;
