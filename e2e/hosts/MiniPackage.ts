import type { SimulatedHost } from "testing/hosts/SimulatedHost";
import { fetch, RealFunction, TextDecoder } from "./sandbox";
import { stageAmong, type Stage } from "./stage";

/** A package as its host holds it: a subpackage cannot be read before it is loaded. */
export class MiniPackage {
  stage: Stage | undefined;
  private roots = new Map<string, string>();
  private readonly modules = new Map<string, { exports: object }>();

  constructor(
    private readonly host: SimulatedHost,
    private readonly address: string,
    private readonly paths: string[],
  ) {}

  async loadMain(): Promise<void> {
    await this.download(["game.json"]);
    const { subpackages } = JSON.parse(this.text("game.json")) as {
      subpackages: { name: string; root: string }[];
    };
    this.roots = new Map(subpackages.map(({ name, root }) => [name, root]));
    await this.download(this.paths.filter((path) => !subpackages.some(({ root }) => path.startsWith(root))));
  }

  async loadSubpackage(name: string): Promise<void> {
    const root = this.roots.get(name) ?? this.host.fault(`game.json has no subpackage ${name}`);
    await this.download(this.paths.filter((path) => path.startsWith(root)));
    this.require(`${root}game.js`);
  }

  read(path: string): Uint8Array<ArrayBuffer> {
    return this.host.disk.files.get(path) ?? this.host.fault(`${path} is in no package that is loaded`);
  }

  require(path: string): object {
    const known = this.modules.get(path);
    if (known) return known.exports;
    const module = { exports: {} };
    this.modules.set(path, module);
    const run = new RealFunction("module", "exports", "require", `${this.text(path)}\n//# sourceURL=${path}`);
    run(module, module.exports, (other: string) => this.require(beside(path, other)));
    if (path.includes("/engine-")) this.stage = stageAmong(module.exports);
    return module.exports;
  }

  text(path: string): string {
    return new TextDecoder().decode(this.read(path));
  }

  private async download(paths: string[]): Promise<void> {
    await Promise.all(
      paths.map(async (path) => {
        const response = await fetch(this.address + path);
        this.host.disk.files.set(path, new Uint8Array(await response.arrayBuffer()));
      }),
    );
  }
}

function beside(file: string, relative: string): string {
  const names = file.split("/").slice(0, -1);
  for (const name of relative.split("/")) {
    if (name === "..") names.pop();
    else if (name !== ".") names.push(name);
  }
  return names.join("/");
}
