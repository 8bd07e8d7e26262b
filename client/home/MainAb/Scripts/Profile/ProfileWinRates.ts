import { component, Component, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";

const UNKNOWN = "--";

/** Three columns for the classic game and one for the second. */
@component("ProfileWinRates")
export class ProfileWinRates extends Component {
  rates: Label[] = [];
  counts: Label[] = [];

  async loadWinRate(uid: number): Promise<void> {
    const [error, answer] = await Api.getWinRate({ target_uid: uid });
    if (error || !this.valid) return;
    const [classic = [], second = []] = (answer.win_rate_array ?? []).map(({ rate_item }) => rate_item);
    for (const [column, entry] of [classic[0], classic[1], classic[2], second[0]].entries()) {
      this.rates[column]!.text = entry?.win_rate || UNKNOWN;
      this.counts[column]!.text = String(entry?.game_count ?? UNKNOWN);
    }
  }
}
