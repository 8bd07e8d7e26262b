import { readFileSync } from "node:fs";
import { relative } from "node:path";
import { firstWord } from "testing/moments";
import { listFiles } from "../bundles/files";
import { bundleFolders, clientFolder } from "../bundles/folders.mjs";
import { root } from "../dev/install.mjs";

/** Something to take pictures of. */
export type Subject =
  | { kind: "moment"; name: string; file: string }
  | { kind: "view"; name: string; bundle: string }
  | { kind: "prefab"; name: string; address: string };

/** Asks the page for the moments in these files, and for all views that are built. */
export type Catalogue = (files: string[]) => Promise<Subject[]>;

/**
 * What the words of a command line stand for: a moment's name, a view's, a bundle or group, a path below client/,
 * a prefab's address, or a pattern with `*` over names. Some bundles and views share a name: `foldersFirst` decides.
 */
export async function findSubjects(
  words: string[],
  catalogue: Catalogue,
  foldersFirst: boolean,
): Promise<Subject[]> {
  const files = (await listFiles(clientFolder)).filter((file) => file.endsWith(".moments.ts"));
  const folders = bundleFolders();
  const found = new Map<string, Subject>();
  for (const word of words) {
    const subjects = await subjectsOf(word);
    if (!subjects.length) throw new Error(`No moment, built view, bundle or group is called ${word}`);
    for (const subject of subjects) found.set(JSON.stringify(subject), subject);
  }
  return [...found.values()];

  async function subjectsOf(word: string): Promise<Subject[]> {
    if (word === "gallery") return [{ kind: "prefab", name: word, address: "Gallery|Gallery" }];
    const [bundle = "", ...path] = word.split(/[/|]/);
    if (folders.has(bundle) && path.at(-1)) {
      return [{ kind: "prefab", name: path.at(-1)!, address: `${bundle}|${path.join("/")}` }];
    }
    const folder = folders.get(bundle) ?? `${clientFolder}/${word.replace(/^client\/|\/$/g, "")}`;
    const isInside = (file = "") => `${file}/`.startsWith(`${folder}/`);
    const pattern = new RegExp(`^${word.split("*").map(escape).join(".*")}( |$)`);
    // Only files that can matter are loaded: somebody may be in the middle of writing another.
    const pieces = firstWord(word).split("*");
    const mentions = (file: string) => pieces.every((piece) => readFileSync(file, "utf8").includes(piece));
    // A family puts the names of its moments together, so that no file spells them out.
    const likely = files.filter((file) => isInside(file) || mentions(file));
    const wanted = likely.length
      ? likely
      : files.filter((file) => readFileSync(file, "utf8").includes("fromEntries"));
    const all = await catalogue(wanted.map((file) => relative(root, file)));
    const promised = new Set(all.filter(({ kind }) => kind === "moment").map(({ name }) => firstWord(name)));
    const subjects = all.filter(({ kind, name }) => kind === "moment" || !promised.has(name));
    const named = subjects.filter(({ name }) => pattern.test(name));
    // A view whose moment lies in another folder would open here without its parameters.
    const hasMoment = (view: string) => files.some((file) => readFileSync(file, "utf8").includes(view));
    const inside = subjects.filter((subject) =>
      subject.kind === "moment"
        ? isInside(root + subject.file)
        : subject.kind === "view" && isInside(folders.get(subject.bundle)) && !hasMoment(subject.name),
    );
    return !named.length || (foldersFirst && inside.length) ? inside : named;
  }
}

function escape(text: string): string {
  return text.replace(/[^\w\s]/g, (sign) => (sign < "\x7f" ? `\\${sign}` : sign));
}
