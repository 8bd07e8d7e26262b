import { component, Component, stage, type Node, type Prefab } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { createPartyRoom } from "client/Scripts/BundleScripts/Party/createPartyRoom";
import { menuButtonBottom } from "client/Scripts/Component/menuButton";
import { TAB_BAR_HEIGHT, tabBarLift } from "client/Scripts/Component/PageLayout";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore, ROOM_PAGE_SIZE } from "client/Scripts/Store/PartyStore";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { react } from "client/Scripts/Utils/observe";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { PartyItem } from "./PartyItem";

export const ROW_HEIGHT = 144;
const ROW_STEP = ROW_HEIGHT + 24;
/** How far down the home page the list begins. */
const LIST_TOP = 1200;
/** Below the last row: down to the end marker, and down to the end of the list. */
const [MARKER_GAP, END_ROOM] = [36, 200];

/** The open party rooms, below the home page. It scrolls with that page, and only the rows near the window exist. */
@component("PartyList")
export class PartyList extends Component {
  list!: Node;
  itemPrefab!: Prefab;
  emptyPlaceholder!: Node;
  noMorePlaceholder!: Node;
  private rooms: tmproom.RoomListItem[] = [];
  private readonly shown = new Map<number, Node>();
  private readonly spare: Node[] = [];
  private offset = 0;
  private isKnown = false;
  /** Where there is more than one page, the home page loads the others, and the player refreshes them. */
  private readonly need = new Need(
    this,
    () => (PartyStore.partyList.length < ROOM_PAGE_SIZE ? resultOf(PartyStore.loadPartyList(1)) : null),
    this.render,
  );

  override onLoad(): void {
    this.listen(stage.events, "resized", () => {
      this.fillScreen();
      this.layOut(this.offset);
    });
    this.listen(ZozEmitter, CustomMessage.HomeScrolling, this.layOut);
    react(this, () => PartyStore.partyList, this.render);
  }

  /** Preloads the rooms' backgrounds. The loader logs those that fail. */
  override start(): void {
    const pictures = ConfigStore.getPartyBgList().flatMap(({ img, thumbnail }) => [img, thumbnail]);
    Promise.allSettled(pictures.map((url) => AssetsHandler.loadRemoteSpriteFrame(url, this.node)));
  }

  onCreatePartyRoom(): void {
    createPartyRoom();
  }

  private render(rooms: tmproom.RoomListItem[]): void {
    this.isKnown ||= !!this.need.answer || rooms.length > 0;
    this.emptyPlaceholder.active = this.isKnown && !rooms.length;
    this.noMorePlaceholder.active = rooms.length > 0;
    this.noMorePlaceholder.y = -MARKER_GAP - ROW_STEP * rooms.length;
    this.fillScreen();
    this.rooms = rooms;
    for (const index of this.shown.keys()) this.putAway(index);
    this.layOut(this.offset);
  }

  private layOut(offset: number): void {
    this.offset = offset;
    const top = offset - LIST_TOP;
    const first = Math.max(0, Math.floor(top / ROW_STEP));
    const last = Math.min(
      this.rooms.length - 1,
      Math.ceil((top + stage.size.height + ROW_HEIGHT) / ROW_STEP),
    );
    for (const index of this.shown.keys()) if (index < first || index > last) this.putAway(index);
    for (let index = first; index <= last; index++) if (!this.shown.has(index)) this.show(index);
  }

  private show(index: number): void {
    const row = this.spare.shift() ?? this.itemPrefab.create();
    if (!row.parent) this.list.append(row);
    row.active = true;
    row.y = -ROW_STEP * index - ROW_HEIGHT / 2;
    row.need(PartyItem).setData(this.rooms[index]!);
    this.shown.set(index, row);
  }

  private putAway(index: number): void {
    const row = this.shown.get(index)!;
    row.active = false;
    this.shown.delete(index);
    this.spare.push(row);
  }

  /** The list is at least one screen high, so that the page can scroll until it fills the screen. */
  private fillScreen(): void {
    const window = stage.size.height - menuButtonBottom() - TAB_BAR_HEIGHT - tabBarLift();
    this.node.height = Math.max(END_ROOM + ROW_STEP * PartyStore.partyList.length, window);
  }
}
