/** Turns the share of time that has passed into the share of the way; 0 stays 0 and 1 stays 1. */
export type Ease = (progress: number) => number;

type Curve = "sine" | "quad" | "cubic" | "quart" | "quint" | "expo" | "back" | "bounce" | "elastic";
/** "hold" waits at the start and jumps at the end. */
export type EasingName = "linear" | "smooth" | "hold" | `${Curve}${"In" | "Out" | "InOut"}`;
export type Easing = EasingName | Ease;

/** The ease-in form of each curve; the "Out" and "InOut" forms are derived from it. */
const curves: Record<Curve, Ease> = {
  sine: (t) => 1 - Math.cos((t * Math.PI) / 2),
  quad: (t) => t ** 2,
  cubic: (t) => t ** 3,
  quart: (t) => t ** 4,
  quint: (t) => t ** 5,
  expo: (t) => (t === 0 ? 0 : 2 ** (10 * t - 10)),
  back: (t) => t * t * (2.70158 * t - 1.70158),
  bounce: (t) => 1 - bounceOut(1 - t),
  elastic: (t) => (t === 0 ? 0 : -(2 ** (10 * t - 10)) * Math.sin(((t * 10 - 10.75) * 2 * Math.PI) / 3)),
};

/** Four hops on a parabola, each lower than the one before. */
function bounceOut(t: number): number {
  const steep = 7.5625;
  if (t < 1 / 2.75) return steep * t * t;
  if (t < 2 / 2.75) return steep * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return steep * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return steep * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

const reversed =
  (ease: Ease): Ease =>
  (t) =>
    1 - ease(1 - t);

const mirrored =
  (ease: Ease): Ease =>
  (t) =>
    t < 0.5 ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;

const named = new Map<string, Ease>([
  ["linear", (t) => t],
  ["smooth", (t) => t * t * (3 - 2 * t)],
  ["hold", (t) => (t < 1 ? 0 : 1)],
]);
for (const [name, ease] of Object.entries(curves)) {
  named.set(`${name}In`, ease);
  named.set(`${name}Out`, reversed(ease));
  named.set(`${name}InOut`, mirrored(ease));
}

export function easingOf(easing: Easing = "linear"): Ease {
  const ease = typeof easing === "string" ? named.get(easing) : easing;
  if (!ease) throw new Error(`No easing is called "${String(easing)}"`);
  return ease;
}

/** A power easing with a custom exponent: the higher, the sharper. */
export const easeInOut = (rate: number): Ease => mirrored((t) => t ** rate);
