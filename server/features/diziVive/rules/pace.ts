/** Seconds that a player has for a decision. */
export const ACTION_SECONDS = 15;

/** Seconds that the screens take to show each thing; a countdown begins after them. */
export const pace = {
  /** Added to every pause, for the network's delay. */
  slack: 0.5,
  opening: 8.6,
  dice: 2.1,
  walk: (steps: number) => 0.2 + 0.42 * steps,
  rampage: 3,
  /** The flash before a partner repeats something. */
  bind: 0.8,
  /** A deal of cards to so many players. */
  deal: (receivers = 1) => 0.7 + 0.7 * receivers,
  specialDeal: (receivers: number) => 2.2 + 0.7 * receivers,
  specialBase: 3.1,
  toll: 2.5,
  cardGrid: 2,
  eventName: 2,
  event: 2.5,
  coins: 1.7,
  upgrade: 1.5,
  fire: (bombs: number) => 1.8 + 0.6 * bombs,
  dismantle: 2.5,
  explosion: 3,
  card: 0.5,
  cardEffect: 2.5,
};
