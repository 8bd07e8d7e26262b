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
});
