// A package's own loader. It runs before all other scripts, and imports nothing.
//
// Hosts let no script require a file of another subpackage. So the build joins the scripts of each subpackage into one,
// which hands its modules over by name. A module runs when it is first asked for.

type Module = (exports: object, requireModule: (name: string) => object, scope: typeof globalThis) => void;

export interface PackageScripts {
  /**
   * What modules know as `globalThis`: the global object, unless the host has frozen that. Some hosts hide its name,
   * and hand their calls to the scripts as parameters; the first script puts those here.
   */
  scope: typeof globalThis;
  /** Called by the one script of each package. The main package has no name. */
  add(subpackage: string, modules: Record<string, Module>): void;
  /** Whether that script has run. */
  has(subpackage: string): boolean;
  /** Resolves when it has. */
  arrival(subpackage: string): Promise<void>;
  /** Answers what the module exports. A host's tool would take another `require` for its own. */
  run(name: string): object;
  /** The subpackage of the way in, asked for before the engine runs. */
  early?: Promise<unknown> | undefined;
  /** Loads subpackages, for a late import. The game brings this one. */
  load?(subpackages: string[]): Promise<unknown>;
  /** Runs a subpackage's script where the host does not. Only the first script of the package may do that. */
  start?(subpackage: string): void;
}

declare global {
  /** Only in a package. */
  var packageScripts: PackageScripts | undefined;
  var ownerOfFreeNames: object;
}

/** Old engines lack the name `globalThis`. The global object is what a free name belongs to. */
function globalObject(): object {
  if (typeof globalThis !== "undefined") return globalThis;
  const itself = { configurable: true, get: owner };
  // oxlint-disable-next-line no-extend-native -- for a moment, and before any other script
  Object.defineProperty(Object.prototype, "ownerOfFreeNames", itself);
  const found = ownerOfFreeNames;
  Reflect.deleteProperty(Object.prototype, "ownerOfFreeNames");
  return found;
}

function owner(this: object) {
  return this;
}

function scopeOver(global: object): object {
  if (Object.isExtensible(global)) return global;
  return new Proxy({}, { get: (own, name) => Reflect.get(name in own ? own : global, name) });
}

const arrived = new Set<string>();
const awaited = new Map<string, () => void>();
const modules = new Map<string, Module>();
const running = new Map<string, object>();

function requireModule(name: string): object {
  const known = running.get(name);
  if (known) return known;
  const run = modules.get(name);
  if (!run) throw new Error(`${name} is in no package that has loaded`);
  const exports = {};
  // Modules may need each other, so the exports are there before the module has run.
  running.set(name, exports);
  try {
    run(exports, requireModule, scripts.scope);
  } catch (error) {
    running.delete(name);
    throw error;
  }
  return exports;
}

const scripts: PackageScripts = {
  scope: scopeOver(globalObject()) as typeof globalThis,
  add(subpackage, more) {
    arrived.add(subpackage);
    for (const name of Object.keys(more)) modules.set(name, more[name]!);
    awaited.get(subpackage)?.();
  },
  has: (subpackage) => arrived.has(subpackage),
  arrival: (subpackage) =>
    new Promise((resolve) => {
      if (arrived.has(subpackage)) resolve();
      else awaited.set(subpackage, resolve);
    }),
  run: requireModule,
};
scripts.scope.packageScripts = scripts;
// For the scripts that do not find the name.
if (typeof module !== "undefined") module.exports = scripts;
