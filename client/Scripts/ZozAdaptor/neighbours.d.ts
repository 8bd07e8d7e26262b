import "client/FirstScene/scripts/services";
import type { Barrage } from "./push/barrage";
import type { ChatLine, GiftLine } from "./push/danmaku";

declare module "client/FirstScene/scripts/services" {
  /** What pushes need of features, as far as these are there. */
  interface Services {
    /** Lines that fly over the scene, and gifts that play over everything. */
    danmaku: {
      showDanmu(line: ChatLine): unknown;
      showReceiveGiftDanmu(gift: GiftLine): unknown;
      showGlobalBarrage(barrage: Barrage): unknown;
      showGiftAnimation(giftId: number, count: number): unknown;
    };
    partyStore: {
      /** Of the party room that the player is in; 0 outside. */
      readonly rid: number;
    };
  }
}
