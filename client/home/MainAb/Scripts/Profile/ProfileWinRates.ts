/*
 * Fetches the win rates of one player and spreads them over four columns of labels. `loadWinRate`
 * must store the uid before it asks, since the loader reads it from there; a uid of 0 requests
 * nothing.
 */
import { component, Component, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { Need } from "client/Scripts/Utils/need";

const UNKNOWN = "--";

/** Three columns for the classic game and one for the second. */
@component("ProfileWinRates")
export class ProfileWinRates extends Component {
  rates: Label[] = [];
  counts: Label[] = [];

  private uid = 0;
  private readonly answer = new Need(
    this,
    () => (this.uid ? Api.getWinRate({ target_uid: this.uid }) : null),
    this.show,
  );

  loadWinRate(uid: number): Promise<void> {
    this.uid = uid;
    return this.answer.ask();
  }

  private show({ win_rate_array = [] }: AnswerOf<"/game_api/get_win_rate">): void {
    const [classic = [], second = []] = win_rate_array.map(({ rate_item }) => rate_item);
    for (const [column, entry] of [classic[0], classic[1], classic[2], second[0]].entries()) {
      this.rates[column]!.text = entry?.win_rate || UNKNOWN;
      // `??` keeps a count of 0 as "0", while an empty rate falls through `||` to the dashes.
      this.counts[column]!.text = String(entry?.game_count ?? UNKNOWN);
    }
  }
}
