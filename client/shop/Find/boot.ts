import { hooks, slots } from "client/Scripts/hooks";
import { BannerAdUtil } from "client/Scripts/Utils/BannerAdUtil";

hooks.gameEntered.push(() => BannerAdUtil.setup());
hooks.hideBanners.push(() => BannerAdUtil.hide());
slots.showBanner = () => BannerAdUtil.show();
