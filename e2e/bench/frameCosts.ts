/*
 * Measures a running page from inside: record wraps the draw calls and requestAnimationFrame, sums
 * script time and draws per frame, and sends the lists back to be judged here.
 */
import type { GamePage } from "../gamePage";
import { percentile, type Figure } from "./measure";

/** What the next frames of a running game cost: script, painting included, and draw calls. */
export async function frameCosts({ page }: GamePage, name: string, frames = 300): Promise<Figure> {
  // The function travels to the page as source, so it can use its argument and the page's globals
  // but nothing else of this module.
  const { times, draws } = await page.evaluate(record, frames);
  // With 300 frames the median is the sorted value at index 150 and the worst the one at 297, so
  // the two slowest frames are left out. Draw calls count at their highest.
  const [median, worst, calls] = [percentile(times, 0.5), percentile(times, 0.99), Math.max(...draws)];
  return {
    name,
    value: `${median.toFixed(1)} ms, ${worst.toFixed(1)} ms at worst in 100, ${calls} draw calls`,
    goal: "2 ms, 8 ms, 60",
    holds: median < 2 && worst < 8 && calls <= 60,
  };
}

/** Runs in the page. */
function record(frames: number): Promise<{ times: number[]; draws: number[] }> {
  let calls = 0;
  for (const name of ["drawElements", "drawArrays"] as const) {
    const { prototype } = WebGL2RenderingContext;
    Object.assign(prototype, {
      [name]: new Proxy(prototype[name], {
        // Counts first, then draws with the original context and arguments, so the picture does
        // not change.
        apply: (draw, self, args) => (calls++, Reflect.apply(draw, self, args)),
      }),
    });
  }
  // By the frame's time: several callbacks may share a frame.
  const costs = new Map<number, { time: number; draws: number }>();
  // The original is kept both to schedule the wrapped callbacks and to be put back at the end.
  const request = requestAnimationFrame;
  return new Promise((resolve) => {
    globalThis.requestAnimationFrame = (callback) =>
      request((now) => {
        const [start, before] = [performance.now(), calls];
        callback(now);
        // Callbacks of one frame get the same time, so two of 1 ms and 2 ms add up to one frame of
        // 3 ms.
        const { time = 0, draws = 0 } = costs.get(now) ?? {};
        costs.set(now, { time: time + performance.now() - start, draws: draws + calls - before });
        if (costs.size < frames) return;
        globalThis.requestAnimationFrame = request;
        const all = [...costs.values()];
        resolve({ times: all.map((cost) => cost.time), draws: all.map((cost) => cost.draws) });
      });
  });
}
