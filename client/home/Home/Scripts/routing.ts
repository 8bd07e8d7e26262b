import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Auth } from "client/Scripts/Utils/Auth";
import { dropLink, followLink, USER_BUTTON } from "client/Scripts/Whereabouts/links";
import { showWhereabouts } from "client/Scripts/Whereabouts/whereabouts";

/**
 * Opens the page that the player has asked for in the scene before, else follows his link, and brings him back to his
 * game, search or team. Where nothing of that covers the home page, it asks for the host's profile.
 */
export async function goWherePlayerBelongs(onProfile: () => void): Promise<void> {
  if (await openPageToShow()) dropLink();
  else {
    await followLink();
    await Account.updateUserTeamInfo();
  }
  await showWhereabouts();
  const home = uiManager.isTopUI(UI.TabRoot) && uiManager.getUI(UI.TabRoot);
  if (home) Auth.checkAuthOn(home, USER_BUTTON, onProfile);
}

async function openPageToShow(): Promise<boolean> {
  const page = AppContext.pageToShow;
  if (!page) return false;
  AppContext.pageToShow = null;
  if (page.params) await uiManager.openWhenFree(page.uiName, page.params);
  else await uiManager.openWhenFree(page.uiName);
  return true;
}
