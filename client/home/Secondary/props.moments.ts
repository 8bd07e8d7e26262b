/*
 * Opens the prop dialog for one prop.
 */
import { moments } from "testing/moments";

export default moments({
  PropDialog: (game) => game.open("PropDialog", { propId: 1 }),
});
