import { services } from "client/FirstScene/scripts/services";
import type { connector, kmatch } from "client/Scripts/Service/protobuf";
import { AppContext, SceneType } from "client/Scripts/Store/AppContext";
import { GameStore } from "client/Scripts/Store/GameStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { safeJsonParse } from "client/Scripts/Utils/JSLang";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { sleep } from "client/Scripts/Utils/util/time";
import { ZozStaticData } from "../ZozStaticData";
import type { Barrage } from "./barrage";

export interface ChatLine {
  uid: number;
  word: string;
  nickname: string;
  avatar: string;
  /** Chooses the line's height and colour. */
  seat: number;
  /** 1 the team, 2 the whole room. */
  listen_range: number;
}

interface Person {
  uid: number;
  seat: number;
  nickname: string;
}

export interface GiftLine {
  from_info: Person;
  to_info: Person;
  gift_id: number;
  num: number;
  broadcast: number;
  extra: string;
}

/** These screens show gifts in their own way. */
const withOwnGifts: SceneType[] = [
  SceneType.FindMate,
  SceneType.IM,
  SceneType.Chat,
  SceneType.DiziVive,
  SceneType.RodUro,
];

const anySeat = () => Math.floor(Math.random() * 6);

/** What members of a team or players of a game say. */
export function onTeamChat(message: kmatch.PushSendMsg): void {
  if (!concernsPlayer(message)) return;
  const { sendUid: uid, msgContent: word, sendNick: nickname, avatar, scene: listen_range } = message;
  UIUtil.getInstance().showDanmu({ uid, word, nickname, avatar, listen_range, seat: anySeat() });
}

function concernsPlayer({ tid, rid }: kmatch.PushSendMsg): boolean {
  if (AppContext.scene === SceneType.Zoz) return rid === ZozStaticData.rid;
  if (AppContext.isZadoScene) return rid === GameStore.getRid();
  return tid === TeamStore.teamInfo.tid;
}

export async function onGift(gift: connector.PushSendGift): Promise<void> {
  // A find-mate bid takes diamonds without a request of the bidder's, and a gift may give some to its receiver.
  if ([gift.fromUid, gift.toUid].some((uid) => services.account.isSelf(uid)))
    services.account.refreshBalancesSoon();
  if (gift.delayAnimSec > 0) await sleep(gift.delayAnimSec * 1000);
  const uiUtil = UIUtil.getInstance();
  if (gift.broadcast) {
    const barrage = safeJsonParse<Barrage | null>(gift.extra, null);
    if (barrage) uiUtil.showGlobalBarrage(barrage);
    return;
  }
  if (!withOwnGifts.includes(AppContext.scene)) uiUtil.showReceiveGiftDanmu(lineOf(gift));
  // A player who is in a party room but looks at another screen gets no gift animation.
  if (!services.partyStore.rid || AppContext.isPartyScene) uiUtil.showGiftAnimation(gift.giftId, 1);
}

function lineOf(gift: connector.PushSendGift): GiftLine {
  const { fromUid, fromNick, toUid, toNick, giftId, num, broadcast, extra } = gift;
  return {
    from_info: { uid: fromUid, seat: anySeat(), nickname: fromNick },
    to_info: { uid: toUid, seat: anySeat(), nickname: toNick },
    gift_id: giftId,
    num,
    broadcast,
    extra,
  };
}
