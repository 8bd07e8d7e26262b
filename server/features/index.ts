import type { Ask, Call, Handlers, Routes } from "../feature";
import type { Hooks } from "../world";

/** What a feature's `routes.ts` and `requests.ts` (or `…Routes.ts`, `…Requests.ts`) export. They join the server by being there. */
interface Feature extends Hooks {
  /** For signed-in players, by path. */
  routes?: Routes;
  /** Those that need no sign-in. */
  openRoutes?: Routes;
  /** Socket requests, by service. */
  requests?: Record<string, Handlers>;
}

export const features = Object.values(
  import.meta.glob<Feature>(["./*/**/{routes,requests}.ts", "./*/**/*{Routes,Requests}.ts"], { eager: true }),
);

type AnyRoute = (call: Call<string>) => unknown;

export const routes = new Map<string, AnyRoute>();
export const openRoutes = new Map<string, AnyRoute>();
/** By service and the name of the answer: "match kmatch.JoinTeamRsp". */
export const requests = new Map<string, (ask: Ask<unknown>) => unknown>();

for (const feature of features) {
  add(routes, feature.routes);
  add(openRoutes, feature.openRoutes);
  for (const [service, handlers] of Object.entries(feature.requests ?? {})) {
    add(requests, handlers as Record<string, (ask: Ask<unknown>) => unknown>, `${service} `);
  }
}

function add<T>(to: Map<string, T>, entries: Record<string, T> = {}, prefix = ""): void {
  for (const [name, entry] of Object.entries(entries)) {
    if (to.has(prefix + name)) throw new Error(`Two features serve ${prefix}${name}`);
    to.set(prefix + name, entry);
  }
}
