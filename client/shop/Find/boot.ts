/*
 * Ties paid orders and banner ads to the game's hooks when it is loaded.
 */
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { hooks } from "client/Scripts/hooks";
import { BannerAdUtil } from "client/Scripts/Utils/BannerAdUtil";
import { late } from "client/Scripts/Utils/late";

const orders = late(() => import("client/Scripts/Utils/purchase/orders"));

hooks.signedIn.push(async () => {
  // The orders module is imported only if storage holds paid orders, so other sign-ins do without
  // it.
  if (StorageUtil.getItem(StorageType.PaidOrders)) (await orders()).deliverLater();
});
hooks.gameEntered.push(() => BannerAdUtil.setup());
hooks.hideBanners.push(() => BannerAdUtil.hide());
// A single slot, unlike the lists above: assigning it replaces an earlier handler.
hooks.showBanner = () => BannerAdUtil.show();
