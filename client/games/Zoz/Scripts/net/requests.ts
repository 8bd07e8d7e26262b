import { stage } from "engine";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { logGame } from "client/Scripts/Utils/logGame";
import { askGame, asMove } from "client/Scripts/ZozAdaptor/ask";
import { sendExit } from "client/Scripts/ZozAdaptor/exits";
import { leaveIfGone } from "client/Scripts/ZozAdaptor/leaveIfGone";
import { wrapSendWithInterceptor, zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { Command, type CardType, type Order, type ZozSnapshot } from "./wire";

export const reqEnterGame = () => leaveIfGone(ask({ command: Command.EnterGame }), currentTable());
export const reqSync = () => leaveIfGone(ask<ZozSnapshot>({ command: Command.Sync }), currentTable());
export const reqPlayCard = (card_id: number) => asMove(ask({ command: Command.PlayCard, card_id }));
export const reqExchangeCard = (target: number) => asMove(ask({ command: Command.ExchangeCard, target }));
export const reqCancelAuto = () => ask({ command: Command.CancelAuto });
export const reqOneMoreGame = () => ask({ command: Command.OneMoreGame });
export const reqUpdateCard = (card_id: number, card_type: CardType, num = 0) =>
  ask({ command: Command.UpdateCard, card_id, card_type, num });

/** A lost request is sent again after the reconnect, so it keeps the game's id from before the table was left. */
export function reqQuit(): Promise<void> {
  const { rid } = ZozStaticData;
  return sendExit(() => ask({ command: Command.Quit }, rid));
}

/** For a request whose failure changes nothing on screen: it goes to the remote log. */
export async function succeeds(request: Promise<unknown>): Promise<boolean> {
  try {
    await request;
    return true;
  } catch (refusal) {
    logGame("request", "请求失败", refusal);
    return false;
  }
}

const send = wrapSendWithInterceptor(() => (zozSocket.rid = ZozStaticData.rid));

function ask<Answer = unknown>(order: Order, rid = ZozStaticData.rid): Promise<Answer> {
  return askGame<Answer>({ send }, "angry_cat", { uid: ZozStaticData.uid, rid, ...order }) as Promise<Answer>;
}

/** The table that is on screen now. */
function currentTable() {
  const { scene } = stage;
  return {
    get isOpen() {
      return stage.scene === scene && !AssetUtil.isSwitching();
    },
    onExitGame: () => AssetUtil.switchScene("Home"),
  };
}
