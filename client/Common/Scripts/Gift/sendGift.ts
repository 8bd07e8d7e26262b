import { Api } from "client/Scripts/Service/Api";
import type { ApiError, Look } from "client/Scripts/Service/ApiError";
import { GiftSource, SendGiftType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { giftRebate } from "client/Scripts/Service/giftRebate";
import { hooks } from "client/Scripts/hooks";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { ConfigStore, type GiftConfig } from "client/Scripts/Store/ConfigStore";
import { GameStore } from "client/Scripts/Store/GameStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { hasPaidFor } from "client/Scripts/Utils/carriedOut";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";

/** One sending, as the panel makes it and the repeat button makes it again. */
export interface GiftOrder extends ReturnType<typeof surroundings> {
  gift_id: number;
  num: number;
  send_type: GiftSource;
  rec_type: SendGiftType;
  /** 0 for the clan. */
  to_uid: number;
  /** The word that goes with a broadcast gift. */
  target_world: string;
}

/** Sends the gift and brings purse, backpack and clan up to date. Answers what went wrong. */
export async function sendGift(order: GiftOrder): Promise<ApiError | null> {
  const { target_world: word, ...fields } = order;
  const { gift_id, num, send_type, rec_type, to_uid } = order;
  const isForUser = rec_type === SendGiftType.User;
  const [error, balance] = await (isForUser
    ? Api.sendGift({ ...fields, ...(word && { word }) })
    : Api.sendTeamGift_v2({ gift_id, num, send_type, rec_type }));
  if (error) return error;

  if (send_type === GiftSource.Buy) Account.updateCurrencyBalance(balance);
  else Account.refreshBackpack();
  if (isForUser)
    Emitter.fire(CustomMessage.CharmChanged, to_uid, (ConfigStore.getGiftInfo(gift_id)?.charm ?? 0) * num);
  else celebrateClanGift(order);
  return null;
}

/** For `isDone` of `carriedOut`: purse or backpack have given what the order takes. */
export function willBeGiven(gift: GiftConfig, { num, send_type, to_uid }: GiftOrder): Look {
  const { id, access, price } = gift;
  const rebate = Account.isSelf(to_uid) ? giftRebate(gift, num) : 0;
  if (send_type === GiftSource.Buy) return hasPaidFor({ access, price: price * num - rebate });
  const cards = () => Account.getUserGiftCardsList().find((card) => card.id === id)?.num ?? 0;
  const before = cards();
  return () => cards() <= before - num;
}

/** Where the player is, so that the server knows who is to see the gift. */
export function surroundings() {
  const tableId = GameStore.getRid() > 0 ? GameStore.getRid() : ZozStaticData.rid;
  return {
    scene: AppContext.scene,
    game_type: AppContext.gameType,
    match_type: AppContext.matchType,
    match_team_id: TeamStore.teamInfo.tid ?? 0,
    rid: AppContext.isGameScene ? tableId : PartyStore.rid,
    gid: hooks.openGroupId?.() ?? 0,
  };
}

/** The server pushes nothing for a gift to the clan. */
function celebrateClanGift({ gift_id, num }: GiftOrder): void {
  const { uid = 0, avatar = "", nickname = "" } = Account.getUserInfo();
  const word = `送给战队${ConfigStore.getGiftInfo(gift_id)?.name ?? ""} x${num}`;
  UIUtil.getInstance().showGiftAnimation(gift_id, 1);
  UIUtil.getInstance().showDanmu({ uid, avatar, nickname, seat: 0, listen_range: 0, word });
  Account.updateUserTeamInfo();
  Emitter.fire(CustomMessage.UpdateTeamTaskInfo);
  Emitter.fire(CustomMessage.UpdateTeamInfo);
  Emitter.fire(CustomMessage.UpdateTeamListInfo);
}
