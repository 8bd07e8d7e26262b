import { retry, shared } from "../assets/flights";
import { request } from "./network";
import { ask, errorOf, runtime } from "./runtime";

/** The folder of each subpackage lies in this one. */
export const SUBPACKAGES = "sub";
export const FONTS = { round: `${SUBPACKAGES}/Font/round.ttf`, figures: `${SUBPACKAGES}/Font/figures.ttf` };
const RETRIES = 2;

const present = new Set<string>();

/** A subpackage's scripts and files cannot be read before it is loaded. */
export async function loadSubpackage(name: string): Promise<void> {
  if (present.has(name)) return;
  await shared(`subpackage ${name}`, () =>
    retry(RETRIES, () => ask(runtime(), "loadSubpackage", { name })).catch((failure: unknown) => {
      throw errorOf(failure);
    }),
  );
  present.add(name);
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
