import { shared, withRetries } from "../assets/flights";
import { inTime } from "../inTime";
import { request } from "./network";
import { errorOf, runtime } from "./runtime";

/** The folder of each subpackage lies in this one. */
export const SUBPACKAGES = "sub";
/** All that the way to the home page needs beyond the first scene. */
export const WAY_IN = "Start";
/** All other scripts, and the pictures that features share. */
export const BEYOND = { scripts: "Scripts", pictures: "Common" };
export const LETTERS = "Letters";
/** The round typeface comes whole when the player is at home; until then there are the letters of the way in. */
export const FONTS = {
  figures: `${SUBPACKAGES}/${WAY_IN}/figures.ttf`,
  letters: `${SUBPACKAGES}/${WAY_IN}/letters.ttf`,
  allLetters: `${SUBPACKAGES}/${LETTERS}/letters.ttf`,
};
const RETRIES = 2;
const LONGEST_SILENCE_MS = 15_000;
/** Milliseconds after which a host that has loaded a subpackage will not run its script any more. */
const LATEST_START_MS = 5000;

const { packageScripts } = globalThis;
const present = new Set<string>();

/** A subpackage's scripts and files cannot be read before it is loaded. */
export async function loadSubpackage(name: string): Promise<void> {
  if (present.has(name)) return;
  await shared(`subpackage ${name}`, () =>
    withRetries(RETRIES, () => fetchSubpackage(name).then(() => runScript(name))).catch(
      (failure: unknown) => {
        throw errorOf(failure);
      },
    ),
  );
  present.add(name);
}

/** A host runs it before it says that the subpackage is loaded, or soon after, or leaves it to the game. */
async function runScript(name: string): Promise<void> {
  if (!packageScripts || packageScripts.has(name)) return;
  let failure: unknown = new Error(`The host has not run the script of ${name}`);
  try {
    packageScripts.start?.(name);
  } catch (refusal) {
    failure = refusal;
  }
  await inTime(packageScripts.arrival(name), LATEST_START_MS, () => errorOf(failure));
}

/** A host may never answer, so it is asked anew when it has told no progress for a while. */
function fetchSubpackage(name: string): Promise<void> {
  const early = name === WAY_IN && packageScripts?.early;
  if (early) packageScripts.early = undefined;
  return new Promise((resolve, reject) => {
    let limit: ReturnType<typeof setTimeout> | undefined;
    const giveUp = () => (packageScripts?.has(name) ? resolve() : reject(new Error(`${name} does not load`)));
    const wait = () => {
      clearTimeout(limit);
      limit = setTimeout(giveUp, LONGEST_SILENCE_MS);
    };
    wait();
    if (early) early.then(() => resolve(), reject);
    else
      runtime()
        .loadSubpackage({ name, success: () => resolve(), fail: reject })
        ?.onProgressUpdate?.(wait);
  });
}

/** Fetches the subpackage that the file lies in, if it does. */
export async function makeReadable(url: string): Promise<void> {
  const [top, name] = url.split("/");
  if (top === SUBPACKAGES && name) await loadSubpackage(name);
}

/** From the web, the package or the player's own files. */
export async function loadBytes(url: string): Promise<ArrayBuffer> {
  if (!/^https?:\/\//.test(url)) {
    await makeReadable(url);
    return runtime().getFileSystemManager().readFileSync(url);
  }
  const { statusCode, data } = await request(url, {}, "arraybuffer");
  if (statusCode !== 200) throw new Error(`${url} answers ${statusCode}`);
  return data as ArrayBuffer;
}
