import { Api } from "client/Scripts/Service/Api";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { GiftParty } from "client/Scripts/Service/Enums";
import type { GiftRecord, Guardian } from "client/Scripts/Service/routes/gift";
import { ConfigStore, type GiftConfig } from "client/Scripts/Store/ConfigStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { PAGE_SIZE, type Source } from "client/Scripts/Utils/Pages";

export enum GiftRankTab {
  Care = 1,
  Wall = 2,
  Received = 3,
  Sent = 4,
}

export interface WallEntry {
  gift: GiftConfig;
  count: number;
}

/** The most frequent first. Gifts that the catalogue no longer has are left out. */
export async function giftWall(uid: number): Promise<WallEntry[] | null> {
  const [error, answer] = await Api.getGiftWall(uid);
  if (error) return told(error);
  return Object.entries(answer.wall ?? {})
    .flatMap(([id, count]) => {
      const gift = ConfigStore.getGiftInfo(id);
      return gift ? [{ gift, count }] : [];
    })
    .toSorted((a, b) => b.count - a.count || b.gift.id - a.gift.id);
}

export function guardians(uid: number): Source<Guardian> {
  return async (offset) => {
    const [error, page] = await Api.getGiftRankInfo(uid, offset);
    if (error) return told(error);
    const users = await UserCache.recordsOf(page ?? []);
    return (page ?? []).map((row) => ({ ...row, ...users.get(row.uid) }));
  };
}

export function giftRecords(tab: GiftRankTab.Received | GiftRankTab.Sent): Source<GiftRecord> {
  return async (offset) => {
    const [error, answer] = await Api.getGiftRecord(
      tab - GiftRankTab.Wall,
      Math.ceil(offset / PAGE_SIZE) + 1,
    );
    if (error) return told(error);
    const page = answer.records ?? [];
    const users = await UserCache.recordsOf(page.filter(({ to_type }) => to_type !== GiftParty.Team));
    return page.map((row) => ({ ...users.get(row.uid), ...row }));
  };
}

function told(error: ApiError): null {
  uiManager.toast(error.getMessage());
  return null;
}
