/*
 * Runs jobs in child processes and keeps their results in the cache. On a cache miss `make` queues
 * an order, and starts another `work` loop if fewer are running than the machine has cores. Each
 * loop has one child at a time, gives it one order after another through `ask`, and ends when the
 * queue is empty.
 */
import { fork, type ChildProcess } from "node:child_process";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { cached, root } from "./cache";
import { compile } from "./compile";
import type { Jobs } from "./jobs";
import type { Order, Outcome } from "./worker";

const waiting: { order: Order; settle(outcome: Outcome): void }[] = [];
let workers = 0;
let worker: ReturnType<typeof compile> | undefined;

/**
 * Has a job done, unless the same tools have done it for the same recipe before. Jobs run in processes of their
 * own: they use all cores, and a picture that kills the renderer fails alone.
 */
export async function make<Job extends keyof Jobs>(
  job: Job,
  name: string,
  recipe: Parameters<Jobs[Job]>[1],
): Promise<Awaited<ReturnType<Jobs[Job]>>> {
  const { script } = await (worker ??= compile(join(root, "tools/bundles/worker.ts")));
  const order = { job, name, recipe };
  const bytes = await cached("jobs", [script, order], async () => {
    const outcome = await new Promise<Outcome>((settle) => {
      waiting.push({ order, settle });
      if (workers < availableParallelism()) void work(script);
    });
    if ("error" in outcome) throw new Error(outcome.error);
    return Buffer.from(JSON.stringify(outcome.result));
  });
  return JSON.parse(new TextDecoder().decode(bytes));
}

async function work(script: string): Promise<void> {
  // Counted before the first await, so calls to `make` that follow at once see this loop.
  workers++;
  let child: ChildProcess | undefined;
  for (let next = waiting.shift(); next; next = waiting.shift()) {
    // The first order starts the child; later ones reuse it, unless it has died in between.
    if (!child?.connected) child = fork(script, { execArgv: [] });
    next.settle(await ask(child, next.order));
  }
  if (child?.connected) child.disconnect();
  workers--;
}

function ask(child: ChildProcess, order: Order): Promise<Outcome> {
  return new Promise((resolve) => {
    const died = () => resolve({ error: "the renderer died of one of these recipes" });
    child.once("disconnect", died).once("message", (outcome: Outcome) => {
      // The child is reused, so without this a listener would stay behind after every order.
      child.off("disconnect", died);
      resolve(outcome);
    });
    child.send(order);
  });
}
