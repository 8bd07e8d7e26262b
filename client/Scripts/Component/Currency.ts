import { component, Component, type Label, type Node, type Point } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Util } from "client/Scripts/Utils/Util";

/** Where a counter without an icon receives what flies in, from the middle of its plate. */
const LANDING = { x: 30, y: 0 };

/** What the player has. A bar shows the currencies that it has labels for. */
@component("Currency")
export class Currency extends Component {
  coinLabel: Label | null = null;
  diamondLabel: Label | null = null;
  teamCoinLabel: Label | null = null;
  iconCoin: Node | null = null;
  iconDiamond: Node | null = null;

  override onLoad(): void {
    this.refresh();
    Emitter.register(CustomMessage.CurrencyChanged, this.onCurrencyChanged, this);
    services.uiUtil.pushCurrency(this);
  }

  override onDestroy(): void {
    Emitter.remove(CustomMessage.CurrencyChanged, this.onCurrencyChanged, this);
    services.uiUtil.delCurrency(this);
  }

  /** With a place on screen, the gain flies from there into the bar that came last. */
  onCurrencyChanged(_event: string, from?: Point | null, type = CurrencyType.Coin): void {
    this.refresh();
    if (!from || !services.uiUtil.isLastCurrency(this)) return;
    const to = type === CurrencyType.Coin ? this.getCoinIconPosition() : this.getDiamondIconPosition();
    if (to) services.uiUtil.showGetCurrencyAnimation(from, to, type);
  }

  getCoinIconPosition(): Point | undefined {
    return landing(this.iconCoin, this.coinLabel);
  }

  getDiamondIconPosition(): Point | undefined {
    return landing(this.iconDiamond, this.diamondLabel);
  }

  onClickCoin(): void {
    if (services.platform.isAdPlatform) services.uiManager.open(UI.FlipCard);
    else services.uiManager.open(UI.Store, { tab: "Resource" });
  }

  onClickDiamond(): void {
    this.onClickCoin();
  }

  private refresh(): void {
    show(this.coinLabel, Account.getCoin());
    show(this.diamondLabel, Account.getDiamond());
    show(this.teamCoinLabel, Account.getTeamCoin());
  }
}

function show(label: Label | null, amount = 0): void {
  if (label) label.text = Util.formatCoin(amount);
}

function landing(icon: Node | null, label: Label | null): Point | undefined {
  return icon?.worldPosition ?? label?.node.parent?.toWorld(LANDING);
}
