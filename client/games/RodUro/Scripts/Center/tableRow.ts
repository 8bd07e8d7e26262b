/** Less than a card is wide, so that three cards stay clear of the players on the sides. */
const PITCH = 116;

/** Where one of the played cards lies, from the middle of the table. They fan out a little. */
export function placeInRow(index: number, count: number): { x: number; y: number; angle: number } {
  const offset = index - (count - 1) / 2;
  return { x: offset * PITCH, y: -8 * offset ** 2, angle: -4 * offset };
}
