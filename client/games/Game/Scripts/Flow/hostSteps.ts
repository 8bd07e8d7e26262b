import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { QQPlayAgainstScene } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Auth } from "client/Scripts/Utils/Auth";

/** A new player whom QQ has sent straight into a game has not been asked for name and picture yet. */
export async function showGameAuth(): Promise<void> {
  const { isQQ, launchOptions } = platform;
  if (!isQQ || !launchOptions || !QQPlayAgainstScene[launchOptions.scene] || !Account.isNewbie()) return;
  if (!(await Auth.isAuth("userInfo"))) await uiManager.open(UI.GameAuth);
}

/** Puts the game among QQ's recent signs, if the player allows it. */
export async function addColorSign(): Promise<void> {
  if (!platform.isQQ || !platform.addRecentColorSign) return;
  try {
    const { authSetting } = await platform.getSetting();
    if (!authSetting["scope.recentColorSign"]) await platform.authorize("recentColorSign");
    await platform.addRecentColorSign();
  } catch (refusal) {
    console.log("[Game] no colour sign", refusal);
  }
}
