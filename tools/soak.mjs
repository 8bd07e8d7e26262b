// npm run soak -- [part of a file's path]… [--seeds 1000] [--seeds 201-400] [--seed 17] [--cores 4]
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { availableParallelism, tmpdir } from "node:os";
import { join, relative } from "node:path";
import { parseArgs } from "node:util";
import { installPackages, root } from "./dev/install.mjs";
import { step, stop } from "./dev/steps.mjs";

/**
 * An unknown option throws. Values arrive as text, so even `--seed 0` counts as given.
 */
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { seed: { type: "string" }, seeds: { type: "string" }, cores: { type: "string" } },
});
/**
 * One worker for each run, since `soak` gets its speed from starting several runs side by side.
 * The positionals go on to vitest, which picks the files whose paths contain them.
 */
const vitest = ["vitest", "run", "--project=unit", "--maxWorkers=1", ...positionals];

installPackages();
// A single seed goes before `--seeds` and `--cores`: it runs as the only share, with live output
// and no report.
if (values.seed) {
  const env = { SOAK_SHARE: "1/1", SOAK_SEED: values.seed };
  if (!(await step(`seed ${values.seed}`, vitest, { live: true, env }))) stop("the seed fails");
} else await soak(Number(values.cores ?? availableParallelism()));

/** @param {number} cores Each runs every file, with its own share of the seeds. */
async function soak(cores) {
  const folder = mkdtempSync(join(tmpdir(), "soak-"));
  // A report for each share, so that runs going on at once don't write over each other.
  const reports = Array.from({ length: cores }, (_, index) => join(folder, `${index}.json`));
  const passed = await Promise.all(
    reports.map((report, index) => {
      // Shares count from 1: with 4 cores they are 1/4 to 4/4.
      const env = { SOAK_SHARE: `${index + 1}/${cores}`, SOAK_SEEDS: values.seeds ?? "" };
      return step(`share ${env.SOAK_SHARE}`, [...vitest, "--reporter=json", `--outputFile=${report}`], {
        env,
      });
    }),
  );
  /** @type {import("vitest/reporters").JsonTestResult[]} */
  const files = reports.flatMap((report) => JSON.parse(readFileSync(report, "utf8")).testResults);
  // The reports have been read into `files` by now, so nothing needs the folder any more.
  rmSync(folder, { recursive: true });
  // A file that can't even load fails alike in every share. The set prints such a line once.
  for (const line of new Set(files.flatMap(failuresOf))) console.error(line);
  const tests = files.flatMap((file) => file.assertionResults);
  console.log(`${tests.filter(({ status }) => status === "passed").length} runs passed`);
  tellWalks(tests.flatMap(({ meta }) => meta.walk ?? []));
  // Kept for later, so that a failed test is what stops the script first, after all the tallies
  // are printed.
  const areCasesMet = tellCases(files);
  if (!passed.every(Boolean)) stop("see the failures above");
  // Fewer seeds than a file asks for need not meet every case.
  if (!areCasesMet && !values.seeds) stop("some cases have never occurred");
}

/** @param {import("vitest/reporters").JsonTestResult[]} files Each file comes once for every core. */
function tellCases(files) {
  let areAllMet = true;
  for (const path of new Set(files.map(({ name }) => name))) {
    // Puts the shares of one file together again, as a case may have occurred in any of them.
    const tests = files.filter(({ name }) => name === path).flatMap((file) => file.assertionResults);
    const runs = tests.flatMap(({ meta }) => meta.cases ?? []);
    if (!runs[0]) continue;
    const { wanted } = runs[0];
    // Missed means met by no run: if a, b and c are wanted and two runs met a, and a with c, then
    // b is missed and 2 of 3 occurred. The list of wanted cases is read from the first run, so a
    // file's runs must agree on it.
    const missed = wanted.filter((one) => !runs.some(({ met }) => met.includes(one)));
    console.log(
      `${relative(root, path)}: ${wanted.length - missed.length} of ${wanted.length} cases occurred`,
    );
    if (missed.length) console.log(`Never occurred: ${missed.join(", ")}`);
    // Once false it stays false, but the loop goes on to tell about the remaining files.
    areAllMet &&= !missed.length;
  }
  return areAllMet;
}

/** @param {{ seconds: number, taps: number, reached: string[], missed: string[] }[]} walks */
function tellWalks(walks) {
  if (!walks[0]) return;
  const reached = new Set(walks.flatMap((walk) => walk.reached));
  // What the first walk missed, less what any walk reached. If the first saw A and missed B and C,
  // and another saw B, only C remains: 2 of 3 views. This needs walks that know the same views.
  const missed = walks[0].missed.filter((view) => !reached.has(view));
  const hours = walks.reduce((sum, { seconds }) => sum + seconds / 3600, 0);
  const taps = walks.reduce((sum, walk) => sum + walk.taps, 0);
  console.log(`${walks.length} walks took ${hours.toFixed(1)} hours of play and ${taps} taps`);
  console.log(`They reached ${reached.size} of ${reached.size + missed.length} views`);
  if (missed.length) console.log(`Not reached: ${missed.join(" ")}`);
}

/** @param {import("vitest/reporters").JsonTestResult} file */
function failuresOf({ name, message, assertionResults }) {
  const path = relative(root, name);
  const seeds = assertionResults
    .filter(({ status }) => status === "failed")
    .map(({ fullName, title, failureMessages }) => {
      // Only the first line of the first message, without the stack.
      const [reason] = (failureMessages?.[0] ?? "").split("\n");
      // The title becomes the option, so a test called "seed 17" gives a command that runs just
      // that seed again.
      return `✗ ${fullName}: ${reason}\n    npm run soak -- ${path} --${title}`;
    });
  // `message` speaks for the file as a whole, so it goes before its failed seeds.
  return message ? [`✗ ${path}: ${message}`, ...seeds] : seeds;
}
