/*
 * Turns a bundle's manifest and prefabs into a table of recipes, and makes an asset from its
 * recipe when it is first asked for. A load looks in the shared `loaded` map, then joins or starts
 * a shared flight, whose result goes into that map. Prefabs lead back out through the part loader,
 * which may reach other bundles, and the list of waiting prefabs travels along so that a circle is
 * noticed. Assets asked for directly are marked as kept; parts are not.
 */
import type { Prefab } from "../prefab/prefab";
import type { BundleManifest, FrameData } from "./manifest";
import type { BundleSource } from "./source";
import { loaded, type Address, type Asset, type AssetClass } from "./asset";
import { SkeletonFiles, SoundClip } from "./files";
import { FILE_RETRIES, withRetries, shared } from "./flights";
import { fileKind, loadTexture, makeSkeleton, makeSound } from "./makers";
import { SpriteFrame } from "./pictures";
import { PrefabAsset } from "./prefabAsset";

/** Hears how many of how many assets have arrived. */
export type Progress = (done: number, total: number) => void;

/** Loads what a prefab names, from whichever bundle it lies in. `wantedBy` are the prefabs that wait for it. */
export type PartLoader = (address: Address, wantedBy: readonly Address[]) => Promise<Asset | null>;

/**
 * How to make one asset. `type` is known without loading, so lookups and listings can filter by
 * class before anything is fetched.
 */
interface Entry {
  type: AssetClass;
  make(address: Address, wantedBy: readonly Address[], progress?: Progress): Promise<Asset>;
}

/** The assets of one part of the game, by path. */
export class Bundle {
  private readonly entries = new Map<string, Entry>();

  constructor(
    readonly name: string,
    private readonly manifest: BundleManifest,
    prefabs: BundleSource["prefabs"],
    private readonly loadPart: PartLoader,
  ) {
    // The order of these calls matters when two kinds share a path: a later entry replaces an
    // earlier one, so a prefab wins over a frame of the same path.
    this.enter(manifest.files, ({ url, type }) => ({
      type: fileKind(type).type,
      make: (address) => fileKind(type).make(address, url),
    }));
    this.enter(manifest.sounds, ({ url, seconds }) => ({
      type: SoundClip,
      make: (address) => makeSound(address, url, seconds),
    }));
    this.enter(manifest.skeletons ?? {}, (urls) => ({
      type: SkeletonFiles,
      make: (address) => makeSkeleton(address, urls),
    }));
    this.enter(manifest.frames, (frame) => ({
      type: SpriteFrame,
      make: (address) => this.cut(address, frame),
    }));
    this.enter(prefabs, (fetch) => ({
      type: PrefabAsset,
      make: (address, wantedBy, progress) => this.assemble(address, fetch, wantedBy, progress),
    }));
  }

  /**
   * Concurrent calls for one asset share a single load. Rejects with an error that names the asset.
   * A prefab comes with everything it names.
   */
  async load<T extends Asset>(
    path: string,
    type: AssetClass<T>,
    progress?: Progress,
    wantedBy: readonly Address[] = [],
  ): Promise<T> {
    const address = this.addressOf(path);
    const entry = this.entry(path, type);
    if (!entry) throw new Error(`${address} is not in its bundle, or of another type`);
    // A prefab that needs itself would join its own flight and wait forever. If A names B and B
    // names A, the error reads "A needs B needs A".
    if (wantedBy.includes(address)) throw new Error(`${[...wantedBy, address].join(" needs ")}`);
    const asset =
      loaded.get(address) ??
      (await shared(address, async () => {
        // Only the call that starts the load passes on its `progress`; calls that join the flight,
        // or find the asset in memory, hear nothing.
        const made = await entry.make(address, wantedBy, progress).catch((cause: unknown) => {
          const reason = cause instanceof Error ? cause.message : String(cause);
          throw new Error(`${address} did not load: ${reason}`, { cause });
        });
        // Stored before the flight ends, so that a call in between finds either the flight or the
        // asset and never starts a second load.
        loaded.set(address, made);
        return made;
      }));
    if (!wantedBy.length) asset.kept = true;
    return asset as T;
  }

  /** Everything of a type in a folder and below it. */
  loadDir<T extends Asset>(folder: string, type: AssetClass<T>, progress?: Progress): Promise<T[]> {
    // Progress counts whole assets here, not the parts of each prefab. One failed load rejects the
    // whole call.
    return counted(
      this.list(folder, type).map((path) => this.load(path, type)),
      progress,
    );
  }

  /** The asset if it is in memory, else null. */
  get<T extends Asset>(path: string, type: AssetClass<T>): T | null {
    return this.entry(path, type) ? ((loaded.get(this.addressOf(path)) as T | undefined) ?? null) : null;
  }

  has(path: string, type?: AssetClass): boolean {
    return !!this.entry(path, type);
  }

  list(folder: string, type?: AssetClass): string[] {
    // The closing slash keeps "card" from matching "cards/a". An empty folder gives an empty
    // start, which matches every path.
    const start = trim(folder) && `${trim(folder)}/`;
    return [...this.entries.keys()].filter((path) => path.startsWith(start) && this.has(path, type));
  }

  /** Frees all assets of this bundle, even those still in use. */
  releaseAll(): void {
    // Works on a copy, since `destroy` removes entries from the map. The bar keeps "Sky" from
    // matching "Skyline|star".
    for (const [address, asset] of [...loaded]) if (address.startsWith(`${this.name}|`)) asset.destroy();
  }

  private addressOf(path: string): Address {
    return `${this.name}|${trim(path)}`;
  }

  private entry(path: string, type?: AssetClass): Entry | null {
    const entry = this.entries.get(trim(path));
    // A base class matches its subclasses, so asking for `Asset` accepts any entry.
    return entry && (!type || entry.type === type || entry.type.prototype instanceof type) ? entry : null;
  }

  private enter<T>(all: Record<string, T>, entry: (one: T) => Entry): void {
    // Keys are stored as they come while lookups trim theirs, so a key must not begin or end with
    // a slash.
    for (const [path, one] of Object.entries(all)) this.entries.set(path, entry(one));
  }

  private async cut(address: Address, frame: FrameData): Promise<SpriteFrame> {
    const sheet = this.manifest.sheets[frame.sheet];
    if (!sheet) throw new Error(`its sheet ${frame.sheet} is not in the manifest`);
    return new SpriteFrame(address, await loadTexture(sheet), frame);
  }

  private async assemble(
    address: Address,
    fetch: () => Promise<{ default: unknown }>,
    wantedBy: readonly Address[],
    progress?: Progress,
  ): Promise<PrefabAsset> {
    const prefab = (await withRetries(FILE_RETRIES, fetch)).default as Prefab;
    const chain = [...wantedBy, address];
    // Each round asks for all parts anew: those still in memory come at once and only the released
    // ones load again. Progress then counts from 1 once more.
    for (;;) {
      const found = await counted(
        prefab.assets.map((part) => this.loadPart(part, chain)),
        progress,
      );
      // Unknown parts came as null and are dropped, though they did count towards the progress.
      const parts = found.filter((part) => part !== null);
      // An early part may have been released again while later ones were loading.
      if (parts.every((part) => part.valid)) return new PrefabAsset(address, prefab, parts);
    }
  }
}

function trim(path: string): string {
  return path.replace(/^\/+|\/+$/g, "");
}

/**
 * Results keep the order of `flights`, while progress follows the order of arrival. An empty list
 * resolves at once without a progress call.
 */
function counted<T>(flights: Promise<T>[], progress?: Progress): Promise<T[]> {
  let done = 0;
  const arrived = () => progress?.(++done, flights.length);
  return Promise.all(
    flights.map(async (flight) => {
      const asset = await flight;
      arrived();
      return asset;
    }),
  );
}
