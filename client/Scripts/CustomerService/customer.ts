import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";

/** The stored sign-in record of the player who asks for help. */
export interface CustomerAuth {
  uid?: number;
  sid?: string;
  sid_new?: string;
}

export interface Customer {
  uid?: number;
  nickname?: string;
  avatar?: string;
}

export function storedAuth(): CustomerAuth | null {
  return StorageUtil.getItem<CustomerAuth>(StorageType.AuthInfo);
}

export function isLoggedIn(auth: CustomerAuth | null): auth is Required<CustomerAuth> {
  return !!auth?.sid && Number(auth.uid) > 0;
}

export function isSameLogin(a: CustomerAuth | null, b: CustomerAuth | null): boolean {
  return (a?.uid ?? 0) === (b?.uid ?? 0) && (a?.sid ?? "") === (b?.sid ?? "");
}

/** The signed-in player's record, if it has that uid. */
export function customerWith(uid: number): Customer | undefined {
  const user = globalThis.quarrow_userInfo;
  return uid > 0 && user?.uid === uid ? user : undefined;
}
