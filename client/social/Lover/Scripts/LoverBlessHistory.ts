/*
 * Lists the blessings of the signed-in player's nest, one row per record. A Need keeps the answer
 * of the request, and its show callback sets the number of rows. The list then renders rows by
 * index, and each takes its record from that same answer and its name and avatar from UserCache.
 */
import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { BlessRecord } from "client/Scripts/Service/routes/lover";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { withRecords } from "client/Scripts/Store/withRecords";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { DateUtil } from "client/Scripts/Utils/DateUtil";

/** Who has blessed the player's nest. */
@component("LoverBlessHistory")
export class LoverBlessHistory extends UIView {
  list!: List;
  empty!: Node;
  private readonly records = new Need(this, fetchRecords, this.show, { spins: true });

  onRenderBlessHistory(row: Node, index: number): void {
    // The answer is there by now, because the number of rows is set from it.
    row.need(LoverBlessRecord).setData(this.records.answer![index]!);
  }

  private show({ length }: readonly BlessRecord[]): void {
    this.list.numItems = length;
    this.empty.active = !length;
  }
}

async function fetchRecords(): Promise<Answer<BlessRecord[]>> {
  const [error, answer] = await Api.getBlessHistory({ target_uid: Account.getUid() });
  // An error is passed on as it is; records go through withRecords before they become the answer.
  return error ? [error, null] : await withRecords([null, answer.records]);
}

@component("LoverBlessRecord")
export class LoverBlessRecord extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  time!: Label;

  setData({ uid, bless_time }: BlessRecord): void {
    const user = UserCache.getUserInfo(uid);
    // Without a cached user the avatar gets the bare uid and the name stays empty.
    this.avatar.init(user ?? { uid });
    this.nickname.text = user?.nickname ?? "";
    this.time.text = DateUtil.formatDate(bless_time, "YYYY-MM-DD  HH:mm:ss");
  }
}
