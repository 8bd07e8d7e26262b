/*
 * Fills avatars and names from the sample players, and adds coins to the account on request. Array
 * positions decide who is shown and with which frame or level.
 */
import { component, Component, type Label } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { playerAt } from "./players";

/**
 * Dealt out by index and repeated after six: avatar 6 takes the first entry again and avatar 7
 * takes 3001.
 */
const frames = [0, 3001, 3002, 0, 3111, 3112];

/** Avatars with and without frames, names in the colour of their VIP level, and the bar that coins fly into. */
@component("PeopleDemo")
export class PeopleDemo extends Component {
  avatars: AvatarComp[] = [];
  nicknames: Label[] = [];

  override onLoad(): void {
    for (const [index, avatar] of this.avatars.entries()) {
      avatar.init({ ...playerAt(index), avatar_box: frames[index % frames.length]! });
    }
    for (const [index, label] of this.nicknames.entries()) {
      // Three labels get levels 0, 4 and 8.
      VipNickName.of(label).setNickName(playerAt(index).nickname, index * 4);
    }
  }

  onReward(): void {
    const { coin = 0, diamond = 0, team_coin = 0 } = Account.getUserInfo();
    // Only the coins grow; the other two balances are passed on as they were, with 0 for one that
    // is absent.
    const balances = { coin: coin + 500, diamond, team_coin };
    Account.updateCurrencyInfo(balances, this.node.worldPosition, CurrencyType.Coin);
  }
}
