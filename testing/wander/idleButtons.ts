import type { Control } from "./controls";

/** Buttons that rightly ignore some taps, by the control's name, each with the reason. */
const IDLE: [name: RegExp, why: string][] = [
  [/^Store: purse\//, "It leads to the tab of currencies, which may be the open one"],
  [/^GiftPanel: .*GiftListItem/, "It may be the chosen gift, and the only one in the backpack"],
  [/^JoinRoomAlert: .*\/(key\d|delete)/, "The number may be full, or empty"],
  [/^MonthlyCardAlert: supreme\/plans/, "The only plan is always the chosen one"],
  [/\/btn_send 发送$/, "Nothing may have been typed"],
];

export function isIdleOnPurpose({ name }: Control): boolean {
  return IDLE.some(([pattern]) => pattern.test(name));
}
