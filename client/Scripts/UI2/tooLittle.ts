import { services } from "client/FirstScene/scripts/services";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

const MONEY = ["金币", "钻石"] as const;
type Money = (typeof MONEY)[number];

interface Way {
  /** Where there are no ads, the store opens even if it does not sell what is short. */
  opensStore?: boolean;
}

/** Toasts that the player has too little, and opens the place to get more. */
export function tooLittle(money: Money, way?: Way): void {
  services.uiManager.toast(`${money}不足`);
  offerMore(money, way);
}

/** Toasts a refusal. One for want of money opens the place to get more, and answers true. */
export function checkMessage(message: string): boolean {
  services.uiManager.toast(message);
  const money = MONEY.find((name) => message.startsWith(`${name}不足`));
  if (money) offerMore(money);
  return !!money;
}

/** The free card on hosts with ads, else the store. On iOS it sells no diamonds. */
function offerMore(money: Money, { opensStore = money === "金币" }: Way = {}): void {
  // The purse may have been wrong.
  services.account.refreshBalancesSoon();
  if (platform.isAdPlatform) services.uiManager.open("FlipCard");
  else if (opensStore) services.uiManager.open("Store", { tab: "Resource" });
  else services.uiUtil.toStoreDiamondTab();
}
