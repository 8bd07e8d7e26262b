import { unzipSync } from "fflate";
import type { SimulatedHost, Trouble } from "testing/hosts/SimulatedHost";
import { beside, rootOf, RULES, subpackagesIn, type Subpackage } from "./rules";
import { fetch, RealFunction, TextDecoder } from "./sandbox";
import type { MiniHost } from "tools/packages/deployment";
import { archiveOf } from "./archives";

export interface Launch {
  kind: MiniHost;
  /** Of the folder with the package's archives, with a slash at its end. */
  address: string;
  /** The host leaves the first script of a subpackage to the main package. */
  isOld?: boolean;
  /** The one subpackage that loads before `loadRest`. */
  only?: string;
  /** Of everything that the game can do without. */
  trouble?: Trouble | undefined;
  /** There is only WebGL 1. */
  oldGraphics?: boolean;
}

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
    this.require(this.rules.first, "");
  }

  async loadSubpackage(name: string): Promise<void> {
    const found = this.subpackages.find((one) => one.name === name);
    if (!found) return this.host.fault(`The configuration has no subpackage ${name}`);
    const { isOld, only = name } = this.launch;
    if (name !== only) await this.restMayLoad;
    await this.download(name);
    if (!isOld) this.require(found.root + this.rules.first, found.root);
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
    const run = new RealFunction("module", "exports", "require", `${this.text(path)}\n//# sourceURL=${path}`);
    run(module, module.exports, (other: string) => this.require(beside(path, other), root));
    return module.exports;
  }

  private async download(name: string): Promise<void> {
    const response = await fetch(this.launch.address + archiveOf(name));
    const files = unzipSync(new Uint8Array(await response.arrayBuffer()));
    for (const [path, content] of Object.entries(files)) this.host.disk.files.set(path, content);
  }
}
