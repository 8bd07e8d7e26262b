import type { UIName } from "client/Scripts/UI2/UIOptions";
import type { Moment, Moments } from "testing/moments";
import { perform, plainly } from "testing/perform";
import { builtViews } from "testing/views";
import type { Subject } from "../subjects";
import { Clock } from "./clock";

/** What the command line adds to a moment. */
export interface Extras {
  params?: unknown;
  hasLongNames: boolean;
  taps: string[];
  /** Milliseconds. */
  wait: number;
}

/** The studio takes a picture of the page as it stands. */
declare function shutter(label: string): Promise<void>;

const clock = new Clock();

/** The page's side of a studio. A page plays one moment, and is then loaded anew. */
const camera = {
  /** The snapshot sends every late import here. A bare path would get a query added, and its module would run twice. */
  import: (url: string): Promise<unknown> =>
    clock.waitFor(import(/* @vite-ignore */ new URL(url, location.href).href)),

  /** A file that does not load is reported and left out. */
  async catalogue(files: string[]): Promise<Subject[]> {
    const subjects: Subject[] = [];
    for (const file of files) {
      const found = await momentsIn(file).catch((error: unknown) => console.error(`${file}: ${error}`));
      for (const name of Object.keys(found ?? {})) subjects.push({ kind: "moment", name, file });
    }
    return [...subjects, ...builtViews().map((view) => ({ kind: "view" as const, ...view }))];
  },

  async take(subject: Subject, { params, hasLongNames, taps, wait }: Extras): Promise<void> {
    const { PageRig } = await import("./PageRig");
    const moment = await momentOf(subject, params);
    const rig = await PageRig.open(clock, { hasLongNames, ...moment });
    const expose = async (label: string) => {
      await rig.paint();
      await shutter(label);
    };
    const extended: Moment = {
      ...moment,
      async run(game, picture) {
        let isStaged = false;
        await moment.run(game, (...args) => ((isStaged = true), picture(...args)));
        for (const target of taps) await game.tap(target);
        await game.advance(wait);
        if (isStaged && (taps.length || wait)) await picture("afterwards");
      },
    };
    try {
      await rig.start();
      await perform(rig.game, subject.kind === "prefab" ? "" : subject.name, extended, expose);
    } catch (error) {
      await expose("stopped");
      throw error;
    }
  },
};

export type Camera = typeof camera;
Object.assign(globalThis, { camera });

async function momentsIn(file: string): Promise<Moments> {
  return ((await camera.import(`/${file}`)) as { default: Moments }).default;
}

async function momentOf(subject: Subject, params: unknown): Promise<Moment> {
  if (subject.kind === "moment") return (await momentsIn(subject.file))[subject.name]!;
  if (subject.kind === "view") return plainly(subject.name as UIName, params);
  const { showAlone } = await import("client/preview/showAlone");
  return { run: (game) => game.finish(showAlone(subject.address, params)) };
}
