/*
 * Shows the player's balances and offers the place where a reward's flying icons land. Each bar
 * registers with UIUtil when it loads and leaves when it is destroyed. A CurrencyChanged message
 * reaches all the bars and each redraws its labels, but only the one registered last starts the
 * flight.
 */
import { component, Component, type Label, type Node, type Point } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";

/** Where flying coins land on a counter without an icon, relative to the label's parent. */
const LANDING = { x: 30, y: 0 };

/** The player's balances. A bar shows the currencies that it has labels for. */
@component("Currency")
export class Currency extends Component {
  coinLabel: Label | null = null;
  diamondLabel: Label | null = null;
  teamCoinLabel: Label | null = null;
  iconCoin: Node | null = null;
  iconDiamond: Node | null = null;

  override onLoad(): void {
    this.refresh();
    this.listen(Emitter, CustomMessage.CurrencyChanged, this.onCurrencyChanged);
    UIUtil.getInstance().pushCurrency(this);
  }

  override onDestroy(): void {
    // Without this a destroyed bar could still count as the last one, and no living bar would
    // start the flight.
    UIUtil.getInstance().delCurrency(this);
  }

  /** Refreshes the labels. With `from`, the newest bar also lets the gain fly in from that world position. */
  onCurrencyChanged(from?: Point | null, type = CurrencyType.Coin): void {
    this.refresh();
    if (!from || !UIUtil.getInstance().isLastCurrency(this)) return;
    // Any type other than Coin lands on the diamond counter.
    const to = type === CurrencyType.Coin ? this.getCoinIconPosition() : this.getDiamondIconPosition();
    // There is no target if the bar has neither icon nor label for this currency; then only the
    // labels change.
    if (to) UIUtil.getInstance().showGetCurrencyAnimation(from, to, type);
  }

  getCoinIconPosition(): Point | undefined {
    return landing(this.iconCoin, this.coinLabel);
  }

  getDiamondIconPosition(): Point | undefined {
    return landing(this.iconDiamond, this.diamondLabel);
  }

  onClickCoin(): void {
    if (platform.isAdPlatform) uiManager.open(UI.FlipCard);
    else uiManager.open(UI.Store, { tab: "Resource" });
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
  // The icon's own position comes first. Without an icon, a label whose parent stands unscaled at
  // (100, 200) gives (130, 200).
  return icon?.worldPosition ?? label?.node.parent?.toWorld(LANDING);
}
