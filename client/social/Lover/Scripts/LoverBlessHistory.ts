import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { BlessRecord } from "client/Scripts/Service/routes/lover";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Util } from "client/Scripts/Utils/Util";

/** Who has blessed the player's nest. */
@component("LoverBlessHistory")
export class LoverBlessHistory extends UIView {
  list!: List;
  empty!: Node;
  private records: BlessRecord[] = [];
  private loading: Promise<void> | null = null;

  override init(): void {
    this.loading = this.load();
  }

  override async onOpenAnimationEnd(): Promise<void> {
    await this.loading;
    if (this.valid) this.list.numItems = this.records.length;
  }

  onRenderBlessHistory(row: Node, index: number): void {
    row.get(LoverBlessRecord)!.setData(this.records[index]!);
  }

  private async load(): Promise<void> {
    const [error, answer] = await Api.getBlessHistory({ target_uid: Account.getUid() });
    if (error || !this.valid) return;
    this.records = answer.records ?? [];
    this.empty.active = !this.records.length;
    await UserCache.recordsOf(this.records);
  }
}

@component("LoverBlessRecord")
export class LoverBlessRecord extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  time!: Label;

  setData({ uid, bless_time }: BlessRecord): void {
    const user = UserCache.getUserInfo(uid);
    this.avatar.init(user ?? { uid });
    this.nickname.text = user?.nickname ?? "";
    this.time.text = Util.formatDate(bless_time * 1000).replace(" ", "  ");
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    BlessHistory: LoverBlessHistory;
  }
}
