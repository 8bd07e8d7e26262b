import { Clock } from "tools/shot/page/clock";

const clock = new Clock();

/** Client and server in one page, on a clock that is wound on. Each measure needs the page loaded anew. */
const staged = {
  /** The build sends every late import here: no time passes while a script is on its way. */
  waitFor: (loading: Promise<unknown>) => clock.waitFor(loading),
  promises: async () => (await import("./openings")).promises(),
  timeOpening: async (file: string, name: string, ahead: string[]) =>
    (await import("./openings")).timeOpening(clock, file, name, ahead),
  openTable: async () => (await import("./games")).openTable(clock),
};

export type Staged = typeof staged;
Object.assign(globalThis, { staged });
