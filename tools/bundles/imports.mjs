import { basename, join, relative } from "node:path";
import { bundleFolders, clientFolder, GROUPS, settingsOf } from "./folders.mjs";

// Who may import whom, for the lint and for the production build. Only static imports of values count: types
// leave no trace, and `import()` loads late.

/** What everything stands on. Each may import those before it. */
const GROUND = ["FirstScene", "Scripts", "Common"];

/** Tests, moments and their helpers. */
export const forTests = /(^|\/)testing(\.tsx?$|\/)|\.(test|soak|moments)\.tsx?$/;

/** Recipes, which run in the build only. */
const recipe = /[/.](art|sounds|skeletons)(\.ts)?$/;

/**
 * Why the one file may not import the other; null where it may.
 *
 * @param {string} from
 * @param {string} to with or without its ending
 * @returns {string | null}
 */
export function objection(from, to, client = clientFolder) {
  const [user, used] = [placeOf(from, client), placeOf(to, client)];
  if (forTests.test(user.path) || user.group === "preview") return null;
  if (recipe.test(from) && recipe.test(to)) return null;
  if (user.top === "engine")
    return ["client", "server"].includes(used.top) ? "The engine knows nothing of the game." : null;
  if (user.top !== "client") return null;
  if (used.top === "server") return "The client may import only types from the server.";
  if (!used.bundle) return null;

  if (basename(from) === "boot.ts" && !GROUND.includes(used.bundle)) {
    return `Every player downloads a boot.ts and all it imports. Use late(() => import(…)).`;
  }
  if (user.bundle === used.bundle) return null;
  if (!user.group) {
    // The first scene's prefabs are made of the same blocks as all others.
    const reach = from.endsWith(".tsx") ? GROUND.length : GROUND.indexOf(user.bundle ?? "");
    if (GROUND.slice(0, reach).includes(used.bundle)) return null;
    return `${user.bundle} loads before ${used.bundle}. Use a type, late(() => import(…)) or client/Scripts/hooks.`;
  }
  if (GROUND.includes(used.bundle) || used.group === "start") return null;
  if (ancestorsOf(user.bundle ?? "", client).has(used.bundle)) return null;
  return `${used.bundle} is not among the "parents" in ${user.bundle}/bundle.json. Use a type or late(() => import(…)), or move what both need to client/Scripts or client/Common.`;
}

/**
 * @param {string} file
 * @param {string} client
 */
function placeOf(file, client) {
  const path = relative(join(client, ".."), file);
  const [top = "", first = "", second] = path.split("/");
  if (top !== "client") return { path, top };
  if (GROUPS.includes(first)) return { path, top, group: first, bundle: second };
  return { path, top, bundle: GROUND.includes(first) ? first : undefined };
}

/**
 * @param {string} bundle
 * @param {string} client
 */
function ancestorsOf(bundle, client) {
  const folders = bundleFolders(client);
  const line = new Set([bundle]);
  for (const name of line) {
    const folder = folders.get(name);
    for (const parent of folder ? settingsOf(folder).parents : []) line.add(parent);
  }
  return line;
}
