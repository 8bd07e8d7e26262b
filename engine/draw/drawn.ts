import type { Component } from "../core/component";
import { Mark } from "../core/marks";

/**
 * Defines properties on a component class that redraw the node when they change. The class only declares them.
 * Their initial values lie on the prototype, to save memory: screens are full of these components.
 */
export function drawn<T extends Component>(
  type: abstract new () => T,
  first: Partial<T>,
  changed = (component: T) => component.node.mark(Mark.content),
): void {
  for (const [key, value] of Object.entries(first)) {
    const slot = `${key}_`;
    Object.defineProperty(type.prototype, slot, { value, writable: true });
    Object.defineProperty(type.prototype, key, {
      get(this: Record<string, unknown>) {
        return this[slot];
      },
      set(this: Record<string, unknown>, next: unknown) {
        if (this[slot] === next) return;
        this[slot] = next;
        changed(this as unknown as T);
      },
    });
  }
}
