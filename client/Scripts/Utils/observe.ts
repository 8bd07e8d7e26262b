import type { Stop } from "engine";
import { autorun, reaction } from "mobx";

/** A component, for as long as it exists; or its `whileEnabled`. */
interface Span {
  readonly valid: boolean;
  readonly owner?: object;
  atEnd(stop: Stop): Stop;
}

/** Draws now, and again whenever an observable value that `draw` read has changed. It runs on the component. */
export function observe(span: Span, draw: () => unknown): Stop {
  return span.atEnd(autorun(() => span.valid && draw.call(span.owner ?? span)));
}

/** Runs `effect` now, and again whenever `read` answers something else. What `effect` reads is not followed. */
export function react<Value>(
  span: Span,
  read: () => Value,
  effect: (value: Value, before: Value | undefined) => unknown,
  { atOnce = true } = {},
): Stop {
  const run = (value: Value, before: Value | undefined) =>
    span.valid && effect.call(span.owner ?? span, value, before);
  return span.atEnd(reaction(read, run, { fireImmediately: atOnce }));
}
