import type { Component } from "../core/component";
import { Mark } from "../core/marks";

/**
 * Gives a component class properties that show: another value draws the node again. The class declares them;
 * their first values stand here, once for all instances, since screens are full of these components.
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
