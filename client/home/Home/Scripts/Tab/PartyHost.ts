import { component, Component, type ScrollView } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { PartyStore, ROOM_PAGE_SIZE } from "client/Scripts/Store/PartyStore";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** The scroll offset, in design units, at which the header starts to fade into that of the party rooms. */
export const fadingStartY = 1070;
/** The scroll offset at which the party rooms fill the page. */
export const PARTY_OFFSET = 1142;

/** The next page is fetched within this many design units of the list's end. */
const NEAR_END = 100;
/** A drag that is released between these offsets snaps to `PARTY_OFFSET`. */
const SNAP = { from: 1060, to: 1200 };
const SECONDS = 0.1;

/** The open party rooms below the home page's own entries, in the same scroll view. */
@component("PartyHost")
export class PartyHost extends Component {
  scroller!: ScrollView;
  private currentPage = 1;
  private hasMore = true;
  private isLoading = false;
  private readonly pages = new Latest(this);

  /** Another page may cover this one before its first frame. */
  override onLoad(): void {
    this.listen(Emitter, CustomMessage.UpdatePartyList, this.updatePartyList);
    this.listen(ZozEmitter, CustomMessage.ScrollToParty, this.scrollToParty);
    this.listen(ZozEmitter, CustomMessage.ScrollToTop, this.scrollToTop);
    this.listen(this.scroller.node, "scrolling", this.onScroll);
    this.listen(this.scroller.node, "touch-end", this.onScrollEnd);
  }

  override start(): void {
    this.initPartyUI();
  }

  private async initPartyUI(): Promise<void> {
    const list = await AssetsHandler.loadPrefab("Party", "Prefab/PartyList", this.node);
    if (list && this.valid) this.scroller.content!.append(list.create());
  }

  private get offset(): number {
    return this.scroller.offset.y;
  }

  private onScroll(): void {
    ZozEmitter.emit(CustomMessage.HomeScrolling, this.offset);
    this.checkNeedLoad();
  }

  private checkNeedLoad(): void {
    if (this.isLoading || !this.hasMore) return;
    if (this.scroller.maxOffset.y - this.offset < NEAR_END) this.loadNextPage();
  }

  private async loadNextPage(): Promise<void> {
    if (!PartyStore.partyList.length) this.currentPage = 0;
    this.isLoading = true;
    try {
      const rooms = await this.pages.of(PartyStore.loadPartyList(this.currentPage + 1));
      if (rooms === GONE) return;
      this.turnedTo(this.currentPage + 1, rooms.length);
    } catch (refusal) {
      logRefusal(refusal);
    }
    this.isLoading = false;
  }

  private turnedTo(page: number, rooms: number): void {
    this.hasMore = rooms === ROOM_PAGE_SIZE;
    if (this.hasMore) this.currentPage = page;
  }

  /**
   * Reloads the first page and drops any later page that is still being fetched. False when it failed, or
   * a newer reload took over.
   */
  async reload(): Promise<boolean> {
    this.isLoading = true;
    try {
      if ((await this.pages.of(PartyStore.refreshPartyList())) === GONE) return false;
    } catch (error) {
      console.warn("Reload failed:", error);
      this.isLoading = false;
      return false;
    }
    this.isLoading = false;
    this.currentPage = 1;
    this.hasMore = PartyStore.partyList.length >= ROOM_PAGE_SIZE;
    return true;
  }

  async updatePartyList(): Promise<void> {
    if (!(await this.reload())) return;
    const isInList = this.offset > fadingStartY;
    ZozEmitter.emit(isInList ? CustomMessage.ScrollToParty : CustomMessage.ScrollToTop);
  }

  private onScrollEnd(): void {
    if (this.offset > SNAP.from && this.offset < SNAP.to) this.scrollToParty();
  }

  scrollToParty(): void {
    this.scroller.scrollTo({ y: PARTY_OFFSET }, this.node.live ? SECONDS : 0);
  }

  scrollToTop(): void {
    this.scroller.scrollToTop(SECONDS);
  }
}
