import { readFileSync } from "node:fs";
import { overlaid } from "engine/portable";
import { Settings } from "client/FirstScene/scripts/Settings";

export const MINI_HOSTS = ["wechat", "qq", "bytedance", "oppo"] as const;
export const HOSTS = [...MINI_HOSTS, "android", "web"] as const;
export type MiniHost = (typeof MINI_HOSTS)[number];
export type HostName = (typeof HOSTS)[number];

type Some<T> = { [Name in keyof T]?: T[Name] extends unknown[] ? T[Name] : Some<T[Name]> };

/** The settings in which a package differs from `Settings`. `origin` stands for every server not named. */
export type Deployment = Some<typeof Settings> & { origin: string };

/** Tables whose keys the deployment chooses, so they are not checked against `Settings`. */
const OPEN = ["adUnits.videos", "preview.MockAccount"];
/** `origin` does not stand for these: with the preview's values the game's own servers would refuse the client. */
const NEEDED = ["signSecret", "avatarHost", "contentBaseUrl"] as const;
const PREVIEW_ORIGIN = /^http:\/\/(localhost|127\.0\.0\.1)([:/]|$)/;
const PLAIN_ADDRESS = /^(http|ws):\/\/(?!(localhost|127\.0\.0\.1)([:/]|$))/;

/** From a settings file: its common part, with the host's own section of `hosts` laid over it. */
export function readDeployment(file: string, host: HostName): Deployment {
  const { hosts = {}, ...common } = JSON.parse(readFileSync(file, "utf8")) as Deployment & {
    hosts?: Partial<Record<HostName, object>>;
  };
  const deployment = overlaid(common, hosts[host] ?? {});
  const faults = faultsOf(deployment, { ...Settings, origin: "" });
  const needed = PREVIEW_ORIGIN.test(deployment.origin) ? [] : ["origin" as const, ...NEEDED];
  faults.push(...needed.filter((name) => !deployment[name]).map((name) => `"${name}" is missing`));
  if (faults.length) throw new Error(`${file}: ${faults.join("; ")}`);
  return deployment;
}

/** Runs before the game's own scripts. */
export function settingsScript(deployment: Deployment): string {
  return `globalThis.deployment = ${JSON.stringify(deployment, null, 2)};\n`;
}

export function downloadDomainOf({ downloadDomain, origin }: Deployment): string {
  return downloadDomain ?? `${origin}/files/`;
}

/** A misspelt name would quietly leave the preview's value in a release; a plain address would give tokens away. */
function faultsOf(given: unknown, known: unknown, path = ""): string[] {
  if (typeof given !== typeof known)
    return [`"${path}" is ${known === undefined ? "no setting" : `no ${typeof known}`}`];
  if (typeof given === "string") return PLAIN_ADDRESS.test(given) ? [`"${path}" is not encrypted`] : [];
  if (typeof given !== "object" || !given || OPEN.includes(path)) return [];
  return Object.entries(given).flatMap(([name, value]) =>
    faultsOf(
      value,
      Array.isArray(known) ? known[0] : Reflect.get(known as object, name),
      path ? `${path}.${name}` : name,
    ),
  );
}
