import { gameEvents } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { ECustomPopupEvent } from "client/FirstScene/scripts/UI/events";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import {
  customerWith,
  isLoggedIn,
  isSameLogin,
  storedAuth,
  type Customer,
  type CustomerAuth,
} from "./customer";
import { requestCustomerServiceApi } from "./CustomerServiceApi";
import { usePages, type OpenPage } from "./pages";
import { serveShell } from "./serveShell";
import type { Shell } from "./shell";

interface CustomerServiceOptions {
  user?: Customer | null;
  [field: string]: unknown;
}

const TITLE = `${DisplayNames.product}客服`;
const NO_SERVICE = "暂时无法联系客服，请稍后再试";
const NOBODY = "未登录用户";
const WEB_ADDRESS = /^https?:\/\/[^\s/?#]+([/?#]\S*)?$/;

let openOnPlatform: ((options: CustomerServiceOptions) => void) | null = null;
let shell: Shell | null = null;

/** Registers how the host opens customer service; the platform adapter calls it when it loads. */
export function registerCustomerServicePlatform(open: (options: CustomerServiceOptions) => void): void {
  openOnPlatform = open;
}

/** Registers how a link from customer service opens a view. */
export function registerCustomerServicePages(open: OpenPage): void {
  usePages(open);
}

/** Registers the native shell, and starts answering the requests of its customer service. */
export function registerCustomerServiceShell(app: Shell): void {
  shell = app;
  serveShell(app);
}

/**
 * Takes the player to customer service by whatever way there is here, or says that there is none. True when one was
 * opened for a caller that still wanted it.
 */
export async function openCustomerService(
  options: CustomerServiceOptions = {},
  isWanted: () => boolean = () => true,
  getAuth: () => CustomerAuth | null = storedAuth,
): Promise<boolean> {
  const isOpen = await open(options, isWanted, getAuth);
  // The first scene's popup, because toasts may not have loaded yet.
  if (!isOpen && isWanted())
    gameEvents.emit(ECustomPopupEvent.SHOW, { desc: NO_SERVICE, showCancel: false, modal: true });
  return isOpen;
}

async function open(
  options: CustomerServiceOptions,
  isWanted: () => boolean,
  getAuth: () => CustomerAuth | null,
): Promise<boolean> {
  if (!isWanted()) return false;
  if (shell?.isAndroid) return openOnAndroid(shell, isWanted, getAuth);
  if (openOnPlatform) {
    openOnPlatform(getWechatCustomerServiceOptions(options));
    return true;
  }
  if (!shell) return false;
  const anybody = { uid: 0, avatar: Settings.customerService.defaultAvatar, nickname: NOBODY };
  const { uid = 0, avatar = "", nickname = "" } = options.user ?? globalThis.quarrow_userInfo ?? anybody;
  const [error] = await shell.openCustomerService({ title: TITLE, uid, avatar, nickname });
  return !error && isWanted();
}

/** Adds the message card that the player can send in the conversation. */
function getWechatCustomerServiceOptions(options: CustomerServiceOptions): CustomerServiceOptions {
  return {
    showMessageCard: true,
    sendMessageTitle: "我要联系客服",
    sendMessagePath: "/customer_service",
    sendMessageImg: Settings.customerService.cardImage,
    ...options,
  };
}

/** Opens the entry address that the server names, or else the conversation that is built into the app. */
async function openOnAndroid(
  app: Shell,
  isWanted: () => boolean,
  getAuth: () => CustomerAuth | null,
): Promise<boolean> {
  const auth = getAuth();
  const isSame = () => isWanted() && isSameLogin(getAuth(), auth) && (!auth?.sid || !!storedAuth());
  const url = await entryUrl(auth);
  if (!isSame()) return false;

  const uid = isLoggedIn(auth) ? auth.uid : 0;
  const { avatar = "", nickname = "" } = customerWith(uid) ?? { nickname: NOBODY };
  const who = { title: TITLE, uid, avatar, nickname };
  if (url) {
    try {
      const [error] = await app.openCustomerService({ ...who, url });
      if (!error) return isSame();
      console.warn("[CustomerService] 原生客服回调失败，改用内置会话", error);
    } catch (thrown) {
      console.warn("[CustomerService] 原生客服调用异常，改用内置会话", thrown);
    }
    if (!isSame()) return false;
  }
  const [error] = await app.openCustomerService(who);
  return !error && isSame();
}

async function entryUrl(auth: CustomerAuth | null): Promise<string> {
  const { uid, sid } = isLoggedIn(auth) ? auth : { uid: 0, sid: "" };
  const { code, data } = await requestCustomerServiceApi("/customer/get_entry", { uid, sid }, sid);
  const url = data?.["url"];
  return code === 200 && typeof url === "string" && WEB_ADDRESS.test(url) ? url : "";
}
