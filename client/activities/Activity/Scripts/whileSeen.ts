import type { Component } from "engine";

/**
 * Ends with an animation, or as soon as its owner is out of sight. Animations stand still there, and what the player has
 * won must not wait for a return to that tab. The caller brings what was moving to its end.
 */
export async function whileSeen(owner: Component, animation: Promise<unknown>): Promise<void> {
  if (!owner.running) return;
  const hidden = new Promise<void>((resolve) => owner.whileEnabled.atEnd(resolve));
  await Promise.race([animation, hidden]);
}
