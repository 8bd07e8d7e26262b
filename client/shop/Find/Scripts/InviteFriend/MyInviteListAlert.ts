/*
 * Lists the invited players page by page under a summary of how many there are and what they
 * earned. On start the fetcher is handed to the pager, which has draw as its callback, and
 * reaching the bottom of the list asks for more. Each row is filled from the pager's rows by
 * index, and then acts on its own player and redraws itself without a new fetch of the list.
 */
import {
  component,
  Component,
  markup,
  Sprite,
  type Button,
  type Label,
  type Node,
  type RichText,
  type SpriteFrame,
} from "engine";
import { actOnInvitee, gamesText } from "client/Common/Scripts/invitees";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { MyInviteStatus } from "client/Scripts/Service/Constant";
import type { Answer } from "client/Scripts/Utils/need";
import type { InvitedPlayer } from "client/Scripts/Service/freeRewards";
import { withRecords } from "client/Scripts/Store/withRecords";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Pages } from "client/Scripts/Utils/Pages";
import { Util } from "client/Scripts/Utils/Util";
import { shareDailyCard } from "./cells";

/**
 * Serves both as the size asked of the server and as the pager's full page, so the two can't drift
 * apart.
 */
const PAGE = 10;

/**
 * The plate is an index into the plates of MyInviteListItem, whose order must match: 0 remind, 1
 * befriend, 2 give. A status without an entry here would make that row's init throw.
 */
const actions = {
  [MyInviteStatus.Remind]: { text: "提醒Ta", letters: 0xffffff, plate: 0 },
  [MyInviteStatus.HaveRemind]: { text: "已提醒", letters: 0xffffff, plate: 0 },
  [MyInviteStatus.AddFriend]: { text: "加好友", letters: 0xfff08a, plate: 1 },
  [MyInviteStatus.SendGift]: { text: "送礼物", letters: 0xffffff, plate: 2 },
} as const;

const stressed = (count: number) => markup`<color=#b8480c><b>${count}</b></color>`;

/** Whom the player has brought to the game. It is opened with the coins that this has earned. */
@component("MyInviteListAlert")
export class MyInviteListAlert extends UIView<number> {
  summary!: RichText;
  list!: List;
  empty!: Node;
  private invited = 0;
  private readonly pages = new Pages<InvitedPlayer>(this, () => this.draw(), { fullPage: PAGE, spins: true });

  override start(): void {
    this.listen(this.list.node, "bounce-bottom", () => this.pages.more());
    this.pages.start((offset) => this.fetch(offset));
  }

  onRender(row: Node, index: number): void {
    // The index has a row behind it because draw sets the list's length from the same array.
    row.need(MyInviteListItem).init(this.pages.rows[index]!);
  }

  onShare(): void {
    shareDailyCard();
  }

  private async fetch(offset: number): Promise<Answer<InvitedPlayer[]>> {
    const [error, page] = await Api.getInviteStatus(offset, PAGE);
    if (error) return [error, null];
    // Stored before the records are loaded, so the count is there when the rows are handed over. A
    // failed request leaves the earlier count.
    this.invited = page.invitee_num;
    return await withRecords([null, page.invitees]);
  }

  private draw(): void {
    const earned = markup`你累计邀请${stressed(this.invited)}人，得到${stressed(this.route.params ?? 0)}喵币。`;
    this.summary.text = markup`${earned}\n被邀请人在平台首次玩游戏可再得${stressed(2)}喵币。\n记得提醒Ta玩游戏哦~`;
    this.empty.active = !this.pages.rows.length;
    this.list.numItems = this.pages.rows.length;
  }
}

@component("MyInviteListItem")
export class MyInviteListItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  games!: Label;
  button!: Button;
  action!: Label;
  plates!: [remind: SpriteFrame, befriend: SpriteFrame, give: SpriteFrame];
  private invitee!: InvitedPlayer;

  /**
   * Sets everything that depends on the player or the status, including the enabled look, so it
   * can be called again on a row that has already been drawn.
   */
  init(invitee: InvitedPlayer): void {
    const { nickname, status } = (this.invitee = invitee);
    const isReminded = status === MyInviteStatus.HaveRemind;
    this.avatar.init(invitee);
    this.nickname.text = Util.strClamp(nickname, 6);
    this.games.text = gamesText(invitee);
    const { text, letters, plate } = actions[status];
    this.action.text = text;
    this.action.node.color = letters;
    this.button.node.need(Sprite).frame = this.plates[plate];
    this.button.interactable = !isReminded;
    this.button.node.opacity = isReminded ? 122 : 255;
  }

  @noRepeat()
  async onAction(): Promise<void> {
    await actOnInvitee(this.invitee);
    // The row may have been destroyed during the wait. If it was given another player meanwhile,
    // this.invitee is that player and the redraw keeps them.
    if (this.valid) this.init(this.invitee);
  }
}
