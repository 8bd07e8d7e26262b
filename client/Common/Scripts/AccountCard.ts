import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { Util } from "client/Scripts/Utils/Util";

/** Where an account was made. The two add up to the choice of both. */
export const AccountOrigin = { MiniGame: 1, App: 2 } as const;
export type AccountOrigin = (typeof AccountOrigin)[keyof typeof AccountOrigin];

export interface LinkedAccount {
  uid: number;
  from: AccountOrigin;
}

export type AccountRecord = LinkedAccount & Partial<Pick<UserInfo, "nickname" | "level" | "avatar">>;

/** One of the accounts of a person who has two. */
@component("AccountCard")
export class AccountCard extends Component {
  avatar!: Sprite;
  nickName!: Label;
  level!: Label;
  id!: Label;
  appIcon!: Node;
  miniGameIcon!: Node;

  show({ uid, from, nickname, level = 0, avatar }: AccountRecord): void {
    this.nickName.text = Util.strClamp(nickname, 3);
    this.id.text = `ID：${uid}`;
    this.level.text = `LV.${level}`;
    this.miniGameIcon.active = from === AccountOrigin.MiniGame;
    this.appIcon.active = !this.miniGameIcon.active;
    ImageUtil.loadAvatar(this.avatar, avatar);
  }
}
