import { Greetings } from "./routes";
import type { PlayOptions } from "testing/opening";

/** A newcomer who has the tutorial and the welcome behind them. */
export const welcomedNewcomer: PlayOptions = {
  uid: 30_000_001,
  prepare(world, { uid }) {
    world.players.set(uid, { is_tyro: false });
    world.part(Greetings).of(uid).have_pop_window = true;
  },
};
