import { existsSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { overlaid } from "engine/portable";
import { VERSION } from "client/FirstScene/scripts/native/manifest";
import { Settings, settingsFrom } from "client/FirstScene/scripts/Settings";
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
/** The servers refuse a client with another secret, and no phone takes an update whose version is not higher. */
const NEEDED = ["origin", "signSecret", "clientVersion"] as const;
/** Of the ids, those that the native app reads. The others are for mini games. */
const NATIVE = /^(avatarHost|contentBaseUrl|analytics|partnerMiniGame|voiceAppId|native\.adPlacements)/;
const PREVIEW_ORIGIN = /^http:\/\/(localhost|127\.0\.0\.1)([:/]|$)/;
const ADDRESS = /^(https?|wss?):\/\//;
const PLAIN_ADDRESS = /^(http|ws):\/\/(?!(localhost|127\.0\.0\.1)([:/]|$))/;

/** From a settings file: its common part, with the host's own section of `hosts` laid over it. */
export function readDeployment(file: string, host: HostName): MiniDeployment {
  const { hosts = {}, ...common } = parsed(file);
  const given = overlaid(common, hosts[host] ?? {});
  const faults = faultsOf(given, { ...Settings, origin: "https://game.example", listing });
  const strangers = Object.keys(hosts).filter((name) => !HOSTS.some((one) => one === name));
  faults.push(...strangers.map((name) => `"hosts.${name}" is no host`));
  const deployment: MiniDeployment = { ...given, listing: { ...listing, ...given.listing } };
  if (deployment.listing.icon) deployment.listing.icon = join(dirname(file), deployment.listing.icon);
  const needed = isForPreview(deployment) ? [] : NEEDED;
  faults.push(...needed.filter((name) => !deployment[name]).map((name) => `"${name}" is missing`));
  if (!VERSION.test(deployment.clientVersion ?? Settings.clientVersion))
    faults.push('"clientVersion" is no version like "2.3.35"');
  if (MINI_HOSTS.some((one) => one === host)) {
    if (!deployment.listing.name) faults.push('"listing.name" is missing');
    if (host === "oppo") faults.push(...listingFaults(deployment.listing));
    else if (!deployment.appId) faults.push('"appId" is missing');
  }
  if (faults.length) throw new Error(`${file}: ${faults.join("; ")}`);
  return deployment;
}

function parsed(file: string): MiniDeployment & { hosts?: Partial<Record<HostName, object>> } {
  try {
    return JSON.parse(readFileSync(file, "utf8")) as MiniDeployment;
  } catch (error) {
    throw new Error(`${file} cannot be read: ${(error as Error).message}`, { cause: error });
  }
}

/** For the server on this machine. */
export function isForPreview({ origin }: Deployment): boolean {
  return PREVIEW_ORIGIN.test(origin);
}

/** Runs before the game's own scripts. */
export function settingsScript(deployment: Deployment, owner = "globalThis"): string {
  return `${owner}.deployment = ${JSON.stringify({ ...deployment, listing: undefined }, null, 2)};\n`;
}

/** The optional ids that a host reads and that still have the preview's values: what they are for does not work. */
export function idsOfPreview(deployment: Deployment, host: HostName): string[] {
  const named = (value: unknown, path: string): string[] => {
    if (typeof value === "string") return /preview|^0+\d$/.test(value) ? [path] : [];
    if (typeof value !== "object" || !value) return [];
    return Object.entries(value).flatMap(([name, below]) => named(below, path ? `${path}.${name}` : name));
  };
  const isRead = (path: string) => (host === "android" ? NATIVE.test(path) : !path.startsWith("native."));
  return named(settingsFrom(deployment), "").filter(isRead);
}

function listingFaults({ package: id, icon, versionCode }: typeof listing): string[] {
  return [
    ...(/^[a-z]\w*(\.[a-z]\w*)+$/i.test(id) ? [] : ['"listing.package" is no id like "com.company.game"']),
    ...(isSquarePng(icon) ? [] : ['"listing.icon" is no square PNG file']),
    ...(Number.isInteger(versionCode) && versionCode > 0 ? [] : ['"listing.versionCode" is no whole number']),
  ];
}

function isSquarePng(path: string): boolean {
  if (!existsSync(path)) return false;
  const content = readFileSync(path);
  return content.toString("latin1", 1, 4) === "PNG" && content.readUInt32BE(16) === content.readUInt32BE(20);
}

/** A misspelt name would quietly leave the preview's value in a release; a plain address would give tokens away. */
function faultsOf(given: unknown, known: unknown, path = ""): string[] {
  if (typeof given !== typeof known)
    return [`"${path}" is ${known === undefined ? "no setting" : `no ${typeof known}`}`];
  if (typeof given === "string")
    return addressFaults(given, known as string).map((fault) => `"${path}" ${fault}`);
  if (typeof given !== "object" || !given || OPEN.includes(path)) return [];
  return Object.entries(given).flatMap(([name, value]) =>
    faultsOf(
      value,
      Array.isArray(known) ? known[0] : Reflect.get(known as object, name),
      path ? `${path}.${name}` : name,
    ),
  );
}

/** Addresses are put together from these, so one that ends in a slash has to, and no other may. */
function addressFaults(given: string, known: string): string[] {
  if (PLAIN_ADDRESS.test(given)) return ["is not encrypted"];
  if (!ADDRESS.test(known)) return [];
  if (!ADDRESS.test(given)) return ['is no address like "https://game.example"'];
  if (given.endsWith("/") === known.endsWith("/")) return [];
  return [known.endsWith("/") ? "must end with a slash" : "must not end with a slash"];
}
