/*
 * Lists four moments for each grid, so a new entry in `grids` gets the same set.
 */
import { pageMoment } from "client/activities/Activity/testing";
import { moments } from "testing/moments";
import { grids, openCells } from "./testing";

export default moments(
  Object.fromEntries(
    grids.flatMap((grid) => {
      const after = (cells: number, ...taps: string[]) =>
        pageMoment(grid, (game) => openCells(game, cells), ...taps);
      return [
        [`ActPage ${grid.bundle}`, { ...after(6), toEnd: true }],
        [`${grid.bundle}Rule`, after(0, "rule")],
        [
          `${grid.bundle}RewardPreview`,
          {
            season: grid.season,
            // Five cells are open and one chance is left, so the tap on `flip` opens the sixth.
            // The run then waits for the text of the reward's button.
            async run(game) {
              openCells(game, 5);
              await game.open("ActPage", { targetActId: grid.id });
              await game.tap("flip");
              await game.until("开心收下");
              await game.settle();
            },
          },
        ],
        [`${grid.bundle}Confirm`, { ...after(9, "enjoy"), date: grid.finale }],
      ];
    }),
  ),
);
