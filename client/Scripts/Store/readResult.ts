import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";

// Whoever is out of a card game learns his result while the others play on. It is shown until he has read it, also after a
// return or a restart. A place of 0 means that his mates may still better it.

const keyOf = (rid: number, rank: number) => `${rid} ${rank}`;

export function isResultRead(rid: number, rank: number): boolean {
  return StorageUtil.getItem(StorageType.ReadResult) === keyOf(rid, rank);
}

export function noteResultRead(rid: number, rank: number): void {
  StorageUtil.setItem(StorageType.ReadResult, keyOf(rid, rank));
}
