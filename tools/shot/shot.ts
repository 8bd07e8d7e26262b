/*
 * Takes the pictures asked for on the command line and writes them as PNG files. shot reads the
 * options, opens a snapshot of the sources and a browser, and lets the first studio find the
 * subjects; then one or two studios work through every pair of subject and size. Photos are
 * gathered by job and saved singly or as sheets once all jobs are done. A failed subject is
 * reported and sets the exit code, but the others still run.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from "node:fs";
import { dirname, join, resolve } from "node:path";
import { parseArgs } from "node:util";
import type { Size } from "engine";
import { launchBrowser } from "../dev/browser";
import { root } from "../dev/install.mjs";
import { MAKE_DO } from "./makeDo";
import { makeSheet, PER_SHEET, SHEET_SCALE, type Photo } from "./sheet";
import { Snapshot } from "./snapshot";
import { Studio, type Outcome } from "./studio";
import { findSubjects, type Subject } from "./subjects";

const HELP = `npm run shot -- <what> …
  what: a moment ("Mode poor"), a view with all its moments (Mode), a pattern ("Gift*"), a bundle (Match),
        a group (home), a path below client/, a prefab alone (Home/Prefab/Mode/Mode), or gallery
  --sheet              side by side, ${PER_SHEET} to a file
  --size 390x844       in logical pixels (375x667); "both" takes these two
  --long               in a world of the longest names and nine-digit purses
  --params '{"a":1}'   opens the view or prefab with these, in place of its moments
  --tap <text or node> tapped before the picture is taken; may be given several times
  --wait 500           milliseconds of the game's time before the picture is taken
  --out file.png       (a new folder in shots/)`;

const SIZES = ["375x667", "390x844"];
/** Pages at work at once. Each keeps about two cores busy. */
const STUDIOS = 2;

export async function shot(args: string[]): Promise<void> {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      sheet: { type: "boolean", default: false },
      size: { type: "string", default: SIZES[0]! },
      long: { type: "boolean", default: false },
      params: { type: "string" },
      tap: { type: "string", multiple: true, default: [] },
      wait: { type: "string", default: "0" },
      out: { type: "string" },
      help: { type: "boolean" },
    },
  });
  const sizes = (values.size === "both" ? SIZES : [values.size]).map(sizeOf);
  // A size that cannot be read ends up as 0 or NaN, and both bring up the help before anything is
  // opened.
  if (!positionals.length || sizes.some(({ width, height }) => !width || !height)) return fail(HELP);
  const extras = {
    params: values.params && JSON.parse(values.params),
    hasLongNames: values.long,
    taps: values.tap,
    wait: Number(values.wait),
  };

  const [snapshot, browser] = await Promise.all([Snapshot.open(), launchBrowser()]);
  const scale = values.sheet ? SHEET_SCALE : 2;
  const openStudio = () => Studio.open(browser, snapshot, scale);
  // The running snapshot keeps every file it has served successfully, so trying again with it
  // would meet the same mixture. A new one reads the sources afresh.
  const retake = async (subject: Subject, size: Size) => {
    const fresh = await Snapshot.open();
    const studio = await Studio.open(browser, fresh, scale);
    const outcome = await studio.take(subject, size, extras);
    await studio.close();
    fresh.close();
    return outcome;
  };
  try {
    const first = await openStudio();
    // With --params no moment files are passed on, since the parameters take the place of the
    // moments.
    const catalogue = (files: string[]) => first.catalogue(values.params ? [] : files);
    const subjects = await findSubjects(positionals, catalogue, values.sheet);
    // Errors from gathering the catalogue are only warned of and leave the exit code alone.
    for (const error of first.takeErrors()) console.warn(error);

    const jobs = sizes.flatMap((size) => subjects.map((subject) => ({ subject, size })));
    const taken: Photo[][] = [];
    // All studios draw from this one iterator, so each job is taken once and a quick studio simply
    // takes more.
    const waiting = jobs.entries();
    const work = async (studio: Studio) => {
      for (const [index, { subject, size }] of waiting) {
        let outcome = await studio.take(subject, size, extras);
        if (isTorn(outcome)) outcome = await retake(subject, size);
        // Jobs may finish out of order; storing by index keeps the photos in the order of the
        // jobs.
        taken[index] = outcome.photos;
        report(subject.name, outcome);
      }
    };
    // Three jobs or fewer stay with the first studio, four or more get one helper: ceil(4 / 3) - 1
    // = 1. With no jobs the length is -1, which Array.from treats as 0.
    const helpers = Math.min(STUDIOS, Math.ceil(jobs.length / 3)) - 1;
    await Promise.all([work(first), ...Array.from({ length: helpers }, () => openStudio().then(work))]);

    const files: [name: string, png: Buffer][] = [];
    for (const size of sizes) {
      // Compares objects, not numbers: the jobs hold the very size objects from sizes.
      const photos = taken.filter((_, index) => jobs[index]!.size === size).flat();
      const ending = sizes.length > 1 ? ` ${size.width}x${size.height}` : "";
      if (!values.sheet)
        files.push(...photos.map(({ title, png }): [string, Buffer] => [title + ending, png]));
      else {
        // With 8 to a sheet, ten photos of Mode give "Mode 1" with eight and "Mode 2" with two.
        for (let from = 0; from < photos.length; from += PER_SHEET) {
          const name = `${positionals[0]}${ending} ${from / PER_SHEET + 1}`;
          files.push([name, await makeSheet(browser, photos.slice(from, from + PER_SHEET))]);
        }
      }
    }
    save(files, values.out);
  } catch (error) {
    fail(error instanceof Error ? error.message : String(error));
  } finally {
    // The source server is a detached process and outlives this, ready for the next run.
    await browser.close();
    snapshot.close();
  }
}

/** Whether it may have failed because some of its files are from before a change and some from after. */
function isTorn({ errors, warnings }: Outcome): boolean {
  return (
    errors.length > 0 && [...errors, ...warnings].some((line) => line.includes("does not provide an export"))
  );
}

const told = new Set<string>();

/** Warnings may explain a failure; otherwise only those about the sources matter. Nothing is told twice in full. */
function report(name: string, { errors, warnings }: Outcome): void {
  const news = warnings.filter(
    (warning) => !told.has(warning) && (errors.length || warning.startsWith(MAKE_DO)),
  );
  // An error already told shrinks to its first line, yet still counts as a failure of this
  // subject.
  const reasons = errors.map((error) => (told.has(error) ? `${error.split("\n", 1)[0]} (as above)` : error));
  // Only now, after news and reasons are worked out; sooner, everything would pass for already
  // told.
  for (const line of [...errors, ...news]) told.add(line);
  if (errors.length) fail([`FAILED ${name}`, ...reasons, ...news].join("\n").replaceAll("\n", "\n  "));
  else for (const warning of news) console.warn(warning);
}

/** Each run has a folder of its own. Several files for one `out` are numbered. */
function save(files: [name: string, png: Buffer][], out?: string): void {
  if (!files.length) return;
  mkdirSync(out ? dirname(out) : `${root}shots`, { recursive: true });
  const time = new Date().toTimeString().slice(0, 5).replace(":", "");
  // mkdtempSync adds random characters, so two runs within the same minute get separate folders.
  const folder = out ? "" : mkdtempSync(`${root}shots/${time}-`);
  for (const [index, [name, png]] of files.entries()) {
    // Two files for a.png become a-1.png and a-2.png; a single file keeps the given name
    // unchanged.
    const numbered = files.length > 1 ? out?.replace(/(\.png)?$/, `-${index + 1}.png`) : out;
    const file = resolve(numbered ?? join(folder, `${name.replace(/[^\p{L}\p{N}]+/gu, "-")}.png`));
    writeFileSync(file, png);
    console.log(file);
  }
}

/**
 * "390x844" gives 390 and 844; "390" alone gives a height of 0, and letters give NaN.
 */
function sizeOf(text: string): Size {
  const [width = 0, height = 0] = text.split("x").map(Number);
  return { width, height };
}

function fail(message: string): void {
  console.error(message);
  // Unlike process.exit, this lets the remaining jobs and the closing of the browser go ahead.
  process.exitCode = 1;
}
