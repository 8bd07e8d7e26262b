/*
 * Shows a chat whose rows differ in height and whose list grows at both ends. The messages array
 * is the source: it changes first, then the list is told how many items came, and onRow fills a
 * row by index.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { ScrollList } from "client/Scripts/Component/List/ScrollList";
import { playerAt, type Player } from "./players";

const PAGE = 20;

@component("ChatListDemoRow")
export class ChatListDemoRow extends Component {
  avatar!: AvatarComp;
  bubble!: Sprite;
  words!: Label;

  show({ motto, ...player }: Player): void {
    this.avatar.init(player);
    this.words.text = motto;
    // Read after the text is set, because the bubble and the row are sized from the label. A label
    // 30 high gives a bubble of 70, while the row keeps its minimum of 104.
    const { width, height } = this.words.node;
    this.bubble.node.resize(width + 56, height + 40);
    this.node.height = Math.max(104, height + 40);
  }
}

/** Messages of any length: older ones come when the list is pulled down, new ones by the button. */
@component("ChatListDemo")
export class ChatListDemo extends Component {
  list!: ScrollList;
  private messages: Player[] = [];
  /**
   * The loaded messages run from oldest up to, but not including, newest. After the first page
   * that is 980 to 999, and the first one sent is 1000.
   */
  private oldest = 1000;
  private newest = 1000;

  override onLoad(): void {
    this.listen(this.list.node, "bounce-top", this.loadOlder);
    this.loadOlder();
  }

  onRow(row: Node, index: number): void {
    row.need(ChatListDemoRow).show(this.messages[index]!);
  }

  onSend(): void {
    this.messages.push(playerAt(this.newest++));
    this.list.pushItem(1);
    this.list.scrollTo(this.messages.length - 1);
  }

  private loadOlder(): void {
    for (let i = 0; i < PAGE; i++) this.messages.unshift(playerAt(--this.oldest));
    this.list.insertItem(PAGE);
  }
}
