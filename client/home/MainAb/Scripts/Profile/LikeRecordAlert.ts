/*
 * Lists, page by page, the players who liked this one. Opening starts the first page, and reaching
 * the bottom of the list asks for the next. The loaded rows live in the Pages object, and its
 * callback updates the row count from which the list renders.
 */
import { component, Component, type Label, type Node } from "engine";
import { FittingPopup } from "client/Common/Scripts/FittingPopup";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { Answer } from "client/Scripts/Utils/need";
import type { Like } from "client/Scripts/Service/routes/profile";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { withRecords } from "client/Scripts/Store/withRecords";
import { Pages } from "client/Scripts/Utils/Pages";
import { DateUtil } from "client/Scripts/Utils/DateUtil";

const PAGE_SIZE = 5;

type LikeRecord = Partial<UserInfo> & Like;

/** Who has liked the player. */
@component("LikeRecordAlert")
export class LikeRecordAlert extends FittingPopup {
  list!: List;
  emptyTip!: Node;
  private readonly likes = new Pages<LikeRecord>(this, () => this.show(), {
    fullPage: PAGE_SIZE,
    spins: true,
  });

  override beforeEnter(): Promise<void> {
    return this.likes.start(likesFrom);
  }

  override onLoad(): void {
    this.listen(this.list.node, "bounce-bottom", () => this.likes.more());
  }

  /**
   * The index is trusted to be within the loaded rows, which holds because show sets numItems from
   * the same array.
   */
  onListRender(row: Node, index: number): void {
    row.need(LikeRecordItem).init(this.likes.rows[index]!);
  }

  private show(): void {
    this.emptyTip.active = !this.likes.rows.length;
    this.list.numItems = this.likes.rows.length;
    this.fit();
  }
}

/**
 * Turns a row offset into the page number of the request, which counts from 1: with five rows a
 * page, offset 0 gives page 1 and offset 10 gives page 3. An offset that is no multiple of five
 * would give a fraction.
 */
async function likesFrom(offset: number): Promise<Answer<LikeRecord[]>> {
  const [error, answer] = await Api.getUserInfoLikeRecord(offset / PAGE_SIZE + 1, PAGE_SIZE);
  return error ? [error, null] : await withRecords([null, answer.be_like_info]);
}

@component("LikeRecordItem")
export class LikeRecordItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  time!: Label;

  init(like: LikeRecord): void {
    this.avatar.init(like);
    // The player's part of a record is Partial, so the nickname may be missing and then leaves the
    // label blank.
    this.nickname.text = like.nickname ?? "";
    this.time.text = DateUtil.formatDate(like.timestamp, "YYYY-MM-DD HH:mm:ss");
  }
}
