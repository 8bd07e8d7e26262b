/*
 * Shows one linked account as a card with its ID, its origin, and the player's name, level and
 * avatar. The ID and origin come with the call, while the rest is looked up in UserCache by uid.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { Util } from "client/Scripts/Utils/Util";

/** Where an account was made. The two add up to the choice of both. */
export const AccountOrigin = { MiniGame: 1, App: 2 } as const;
/**
 * Derived from the object above, so it is the union 1 | 2 and follows when an origin is added.
 */
export type AccountOrigin = (typeof AccountOrigin)[keyof typeof AccountOrigin];

export interface LinkedAccount {
  uid: number;
  from: AccountOrigin;
}

/** One of the accounts of a person who has two. */
@component("AccountCard")
export class AccountCard extends Component {
  avatar!: Sprite;
  nickName!: Label;
  level!: Label;
  id!: Label;
  appIcon!: Node;
  miniGameIcon!: Node;

  private readonly player = new Drawing(this);

  /**
   * The ID and the icon are set at once and don't wait for the user's data. The app icon is the
   * opposite of the mini game icon, so exactly one is active: from = 2 turns the first off and the
   * second on.
   */
  show({ uid, from }: LinkedAccount): void {
    this.id.text = `ID：${uid}`;
    this.miniGameIcon.active = from === AccountOrigin.MiniGame;
    this.appIcon.active = !this.miniGameIcon.active;
    // The user may be missing from the cache, so the drawing has to work without one; the level
    // then stays blank instead of reading "LV.undefined".
    this.player.show(() => {
      const user = UserCache.getUserInfo(uid);
      this.nickName.text = Util.strClamp(user?.nickname, 3);
      this.level.text = user ? `LV.${user.level}` : "";
      ImageUtil.loadAvatar(this.avatar, user?.avatar);
    });
  }
}
