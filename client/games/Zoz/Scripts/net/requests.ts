import { stage } from "engine";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { logGame } from "client/Scripts/Utils/logGame";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { sendExit } from "client/Scripts/ZozAdaptor/exits";
import { ERR_CODE, wrapSendWithInterceptor, zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { Command, type CardType, type Order, type ZozSnapshot } from "./wire";

/** What the service or the connection rejects with. */
export interface Refusal {
  code: number;
  desc: string;
}

export const reqEnterGame = () => orLeave(ask({ command: Command.EnterGame }));
export const reqSync = () => orLeave(ask<ZozSnapshot>({ command: Command.Sync }));
export const reqPlayCard = (card_id: number) => ask({ command: Command.PlayCard, card_id });
export const reqExchangeCard = (target: number) => ask({ command: Command.ExchangeCard, target });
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

async function ask<Answer = unknown>(order: Order, rid = ZozStaticData.rid): Promise<Answer> {
  const { uid } = ZozStaticData;
  const data = DataSerializer.obj2Buffer({ param: { uid, rid, ...order }, command: order.command });
  const [typeUrl, action] = ["cgame.GameActionReq", "cgame.GameActionRsp"] as const;
  const { body } = await send({ cmd: "angry_cat", typeUrl, action, param: { data } });
  return (body as { data?: { message: Answer } }).data?.message as Answer;
}

/** Where the service does not know the game any more, the player is told so, and leaves its table. */
async function orLeave<Answer>(request: Promise<Answer>): Promise<Answer> {
  const { scene } = stage;
  const isHere = () => stage.scene === scene && !AssetUtil.isSwitching();
  try {
    return await request;
  } catch (refusal) {
    const { code, desc } = refusal as Refusal;
    if (code === ERR_CODE.GAME_INVALID && isHere()) {
      await UIUtil.getInstance().showConfirm({ title: "提示", desc });
      if (isHere()) AssetUtil.switchScene("Home");
    }
    throw new Error(desc, { cause: refusal });
  }
}
