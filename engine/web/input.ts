import { stage } from "../core/stage";
import { isStray } from "../touch/doubleTap";
import { touches } from "../touch/touches";

/** A notch of a common mouse wheel, in the unit that the browser gives: pixels, lines or pages. */
const NOTCH = [100, 3, 1];

/** Turns what the player does to the canvas into touches in the world. Returns a way to stop. */
export function listen(canvas: HTMLCanvasElement): () => void {
  const ending = new AbortController();
  const { signal } = ending;
  Object.assign(canvas.style, { touchAction: "none", userSelect: "none", webkitUserSelect: "none" });

  const place = ({ clientX, clientY }: MouseEvent) => {
    const frame = canvas.getBoundingClientRect();
    return {
      x: ((clientX - frame.left) / frame.width) * stage.size.width,
      y: ((frame.bottom - clientY) / frame.height) * stage.size.height,
    };
  };
  const on = <K extends keyof HTMLElementEventMap>(
    name: K,
    handler: (event: HTMLElementEventMap[K]) => void,
  ) => canvas.addEventListener(name, handler, { signal, passive: false });

  on("pointerdown", (event) => {
    if (event.button !== 0) return;
    // Keeps a drag that leaves the canvas; a tap made by a script has no pointer to keep.
    if (event.isTrusted) canvas.setPointerCapture(event.pointerId);
    const point = place(event);
    if (!isStray(event.timeStamp, point)) touches.start(event.pointerId, point);
  });
  on("pointermove", (event) => touches.move(event.pointerId, place(event)));
  on("pointerup", (event) => touches.end(event.pointerId, place(event)));
  on("pointercancel", (event) => touches.cancel(event.pointerId));
  on("lostpointercapture", (event) => touches.cancel(event.pointerId));
  on("wheel", (event) => {
    // With the control key it is the browser's zoom.
    if (event.ctrlKey) return;
    event.preventDefault();
    touches.wheel(place(event), -event.deltaY / NOTCH[event.deltaMode]!);
  });
  // A long press must not open the browser's context menu.
  on("contextmenu", (event) => event.preventDefault());
  window.addEventListener("blur", () => touches.cancelAll(), { signal });

  return () => {
    ending.abort();
    touches.cancelAll();
  };
}
