import type { Control } from "./controls";

/** Buttons that rightly ignore some taps, by the control's name, each with the reason. */
const IDLE: [name: RegExp, why: string][] = [
  [/^Store: purse\//, "The purse leads to the store's tab of currencies, which may be open already"],
];

export function isIdleOnPurpose({ name }: Control): boolean {
  return IDLE.some(([pattern]) => pattern.test(name));
}
