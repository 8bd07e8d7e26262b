import { unzipSync } from "fflate";
import type { PackageScripts } from "engine/mini/packageScripts";
import type { SimulatedHost, Trouble } from "testing/hosts/SimulatedHost";
import { beside, rootOf, RULES, subpackagesIn, type Subpackage } from "./rules";
import { fetch, RealFunction, TextDecoder } from "./sandbox";
import type { MiniHost } from "tools/packages/deployment";
import { archiveOf } from "./archives";

export interface Launch {
  kind: MiniHost;
  /** Of the folder with the package's archives, with a slash at its end. */
  address: string;
  /** The host leaves the first script of a subpackage to the main package, and its engine lacks `globalThis`. */
  isOld?: boolean;
  /** The host says that a subpackage is loaded, and runs its script so many milliseconds later. */
  scriptsAfter?: number;
  /** The global object takes nothing from the game. */
  isSealed?: boolean;
  /** The one subpackage that loads before `loadRest`. */
  only?: string;
  /** Of everything that the game can do without. */
  trouble?: Trouble | undefined;
  /** So many pictures fail to load, from the first one on. */
  lostPictures?: number;
  /** There is only WebGL 1. */
  oldGraphics?: boolean;
}

/** Hosts wrap scripts in functions with such parameters, so these names mean nothing, whatever the global object has. */
const HIDDEN =
  "window document self location navigator performance localStorage fetch TextDecoder TextEncoder".split(" ");

/**
 * A package as its host holds it. A subpackage cannot be read before it is loaded, and its scripts see only their own
 * files and the main package.
 */
export class MiniPackage {
  private subpackages: Subpackage[] = [];
  private readonly modules = new Map<string, { exports: object }>();

  /** Lets go of the subpackages that were held back. */
  loadRest = (): void => undefined;
  private readonly restMayLoad = new Promise<void>((resolve) => (this.loadRest = resolve));

  constructor(
    private readonly host: SimulatedHost,
    private readonly launch: Launch,
  ) {}

  private get rules() {
    return RULES[this.host.kind];
  }

  async loadMain(): Promise<void> {
    await this.download("");
    this.subpackages = subpackagesIn(this.host.kind, this.text(this.rules.config));
  }

  start(): void {
    if (this.launch.isSealed) Object.preventExtensions(globalThis);
    if (this.launch.isOld) Reflect.deleteProperty(globalThis, "globalThis");
    this.require(this.rules.first, "");
  }

  /** What the module of that name exports, by the package's own loader. */
  exportsOf(name: string): object {
    return (this.modules.get("loader.js")!.exports as PackageScripts).run(name);
  }

  async loadSubpackage(name: string): Promise<void> {
    const found = this.subpackages.find((one) => one.name === name);
    if (!found) return this.host.fault(`The configuration has no subpackage ${name}`);
    const { isOld, only = name, scriptsAfter } = this.launch;
    if (name !== only) await this.restMayLoad;
    await this.download(name);
    const run = () => this.require(found.root + this.rules.first, found.root);
    if (scriptsAfter) setTimeout(run, scriptsAfter);
    else if (!isOld) run();
  }

  read(path: string): Uint8Array<ArrayBuffer> {
    return this.host.disk.files.get(path) ?? this.host.fault(`${path} is in no package that is loaded`);
  }

  text(path: string): string {
    return new TextDecoder().decode(this.read(path));
  }

  /** For a script of the package whose folder is `user`. */
  private require(path: string, user: string): object {
    const root = rootOf(path, this.subpackages);
    const isFirstOnOldHost = this.launch.isOld && !user && path === root + this.rules.first;
    if (root && root !== user && !isFirstOnOldHost) this.host.fault(`module "${path}" is not defined`);
    const known = this.modules.get(path);
    if (known) return known.exports;
    const module = { exports: {} };
    this.modules.set(path, module);
    const apis = this.host.globals;
    const names = ["module", "exports", "require", ...Object.keys(apis), ...HIDDEN];
    const run = new RealFunction(...names, `${this.text(path)}\n//# sourceURL=${path}`);
    const require = (other: string) => this.require(beside(path, other), root);
    run(module, module.exports, require, ...Object.values(apis));
    return module.exports;
  }

  private async download(name: string): Promise<void> {
    const response = await fetch(this.launch.address + archiveOf(name));
    const files = unzipSync(new Uint8Array(await response.arrayBuffer()));
    for (const [path, content] of Object.entries(files)) this.host.disk.files.set(path, content);
  }
}
