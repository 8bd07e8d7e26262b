import type { Plugin } from "vite";
import { dateOf, type SeasonName } from "server/features/activities/seasons";

/** Milliseconds from the real time to the season's; 0 for one that runs on any date. */
export function shiftOf(season: SeasonName | undefined): number {
  const date = dateOf(season);
  return date ? Date.parse(date) - Date.now() : 0;
}

/** Moves the page's calendar as far as the server's, since activities count their days by the device's clock. */
export function shiftedDate(shift: number): Plugin {
  const children = `{
    const RealDate = Date;
    const now = () => RealDate.now() + ${shift};
    globalThis.Date = new Proxy(RealDate, {
      construct: (type, args, made) => Reflect.construct(type, args.length ? args : [now()], made),
      get: (type, key) => (key === "now" ? now : Reflect.get(type, key)),
    });
  }`;
  return { name: "season-date", transformIndexHtml: () => [{ tag: "script", children, injectTo: "head" }] };
}
