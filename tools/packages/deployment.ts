import { existsSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { overlaid } from "engine/portable";
import { Settings } from "client/FirstScene/scripts/Settings";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";

export const MINI_HOSTS = ["wechat", "qq", "bytedance", "oppo"] as const;
export const HOSTS = [...MINI_HOSTS, "android", "web"] as const;
export type MiniHost = (typeof MINI_HOSTS)[number];
export type HostName = (typeof HOSTS)[number];

type Some<T> = { [Name in keyof T]?: T[Name] extends unknown[] ? T[Name] : Some<T[Name]> };

/** How a mini game presents itself to its host. The game itself does not read this. */
const listing = {
  name: DisplayNames.product as string,
  /** OPPO's id of the game, as "com.company.game". */
  package: "",
  /** A PNG file, square; its path counts from the settings file. Only OPPO takes it from the package. */
  icon: "",
  /** A whole number that must grow with each version that OPPO gets. */
  versionCode: 0,
};

/** The settings in which a package differs from `Settings`. `origin` stands for every server not named. */
export type Deployment = Some<typeof Settings> & { origin: string };
export type MiniDeployment = Deployment & { listing: typeof listing };

/** Tables whose keys the deployment chooses, so they are not checked against `Settings`. */
const OPEN = ["adUnits.videos", "preview.MockAccount"];
/** `origin` does not stand for these: with the preview's values the game's own servers would refuse the client. */
const NEEDED = ["signSecret", "avatarHost", "contentBaseUrl"] as const;
const PREVIEW_ORIGIN = /^http:\/\/(localhost|127\.0\.0\.1)([:/]|$)/;
const PLAIN_ADDRESS = /^(http|ws):\/\/(?!(localhost|127\.0\.0\.1)([:/]|$))/;

/** From a settings file: its common part, with the host's own section of `hosts` laid over it. */
export function readDeployment(file: string, host: HostName): MiniDeployment {
  const { hosts = {}, ...common } = JSON.parse(readFileSync(file, "utf8")) as MiniDeployment & {
    hosts?: Partial<Record<HostName, object>>;
  };
  const given = overlaid(common, hosts[host] ?? {});
  const faults = faultsOf(given, { ...Settings, origin: "", listing });
  const deployment: MiniDeployment = { ...given, listing: { ...listing, ...given.listing } };
  if (deployment.listing.icon) deployment.listing.icon = join(dirname(file), deployment.listing.icon);
  const needed = isForPreview(deployment) ? [] : ["origin" as const, ...NEEDED];
  faults.push(...needed.filter((name) => !deployment[name]).map((name) => `"${name}" is missing`));
  if (host === "oppo") faults.push(...listingFaults(deployment.listing));
  else if (!deployment.appId && MINI_HOSTS.some((one) => one === host)) faults.push('"appId" is missing');
  if (faults.length) throw new Error(`${file}: ${faults.join("; ")}`);
  return deployment;
}

/** For the server on this machine. */
export function isForPreview({ origin }: Deployment): boolean {
  return PREVIEW_ORIGIN.test(origin);
}

/** Runs before the game's own scripts. */
export function settingsScript(deployment: Deployment): string {
  return `globalThis.deployment = ${JSON.stringify({ ...deployment, listing: undefined }, null, 2)};\n`;
}

export function downloadDomainOf({ downloadDomain, origin }: Deployment): string {
  return downloadDomain ?? `${origin}/files/`;
}

function listingFaults({ name, package: id, icon, versionCode }: typeof listing): string[] {
  const isPng = () => existsSync(icon) && readFileSync(icon).toString("latin1", 1, 4) === "PNG";
  return [
    ...(name ? [] : ['"listing.name" is missing']),
    ...(/^[a-z]\w*(\.[a-z]\w*)+$/i.test(id) ? [] : ['"listing.package" is no id like "com.company.game"']),
    ...(isPng() ? [] : ['"listing.icon" is no PNG file']),
    ...(Number.isInteger(versionCode) && versionCode > 0 ? [] : ['"listing.versionCode" is no whole number']),
  ];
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
