/*
 * Lays out the gifts of both tabs in pages and fills a page with cells only when it is turned to.
 * stock() makes empty pages for both tabs, show() switches to one tab's shelf, and showPage()
 * starts the filling, which is spread over slices of time. After each stock() a show() is needed,
 * because until then the current shelf is still the old one.
 */
import { component, Component, Node, Sprite, type PageView, type Prefab, type SpriteFrame } from "engine";
import { Util } from "client/Scripts/Utils/Util";
import { GiftListItem, type ShownGift } from "./GiftListItem";

export type GiftTab = "gift" | "backpack";

export const PAGE = { width: 750, height: 480, gifts: 8, columns: 4 };
const SLICE_MS = 2;

interface Shelf {
  gifts: ShownGift[];
  pages: Node[];
}

/** The gifts of both tabs in pages of eight. A page gets its cells when it is first shown. */
@component("GiftShelves")
export class GiftShelves extends Component {
  pageView!: PageView;
  cellPrefab!: Prefab<GiftListItem>;
  dots!: Node;
  /** The dot of the other pages, then that of the current one. */
  dotFrames: SpriteFrame[] = [];
  emptyTip!: Node;

  private readonly shelves = new Map<string, Shelf>();
  /**
   * Starts empty, so that show() has something to hide and the gifts getter something to return
   * before the first tab is shown.
   */
  private shelf: Shelf = { gifts: [], pages: [] };
  private selectedId = 0;

  /** The gifts of the current tab. */
  get gifts(): ShownGift[] {
    return this.shelf.gifts;
  }

  override onLoad(): void {
    this.listen(this.node, "page-turning", this.showPage);
  }

  stock(tabs: Record<GiftTab, ShownGift[]>): void {
    this.pageView.content!.destroyChildren();
    for (const [tab, gifts] of Object.entries(tabs)) {
      // 17 gifts make three pages, and no gifts make none.
      const pages = Array.from({ length: Math.ceil(gifts.length / PAGE.gifts) }, () => this.addPage());
      this.shelves.set(tab, { gifts, pages });
    }
  }

  show(tab: GiftTab): void {
    // The pages of both tabs lie side by side in one content node, so those of the other tab have
    // to be inactive.
    for (const page of this.shelf.pages) page.active = false;
    this.shelf = this.shelves.get(tab)!;
    for (const page of this.shelf.pages) page.active = true;
    this.emptyTip.active = !this.gifts.length;
    Util.initTransformChilds(this.dots, this.shelf.pages.length);
    this.pageView.turnTo(0, 0);
    // Called directly, so that the first page is filled even without a turning event.
    this.showPage();
  }

  /** Turns to the page with that gift. False if there is none on the current tab. */
  reveal(giftId: number): boolean {
    const index = this.gifts.findIndex(({ id }) => id === giftId);
    // The gift at index 10 is on page 1, the second one, as 10 / 8 is rounded down.
    if (index >= 0) this.pageView.turnTo(Math.floor(index / PAGE.gifts), 0);
    return index >= 0;
  }

  mark(giftId: number): void {
    // Remembered for cells that do not exist yet; fill() hands it to them, while the loop below
    // updates those already made.
    this.selectedId = giftId;
    for (const cell of this.node.all(GiftListItem)) cell.updateSelectedState(giftId);
  }

  private addPage(): Node {
    const page = new Node("page");
    page.resize(PAGE.width, PAGE.height);
    page.anchor(0, 0.5);
    page.active = false;
    this.pageView.content!.append(page);
    return page;
  }

  private showPage(): void {
    const index = this.pageView.page;
    for (const [at, dot] of this.dots.children.entries())
      dot.need(Sprite).frame = this.dotFrames[Number(at === index)]!;
    const page = this.shelf.pages[index];
    // An empty tab has no page at this index, and a page that has cells must not get them twice.
    if (!page || page.children.length) return;
    Util.executePreFrame(
      this.fill(page, this.gifts.slice(index * PAGE.gifts, (index + 1) * PAGE.gifts)),
      SLICE_MS,
    );
  }

  private *fill(page: Node, gifts: ShownGift[]): Generator<void> {
    for (const [index, gift] of gifts.entries()) {
      // Between two slices the gifts may have been stocked anew and this page destroyed.
      if (!page.valid) return;
      const cell = this.cellPrefab.create();
      // Four columns in two rows: index 5 is in column 1 of the lower row, at x 114 + 174 = 288
      // and y -115.
      cell.place(114 + (index % PAGE.columns) * 174, index < PAGE.columns ? 115 : -115);
      page.append(cell);
      // The selection is read for each cell in turn, so one made while the page is filling still
      // reaches the later cells.
      cell.need(GiftListItem).setup(gift, this.selectedId);
      yield;
    }
  }
}
