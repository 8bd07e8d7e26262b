import { storage } from "engine";
import "engine/testing";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { GameServer } from "server/index";
import { tokenFor } from "server/sign";
import { standIn } from "client/standIn";

/** A server of the test's own, with a player signed in at it. Close it in the end. */
export async function signInAtServer(uid = 10_000_001): Promise<GameServer> {
  const server = new GameServer();
  storage.clear();
  Enviroment.apiDomainList = [await server.listen()];
  Enviroment.apiDomain = "";
  standIn(platform, {
    platform_name: "preview",
    appId: "preview",
    isIOSSystem: false,
    isByteDance: false,
    isAdPlatform: false,
    isPaymentPlatform: true,
  });
  Account.setAuthInfo({ uid, sid: tokenFor(uid), sid_new: tokenFor(uid) });
  return server;
}
