import type { Launch } from "./MiniPackage";
import type { Phone } from "./worker";

// The page is only the glass of the phone: it shows the worker's canvas and passes the finger on.

const worker = new Worker("/worker.js");
const canvas = document.querySelector("canvas")!;

function ask(name: keyof Phone, ...args: unknown[]): Promise<unknown> {
  const { port1, port2 } = new MessageChannel();
  worker.postMessage([name, ...args], [port2, ...args.filter((one) => one instanceof OffscreenCanvas)]);
  return new Promise((resolve) => (port1.onmessage = ({ data }) => resolve(data)));
}

for (const [pointer, touch] of [
  ["pointerdown", "TouchStart"],
  ["pointermove", "TouchMove"],
  ["pointerup", "TouchEnd"],
] as const) {
  canvas.addEventListener(pointer, ({ clientX, clientY }) =>
    ask("emit", touch, { changedTouches: [{ identifier: 0, clientX, clientY }] }),
  );
}

Object.assign(globalThis, {
  ask,
  launch: (launch: Launch) => ask("launch", launch, canvas.transferControlToOffscreen()),
  // What a `GamePage` looks for.
  client: {
    place: (path: string) => ask("place", path),
    stage: {
      get frames() {
        return ask("frames");
      },
    },
  },
});
