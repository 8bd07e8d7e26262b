/*
 * Tests the currency bars together with UIUtil and Account: a changed balance reaches every bar,
 * while a reward's flight goes only to the bar that registered last. The flight is watched through
 * the node that carries it, which must appear, reach the icon and be gone again.
 */
import { beforeEach, expect, test, vi } from "vitest";
import {
  ClipPlayer,
  Component,
  component,
  installBundles,
  Node,
  prefab,
  stage,
  wire,
  type Label,
} from "engine";
import { advance } from "engine/testing";
import { CurrencyBar } from "client/Common/Blocks/people";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { standIn } from "client/standIn";
import type { Currency } from "./Currency";

/**
 * Exists only to give the prefab a field into which the bar can be wired.
 */
@component("BarHolder")
class BarHolder extends Component {
  bar!: Currency;
}

const Bar = prefab(
  BarHolder,
  {},
  <node>
    <CurrencyBar currency={wire(BarHolder).bar} />
  </node>,
);
const light = prefab(ClipPlayer, { clips: { rewardCoin: { duration: 0.5, tracks: {} } } }, <node />);
const manifest = (name: string) => async () => ({ name, sheets: [], frames: {}, sounds: {}, files: {} });
installBundles({
  Common: { manifest: manifest("Common"), prefabs: {} },
  Home: {
    manifest: manifest("Home"),
    prefabs: { "Prefab/Reward/GetCoinEffect": async () => ({ default: light }) },
  },
});

const vibrate = vi.fn();
const flights = () => stage.scene!.children.filter(({ name }) => name === "currencyFlight");

function addBar(x: number): Currency {
  const node = Bar.create();
  node.x = x;
  stage.scene!.append(node);
  return node.need(BarHolder).bar;
}

beforeEach(() => {
  vi.useFakeTimers();
  standIn(platform, { vibrate });
  stage.run(new Node("Canvas"));
  // UIUtil must be in the scene before a bar is added, since a bar registers with it while
  // loading. The balance is set here too, because a bar reads it at the same moment.
  stage.scene!.add(UIUtil);
  Account.setUserInfo({ coin: 100, diamond: 5, team_coin: 0 } as UserInfo);
});

test("every bar shows the balance; a reward flies into the one that came last, and leaves nothing behind", async () => {
  const bars = [addBar(0), addBar(300)];
  const [home, reward] = bars;
  const coins = () => bars.map(({ coinLabel }: { coinLabel: Label | null }) => coinLabel!.text);
  Account.setCoin(150);
  // A change without a starting point updates the labels but sends nothing flying.
  expect([coins(), flights()]).toEqual([["150", "150"], []]);

  const rewarded = { coin: 200, diamond: 5, team_coin: 0 } as UserInfo;
  // Takes hold of the group 50 ms in, while it surely exists, and returns where its first child is
  // at 980 ms, which should be the icon's position.
  const fly = async () => {
    Account.updateCurrencyInfo(rewarded, { x: 10, y: 20 }, CurrencyType.Coin);
    await advance(50);
    expect(flights()).toHaveLength(1);
    const [group] = flights();
    await advance(930);
    return group!.toWorld(group!.children[0]!);
  };
  expect(coins()).toEqual(["150", "150"]);
  expect(await fly()).toEqual(reward!.getCoinIconPosition());
  expect(coins()).toEqual(["200", "200"]);
  await advance(1000);
  expect([flights(), vibrate.mock.calls.length]).toEqual([[], 6]);

  reward!.node.destroy();
  await advance(20);
  bars.pop();
  // With the newest bar destroyed, the older one is last again and receives the flight. The
  // balance is 200 already, so a flight depends on the starting point and not on a gain.
  expect(await fly()).toEqual(home!.getCoinIconPosition());
});
