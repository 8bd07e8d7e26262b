/**
 * How a module reaches one that loads after it. The later module puts itself here when it loads:
 *
 *     declare module "client/FirstScene/scripts/services" {
 *       interface Services { uiManager: UIManager }
 *     }
 *     provide("uiManager", uiManager);
 */
// oxlint-disable-next-line typescript/no-empty-interface
export interface Services {}

const provided = new Map<string, unknown>();

export function provide<K extends keyof Services>(name: K, service: Services[K]): void {
  provided.set(name, service);
}

/** For the few things that also run before the Loading scene stands. Features use `client/Scripts/hooks`. */
export function hasLoaded(name: keyof Services): boolean {
  return provided.has(name);
}

export const services = new Proxy({} as Services, {
  get(_, name) {
    const service = provided.get(String(name));
    if (!service) throw new Error(`Service "${String(name)}" is used before its module has loaded`);
    return service;
  },
});
