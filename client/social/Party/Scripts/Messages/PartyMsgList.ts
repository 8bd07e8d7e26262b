/*
 * Shows `PartyStore.msgList` as rows and keeps the newest line in view unless the player is
 * reading older ones. A message event goes to `onMessage`, which raises the row count and,
 * depending on `isReading`, also scrolls; `update` derives that flag from the scroll position.
 * Rows are filled by index, and `PartyMsgItem` builds each line from the prefab for its message
 * type and takes on its height.
 */
import { component, Component, ScrollView, type Node, type Prefab } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import type { RoomMessage } from "client/Scripts/Store/RoomMessage";
import { react } from "client/Scripts/Utils/observe";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { LINE, lineWidth, PartyBaseMsg } from "./templates";

const SCROLL_SECONDS = 0.25;

/** The lines of a party room, the newest at the bottom. */
@component("PartyMsgList")
export class PartyMsgList extends Component {
  list!: List;
  /** The player has scrolled up to older lines. */
  private isReading = false;

  override onEnable(): void {
    this.whileEnabled.listen(ZozEmitter, CustomMessage.PartySendMsg, this.onMessage);
    this.whileEnabled.listen(this.node, "resized", () => this.showNewest(0));
    react(this.whileEnabled, lineWidth, () => this.showNewest(0));
  }

  override update(): void {
    const { dragging, offset, maxOffset } = this.node.need(ScrollView);
    // Less than one line (45.36 units) from the end counts as the bottom, even during a drag.
    // Further up only a drag starts reading, so a gap that grew because lines arrived does not.
    if (maxOffset.y - offset.y < LINE.height) this.isReading = false;
    else if (dragging) this.isReading = true;
  }

  onRenderMsg(item: Node, index: number): void {
    const message = PartyStore.msgList[index];
    if (message) item.need(PartyMsgItem).render(message);
  }

  private onMessage({ sendUid = 0 }: RoomMessage): void {
    if (this.isReading && !Account.isSelf(sendUid)) this.list.numItems = PartyStore.msgList.length;
    else this.showNewest(SCROLL_SECONDS);
  }

  private showNewest(seconds: number): void {
    this.list.numItems = PartyStore.msgList.length;
    const { offset, maxOffset } = this.list.scrollView!;
    // Scrolling through a burst of lines would build every one of them for a single frame.
    const isFarBehind = maxOffset.y - offset.y > this.node.height;
    this.list.scrollTo(this.list.numItems - 1, isFarBehind ? 0 : seconds);
  }
}

/** A row of that list. It is as large as the line in it. */
@component("PartyMsgItem")
export class PartyMsgItem extends Component {
  /** By `MsgType`. */
  templates: Partial<Record<number, Prefab>> = {};
  private shown: RoomMessage | null = null;
  private lineWidth = 0;

  render(message: RoomMessage): void {
    const width = lineWidth();
    // The width counts too, because the templates wrap their text to `lineWidth()`; the same
    // message must be built again when the music card opens or closes.
    if (message === this.shown && width === this.lineWidth) return;
    this.shown = message;
    this.lineWidth = width;
    this.node.destroyChildren();
    const line = this.templates[message.msgType]?.create();
    if (!line) {
      console.warn("prefab not found", message.msgType);
      this.node.height = 0;
      return;
    }
    this.node.append(line);
    line.need(PartyBaseMsg).setData(message);
    // Read after `setData`, which resizes the line to its content.
    this.node.height = line.height;
    // Lays the line's left edge on the row's left edge. For a row 654 wide with anchor 0.5 and a
    // line with anchor 0, x is 0 - 327 = -327.
    line.x = line.anchorX * line.width - this.node.anchorX * this.node.width;
  }
}
