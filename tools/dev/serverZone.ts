import type { Plugin } from "vite";

/** Tells the page the time zone of the server's calendar, since a phone that opens it may be set to another. */
export function serverZone(date: Date): Plugin {
  const settings = { utcOffsetMinutes: 0 - date.getTimezoneOffset() };
  const children = `globalThis.deployment = ${JSON.stringify(settings)};`;
  return { name: "server-zone", transformIndexHtml: () => [{ tag: "script", children, injectTo: "head" }] };
}
