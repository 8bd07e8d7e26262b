import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { Like } from "client/Scripts/Service/routes/profile";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Pages } from "client/Scripts/Utils/Pages";
import { Util } from "client/Scripts/Utils/Util";

const PAGE_SIZE = 5;

type LikeRecord = Partial<UserInfo> & Like;

/** Who has liked the player. */
@component("LikeRecordAlert")
export class LikeRecordAlert extends UIView {
  list!: List;
  emptyTip!: Node;
  private readonly likes = new Pages<LikeRecord>(this, () => this.show(), PAGE_SIZE);

  override onLoad(): void {
    this.listen(this.list.node, "bounce-bottom", () => this.likes.more());
    this.likes.start(likesFrom);
  }

  onListRender(row: Node, index: number): void {
    row.get(LikeRecordItem)!.init(this.likes.rows[index]!);
  }

  private show(): void {
    this.emptyTip.active = !this.likes.rows.length;
    this.list.numItems = this.likes.rows.length;
  }
}

async function likesFrom(offset: number): Promise<LikeRecord[] | null> {
  const [error, answer] = await Api.getUserInfoLikeRecord(offset / PAGE_SIZE + 1, PAGE_SIZE);
  if (error) return null;
  const likes = answer.be_like_info ?? [];
  const users = await UserCache.recordsOf(likes);
  return likes.map((like) => ({ ...users.get(like.uid), ...like }));
}

@component("LikeRecordItem")
export class LikeRecordItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  time!: Label;

  init(like: LikeRecord): void {
    this.avatar.init(like);
    this.nickname.text = like.nickname ?? "";
    this.time.text = Util.formatDate(like.timestamp * 1000);
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    LikeRecordAlert: LikeRecordAlert;
  }
}
