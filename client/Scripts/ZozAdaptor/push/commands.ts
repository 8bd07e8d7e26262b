import { loadScene, runScene } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { showChips } from "client/Scripts/BundleScripts/Activity/showChips";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";
import { hooks, runHooks } from "client/Scripts/hooks";
import { LaunchUtil } from "client/Scripts/Loading/LaunchUtil";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { LastWeekSource } from "client/Scripts/Service/groupRules";
import { isNews, noteShown, type WithNewsId } from "client/Scripts/Service/news";
import { connector } from "client/Scripts/Service/protobuf";
import type { GroupRise, WeekResult } from "client/Scripts/Service/routes/group";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { isSwitching, stopSwitching } from "client/Scripts/Utils/asset/scenes";
import { safeJsonParse } from "client/Scripts/Utils/JSLang";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import type { SocketAnswer } from "../DataSerializer";
import { ZozEmitter } from "../ZozEmitter";
import { vipUpgradeBarrage } from "./barrage";

const { CmdType } = connector;

/** The record of each command, by its type. */
interface Data extends WithNewsId {
  msg: string;
  group_rank_up: GroupRise;
  group_mmr_status: WeekResult;
  chip_info: { id: number };
  avatar: string;
  uid: number;
  nick_name: string;
  vip_level: number;
}

/** Those of a table of Duver Izu. They are shown on the home page. */
const rises: GroupRise[] = [];
hooks.homeEntered.push(() => {
  for (const rise of rises.splice(0)) void uiManager.openWhenFree(UI.GroupRankUp, rise);
});

const reactions: { [type in connector.CmdType]?: (data: Data) => unknown } = {
  [CmdType.CT_Forbidden]: ({ msg }) => ban(msg),
  [CmdType.CT_KickOut]: (data) => {
    console.log("CT_KickOut", data);
  },
  [CmdType.CT_GroupRankUp]: ({ group_rank_up, news_id }) => {
    const rise = { ...group_rank_up, news_id };
    // The classic table shows it after its results. Duver Izu's has no place for it, so it waits for the home page. During a
    // change of scene the next one shows it.
    if (!AppContext.isGameScene || isSwitching()) uiManager.openWhenFree(UI.GroupRankUp, rise);
    else if (AppContext.isZadoScene) ZozEmitter.emit(CustomMessage.RankChange, rise);
    else rises.push(rise);
  },
  [CmdType.CT_GroupBalance]: ({ group_mmr_status, news_id }) => {
    // Kept until the player has seen it.
    const result = { ...group_mmr_status, news_id, showTip: LastWeekSource.Push } as const;
    Account.setGroupRankResult(result);
    // The prize is in the purse already.
    Account.refreshBalancesSoon();
    if (uiManager.isTopUI(UI.TabRoot)) uiManager.openWhenFree(UI.GroupRankLastWeekAlert, result);
  },
  [CmdType.CT_GainReward]: async ({ chip_info, ...news }) => {
    if (await showChips([chip_info.id], { isMessage: true })) noteShown(news);
  },
  [CmdType.CT_VipUpgrade]: ({ avatar, uid, nick_name: nickname, vip_level }) => {
    UIUtil.getInstance().showGlobalBarrage(vipUpgradeBarrage({ avatar, uid, nickname }, vip_level));
  },
};

export function handlerCommCmdPush({ body }: SocketAnswer<"connector.PushCommCmd">): unknown {
  const data = safeJsonParse<Data | null>(body.pushData, null);
  return data && isNews(data) && reactions[body.cmdType as connector.CmdType]?.(data);
}

/** Leaves voice and the party room, and shows the ban notice over a Loading scene that does not sign in. */
async function ban(msg: string): Promise<void> {
  LaunchUtil.setForbiddenState(true);
  stopSwitching();
  const overlay = TransitionUtil.getInstance();
  overlay.show();
  overlay.enableProgress(false);
  UIUtil.getInstance().showConfirm({
    title: "封禁提示",
    desc: msg,
    showCancel: false,
    modal: true,
    parent: overlay.node,
  });
  runHooks("signedOut");
  services.partyStore.setRoomInfo({ rid: 0 });
  runScene(await loadScene("Loading", undefined, "LoadScene"));
}
