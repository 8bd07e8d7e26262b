/*
 * Gives sample players to the wired avatars and lets a button raise the coin balance. The avatars
 * are dealt out by position; the reward goes through Account.
 */
import { component, Component } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";

const faces = ["fox", "panda", "rabbit-face", "koala", "frog", "lion"];
const frames = [0, 3001, 3002, 0, 3111, 3112];

/** Avatars with and without frames, and the bar that coins fly into. */
@component("PeopleDemo")
export class PeopleDemo extends Component {
  avatars: AvatarComp[] = [];

  override onLoad(): void {
    for (const [index, avatar] of this.avatars.entries()) {
      // Both lists have six entries and start again after the last: the seventh avatar, index 6,
      // gets the fox and frame 0 like the first.
      const picture = faces[index % faces.length]!;
      avatar.init({
        uid: 10_000_001 + index,
        avatar: picture && `/files/avatar/${picture}.png`,
        avatar_box: frames[index % frames.length]!,
      });
    }
  }

  onReward(): void {
    // Balances that are undefined count as 0.
    const { coin = 0, diamond = 0, team_coin = 0 } = Account.getUserInfo();
    // These are new totals, not differences: 1,200 coins become 1,700, and the other two are
    // passed on unchanged.
    const balances = { coin: coin + 500, diamond, team_coin };
    Account.updateCurrencyInfo(balances, this.node.worldPosition, CurrencyType.Coin);
  }
}
