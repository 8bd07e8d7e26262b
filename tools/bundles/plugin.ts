import type { BundleManifest } from "engine/assets/manifest";
import { existsSync } from "node:fs";
import { basename, join, relative } from "node:path";
import type { Plugin } from "vite";
import { findMissing, holds } from "./addresses";
import { buildBundle, type BuiltBundle } from "./build";
import { cacheFolder, root } from "./cache";
import { filesOf, kindOf } from "./files";
import { bundleFolder, bundleFolders } from "./folders";

const list = "virtual:bundles";

/** Makes every folder of client/ a bundle: its pictures, sounds, files and prefabs load on demand. */
export function bundles(client = join(root, "client")): Plugin {
  const built = new Map<string, Promise<BuiltBundle>>();
  const sources = new Set<string>();

  function build(name: string): Promise<BuiltBundle> {
    let bundle = built.get(name);
    if (!bundle) {
      bundle = buildBundle(bundleFolder(name, client), name);
      built.set(name, bundle);
      bundle.then(
        (done) => done.sources.forEach((file) => sources.add(file)),
        () => built.delete(name),
      );
    }
    return bundle;
  }

  async function known(name: string) {
    const folder = bundleFolders(client).get(name);
    if (!folder) return null;
    const [{ manifest }, { prefabs }] = await Promise.all([build(name), filesOf(folder)]);
    return (path: string) => holds(manifest, prefabs, path);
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
      if (id === `\0${list}`) return listModule(client);
      if (id.startsWith(`\0${list}/`))
        return manifestModule((await build(id.slice(list.length + 2))).manifest);
      return null;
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
      const kind = file.startsWith(client) ? kindOf(file) : null;
      const listed = type !== "update" && (kind === "prefabs" || basename(file) === "index.ts");
      if (!sources.has(file) && !listed && (!kind || kind === "prefabs")) return;
      built.clear();
      const ours = [...this.environment.moduleGraph.idToModuleMap].filter(([id]) =>
        id.startsWith(`\0${list}`),
      );
      return [...modules, ...ours.map(([, module]) => module)];
    },
  };
}

async function listModule(client: string): Promise<string> {
  const lines = await Promise.all(
    [...bundleFolders(client)].map(async ([name, folder]) => {
      const { prefabs } = await filesOf(folder);
      const pages = Object.entries(prefabs).map(
        ([path, file]) => `${text(path)}: () => import(${text(file)})`,
      );
      const index = join(folder, "index.ts");
      const code = existsSync(index) ? `, code: () => import(${text(index)})` : "";
      const manifest = `() => import(${text(`${list}/${name}`)}).then((module) => module.default)`;
      return `${text(name)}: { manifest: ${manifest}, prefabs: { ${pages.join(", ")} }${code} }`;
    }),
  );
  return `export default {\n${lines.join(",\n")}\n};`;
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
  return `${imports.join("\n")}\nexport default {\n${body.join(",\n")}\n};`;
}

const text = JSON.stringify;
