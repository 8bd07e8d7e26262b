import { clip, type Clip } from "engine";

/** One clockwise turn in so many seconds, without end. */
export function spin(seconds: number): Clip {
  const angle = [
    [0, 0],
    [seconds, -360],
  ] as const;
  return clip({ duration: seconds, loop: true, tracks: { "": { angle } } });
}

interface Swing {
  /** For the way there and back. */
  seconds: number;
  from: number;
  to: number;
  /** The path of the node that moves; by default it is the clip player's own. */
  of?: string;
}

/** Eases a property to and fro, without end. */
export function swing(
  property: "x" | "y" | "scale" | "angle" | "opacity",
  { seconds, from, to, of = "" }: Swing,
): Clip {
  const keys = [
    [0, from],
    [seconds / 2, to, "sineInOut"],
    [seconds, from, "sineInOut"],
  ] as const;
  return clip({ duration: seconds, loop: true, tracks: { [of]: { [property]: keys } } });
}
