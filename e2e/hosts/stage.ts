import type { Rect, stage } from "engine";

export type Stage = typeof stage;

/** A package shows nothing of itself, so the stage is looked for among what its scripts export. */
export function stageAmong(exports: object): Stage | undefined {
  return Object.values(exports).find(
    (one) => !!one && typeof one === "object" && "root" in one && "frames" in one,
  );
}

/** On the screen, in the host's pixels; null when the node is missing or hidden. */
export function placeOf(running: Stage | undefined, path: string): Rect | null {
  const node = running?.root.find(path);
  if (!running || !node?.live) return null;
  const { x, y, width, height } = node.worldBox;
  const scale = running.host.width / running.size.width;
  return {
    x: x * scale,
    y: running.host.height - (y + height) * scale,
    width: width * scale,
    height: height * scale,
  };
}
