/*
 * Fetches the rows for the gift rankings, each as a pair of error and rows. The wall comes whole
 * and is sorted here, while guardians and records are sources that are asked again with a growing
 * offset.
 */
import { Api } from "client/Scripts/Service/Api";
import { GiftParty } from "client/Scripts/Service/Enums";
import type { GiftRecord, Guardian } from "client/Scripts/Service/routes/gift";
import { ConfigStore, type GiftConfig } from "client/Scripts/Store/ConfigStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { withRecords } from "client/Scripts/Store/withRecords";
import type { Result } from "client/Scripts/Service/http";
import { PAGE_SIZE, type Source } from "client/Scripts/Utils/Pages";

/**
 * The values are used in sums: the ranking takes tab - 1 as an index, and giftRecords() sends 1
 * for Received and 2 for Sent.
 */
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
export async function giftWall(uid: number): Promise<Result<WallEntry[]>> {
  const [error, answer] = await Api.getGiftWall(uid);
  if (error) return [error, null];
  const wall = Object.entries(answer.wall ?? {})
    .flatMap(([id, count]) => {
      const gift = ConfigStore.getGiftInfo(id);
      return gift ? [{ gift, count }] : [];
    })
    .toSorted((a, b) => b.count - a.count || b.gift.id - a.gift.id);
  return [null, wall];
}

export function guardians(uid: number): Source<Guardian> {
  return async (offset) => withRecords(await Api.getGiftRankInfo(uid, offset));
}

export function giftRecords(tab: GiftRankTab.Received | GiftRankTab.Sent): Source<GiftRecord> {
  // The offset becomes a page number from 1: offset 0 asks for page 1 and a full PAGE_SIZE for
  // page 2. An offset in between is rounded up to page 2 too.
  return async (offset) => {
    const [error, answer] = await Api.getGiftRecord(
      tab - GiftRankTab.Wall,
      Math.ceil(offset / PAGE_SIZE) + 1,
    );
    if (error) return [error, null];
    const page = answer.records ?? [];
    // In a clan's row the uid is the clan's id, so looking it up among the players would find the
    // wrong name.
    const people = page.filter(({ to_type }) => to_type !== GiftParty.Team);
    const [lack] = await UserCache.recordsOf(people);
    // The record's own fields win over the cached player, who only fills in what the record lacks.
    const rows = page.map((row) =>
      people.includes(row) ? { ...UserCache.getUserInfo(row.uid), ...row } : row,
    );
    // If players could not be fetched, the rows still go along with the error.
    return lack ? [lack, rows] : [null, rows];
  };
}
