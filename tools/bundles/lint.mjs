import { existsSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { clientFolder } from "./folders.mjs";
import { forTests, objection } from "./imports.mjs";

const root = dirname(clientFolder);
/** Before the first scene has ended there is no server, and one module turns the device's time into the server's. */
const hearsServer = /^client\/(?!FirstScene\/|Scripts\/Service\/serverTime\.ts)/;
const CLOCK =
  "A phone's clock and time zone are not the server's. Compare with serverNow(), show by ServerDate, and measure intervals by deviceNow().";

/**
 * @typedef {{ source?: { value: string } | null, importKind?: string, exportKind?: string }} Statement
 * @typedef {{ filename: string, report(problem: { node: Statement, message: string }): void }} Context
 */

/** The lint rules "bundles/imports" and "bundles/clock". */
export default {
  meta: { name: "bundles" },
  rules: {
    clock: {
      /** @param {Context} context */
      create(context) {
        if (!hearsServer.test(relative(root, context.filename)) || forTests.test(context.filename)) return {};
        /** @param {{ name?: string } & Statement} node */
        const check = (node) => node.name === "Date" && context.report({ node, message: CLOCK });
        return {
          /** @param {{ callee: Statement }} node */
          NewExpression: ({ callee }) => check(callee),
          /** @param {{ object: Statement }} node */
          MemberExpression: ({ object }) => check(object),
        };
      },
    },
    imports: {
      /** @param {Context} context */
      create(context) {
        const from = context.filename;
        /** @param {Statement} node */
        const check = (node) => {
          if (!node.source || (node.importKind ?? node.exportKind) === "type") return;
          const to = pathOf(node.source.value, from);
          const message = to && (objection(from, to) ?? serverObjection(from, to));
          if (message) context.report({ node, message });
        };
        return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
      },
    },
  },
};

/**
 * Null for a package.
 *
 * @param {string} name
 * @param {string} from
 */
function pathOf(name, from) {
  if (name.startsWith(".")) return join(dirname(from), name);
  return /^(client|server)\//.test(name) ? join(root, name) : null;
}

/**
 * @param {string} from
 * @param {string} to
 */
function serverObjection(from, to) {
  if (!from.startsWith(join(root, "server")) || forTests.test(from) || !to.startsWith(clientFolder))
    return null;
  return isPlain(to)
    ? null
    : "The server may import only types and plain modules: this one needs the engine or a store.";
}

/** Both sides read their addresses and keys here. */
const settings = join(clientFolder, "FirstScene/scripts/Settings");

/**
 * @param {string} module
 * @returns {boolean}
 */
function isPlain(module, seen = new Set([settings])) {
  const file = [".ts", ".tsx", "/index.ts"].map((ending) => module + ending).find(existsSync);
  if (!file || seen.has(module)) return true;
  seen.add(module);
  const imports = readFileSync(file, "utf8").matchAll(/^(?:import|export) (?!type )[^;=]*?from "(.+)";/gm);
  return [...imports].every(([, name = ""]) => {
    const path = pathOf(name, file);
    return path ? isPlain(path, seen) : name !== "engine" && name !== "mobx";
  });
}
