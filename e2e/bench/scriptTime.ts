import type { StagedPage } from "./stagedPage";

/** What the profiler records: a tree of calls, and the call in which each sample found the thread. */
interface Profile {
  nodes: { id: number; callFrame: { functionName: string }; children?: number[] }[];
  samples?: number[];
  /** Microseconds from the sample before. */
  timeDeltas?: number[];
}

const SAMPLE_MICROSECONDS = 1000;
/** The browser's own work and rest, and the functions in which the server beside the client answers. */
const NOT_CLIENT = new Set(["(program)", "(idle)", "answerForm", "answerFrame"]);

/**
 * The page's `stopwatch`. It counts the time that the thread spent in the client's script, with its calls to the
 * browser and its garbage. A call may only wait for the graphics process, so the thread's own CPU time is the limit.
 */
export class ScriptTime {
  /** Milliseconds from the last start to its stop. */
  last = 0;
  private startedAt = 0;

  private constructor(readonly staged: StagedPage) {}

  static async of(staged: StagedPage): Promise<ScriptTime> {
    const timer = new ScriptTime(staged);
    await staged.session.send("Profiler.enable");
    await staged.session.send("Profiler.setSamplingInterval", { interval: SAMPLE_MICROSECONDS });
    await staged.page.exposeFunction("stopwatch", (action: "start" | "stop") => timer[action]());
    return timer;
  }

  private async start(): Promise<void> {
    await this.staged.session.send("Profiler.start");
    this.startedAt = await this.staged.metric("ThreadTime");
  }

  private async stop(): Promise<void> {
    const seconds = (await this.staged.metric("ThreadTime")) - this.startedAt;
    const { profile } = await this.staged.session.send("Profiler.stop");
    this.last = Math.min(clientMs(profile), seconds * 1000);
  }
}

function clientMs({ nodes, samples = [], timeDeltas = [] }: Profile): number {
  const byId = new Map(nodes.map((node) => [node.id, node]));
  const others = new Set<number>();
  const leaveOut = (id: number) => {
    others.add(id);
    byId.get(id)!.children?.forEach(leaveOut);
  };
  for (const { id, callFrame } of nodes) if (NOT_CLIENT.has(callFrame.functionName)) leaveOut(id);
  let [microseconds, isClient] = [0, false];
  for (const [at, id] of samples.entries()) {
    // The collector's samples have no caller. They count for the code that it interrupted.
    if (byId.get(id)!.callFrame.functionName !== "(garbage collector)") isClient = !others.has(id);
    if (isClient) microseconds += timeDeltas[at]!;
  }
  return microseconds / 1000;
}
