/*
 * Opens the offer, and the receipt as after a purchase.
 */
import { moments } from "testing/moments";

export default moments({
  FirstChargePack: (game) => game.open("FirstChargePack"),
  FirstChargePackPreview: (game) => game.open("FirstChargePackPreview", { audio: true }),
});
