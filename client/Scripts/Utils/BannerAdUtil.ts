import { stage, type Node } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { BannerAd } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { AdType } from "client/Scripts/Service/Constant";
import { AppContext } from "client/Scripts/Store/AppContext";

/** The banner's height in the host's pixels, used until the host reports the real one. */
const GUESSED_HEIGHT = 90;

/** The one advertisement at the foot of the screen. The native shell keeps its own. */
class Banner {
  private ad: BannerAd | null = null;

  setup(): void {
    if (this.ad || !Enviroment.showAd || platform.isNative) return;
    const { screenWidth, screenHeight } = platform;
    const ad = (this.ad = platform.createBannerAd({
      adUnitId: platform.getAdUnitId(AdType.Banner),
      style: { width: screenWidth, left: 0, top: screenHeight - GUESSED_HEIGHT },
    }));
    ad?.onError(this.drop);
    ad?.onResize(({ width, height }) => {
      ad.style.left = (screenWidth - width) / 2;
      ad.style.top = screenHeight - height;
    });
  }

  /** At the foot of the screen, or right below a node. */
  show(above?: Node): void {
    if (!Enviroment.showAd) return;
    if (platform.isNative) platform.createBannerAd();
    else {
      this.setup();
      if (!this.ad) return;
      if (above) this.ad.style.top = platform.screenHeight * (1 - lowerEdge(above) / stage.size.height);
      this.ad.show();
    }
    thinkingDataUtil.track(TDEvent.AppViewScreen, { screen_name: "结算页广告", game_name: AppContext.scene });
  }

  hide(): void {
    if (platform.isNative) platform.hideBannerAd();
    else this.ad?.hide();
  }

  /** Drops the banner and sets up a fresh one. */
  destroy(): void {
    this.drop();
    this.setup();
  }

  private readonly drop = (): void => {
    this.ad?.offError(this.drop);
    this.ad?.destroy();
    this.ad = null;
  };
}

function lowerEdge(node: Node): number {
  return node.toWorld({ x: 0, y: -node.anchorY * node.height }).y;
}

export const BannerAdUtil = new Banner();
