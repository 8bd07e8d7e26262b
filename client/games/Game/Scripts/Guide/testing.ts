import type { Game } from "testing";

export const NEWCOMER = 30_000_001;

/**
 * Does what the guide's hand shows, step after step, until the tutorial has led home. `atStep` runs before each move.
 * Answers the steps in the order in which they were shown.
 */
export async function followTheHand(
  game: Game,
  atStep?: (step: number) => Promise<unknown>,
): Promise<number[]> {
  const [{ NewbieGuide }, { MockSocket }] = await Promise.all([
    import("./NewbieGuide"),
    import("./MockSocket"),
  ]);
  const steps: number[] = [];
  const isNewStep = () => game.shows("NewbieGuide/tips") && NewbieGuide.step !== steps.at(-1);
  while (NewbieGuide.isInGuide() || !steps.length) {
    await game.until(() => isNewStep() || (game.shows("XRay") && !game.shows("NewbieGuide/tips")));
    // The practice leaves the x-ray to the player.
    if (!isNewStep()) await game.tap("知道了");
    steps.push(NewbieGuide.step);
    await game.advance(1000);
    await atStep?.(NewbieGuide.step);
    const { handPosition, targetPosition, clickToNext } = MockSocket.steper()[NewbieGuide.step]!;
    const overlay = game.find("NewbieGuide");
    const from = overlay.toWorld(clickToNext ? { x: 100, y: 430 } : handPosition);
    if (!targetPosition) await game.tapAt(from, { settle: false });
    else {
      const { touches } = game.engine;
      touches.start(1, from);
      touches.move(1, overlay.toWorld(targetPosition));
      touches.end(1, overlay.toWorld(targetPosition));
    }
  }
  await game.arrive("greeted");
  return steps;
}

export async function startPractice(game: Game): Promise<void> {
  const { startTutorial } = await import("client/Scripts/Loading/tutorial");
  await game.finish(startTutorial("Example2"));
}
