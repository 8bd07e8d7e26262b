/*
 * Brings each dialog into a state worth a picture; the account choice has two, taken between its
 * taps.
 */
import { moments } from "testing/moments";

export default moments({
  ActionSheet: (game) => game.open("ActionSheet", { options: ["男", "女", "保密"], onSelect() {} }),
  async GameAuth(game) {
    // The dialog stays open only on a host that asks for consent.
    const { CustomPrivacyHandler } = await import("client/Scripts/AuthorizePrivacy/CustomPrivacyHandler");
    CustomPrivacyHandler.ins.requireWxPrivacyAuthorize = async () => true;
    await game.open("GameAuth");
  },
  CertificationAlert: (game) => game.open("CertificationAlert", ""),
  async "one of two accounts"(game, picture) {
    // Not awaited: the promise waits for the choice that the taps below have yet to make.
    void game.services.uiUtil.showChooseAccountAlert([
      { uid: 8, from: 1 },
      { uid: 9, from: 2 },
    ]);
    await game.tap("SelectAccount/box");
    await picture("choice");
    await game.tap("SelectAccount/confirm");
    await picture("confirmation");
  },
});
