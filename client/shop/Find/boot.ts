import { hooks } from "client/Scripts/hooks";
import { BannerAdUtil } from "client/Scripts/Utils/BannerAdUtil";

hooks.gameEntered.push(() => BannerAdUtil.setup());
hooks.hideBanners.push(() => BannerAdUtil.hide());
hooks.showBanner = () => BannerAdUtil.show();
