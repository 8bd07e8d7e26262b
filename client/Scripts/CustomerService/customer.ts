import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";

/** Who asks for help, as the last sign-in left it. */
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

/** The record of the signed-in player, if it is that one's. */
export function customerWith(uid: number): Customer | undefined {
  const user = globalThis.quarrow_userInfo;
  return uid > 0 && user?.uid === uid ? user : undefined;
}
