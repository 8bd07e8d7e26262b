import type { StagedPage } from "./stagedPage";

/** What the profiler records: a tree of calls, and the call in which each sample found the thread. */
interface Profile {
  nodes: { id: number; callFrame: { functionName: string }; children?: number[] }[];
  samples?: number[];
}

const SAMPLE_MICROSECONDS = 1000;
/** The browser's own work, and the functions in which the server beside the client answers. */
const NOT_CLIENT = new Set(["(program)", "answerForm", "answerFrame"]);

/**
 * The page's `stopwatch`. It counts the time for which the thread really worked, whatever else the machine does,
 * and of that the share that the client's script took, with its calls to the browser and its garbage.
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
    this.last = seconds * 1000 * clientShare(profile);
  }
}

function clientShare({ nodes, samples = [] }: Profile): number {
  const byId = new Map(nodes.map((node) => [node.id, node]));
  const others = new Set<number>();
  const leaveOut = (id: number) => {
    others.add(id);
    byId.get(id)!.children?.forEach(leaveOut);
  };
  for (const { id, callFrame } of nodes) if (NOT_CLIENT.has(callFrame.functionName)) leaveOut(id);
  const busy = samples.filter((id) => byId.get(id)!.callFrame.functionName !== "(idle)");
  return busy.filter((id) => !others.has(id)).length / busy.length;
}
