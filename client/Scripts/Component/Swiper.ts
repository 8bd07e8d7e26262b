import {
  Component,
  component,
  copyOf,
  distance,
  Node,
  Sprite,
  type PageView,
  type Point,
  type TouchEvent,
  type NodeEvent,
} from "engine";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { Util } from "client/Scripts/Utils/Util";

/** One picture, and whatever else the owner wants back when it is tapped. */
export interface SwiperEntry {
  /** A web address or "Bundle|path". */
  img: string;
  /** Above 0, the red dot is shown. */
  reddot?: number;
}

/** Seconds between two turns, and the duration of a turn. */
const PAUSE = 2;
const TURN = 0.8;
/** A finger that moved less has tapped. */
const CLICK_THRESHOLD = 10;

const litDot = { color: 0xc7c7e5, opacity: 255, width: 18 };
const plainDot = { color: 0xffffff, opacity: 89, width: 6 };

/**
 * Pictures that turn by themselves, endlessly in both directions: there is a copy of the last one before the first,
 * and of the first one after the last.
 */
@component("Swiper")
export class Swiper extends Component {
  static readonly EventType = { SwiperClicked: "swiperClicked" } as const;

  pageView!: PageView;
  /** Has one dot to begin with. */
  indicatorList!: Node;
  redDotNode!: Node;
  /** One for each page, with the copies. */
  private actEntryList: SwiperEntry[] = [];
  private touchStartPos: Point | null = null;

  override onLoad(): void {
    this.listen(this.node, "touch-start", this.touchBegan);
    this.listen(this.node, "touch-end", this.touchEnded);
    this.listen(this.node, "touch-cancel", this.touchCancelled);
    this.listen(this.pageView.node, "page-turning", this.refresh);
    this.listen(this.pageView.node, "page-turned", this.leaveCopy);
    this.every(PAUSE, this.turn);
  }

  setData(entries: readonly SwiperEntry[]): void {
    if (!this.valid) return;
    const looped = this.actEntryList.length > 1;
    const loops = entries.length > 1;
    this.actEntryList = loops ? [entries.at(-1)!, ...entries, entries[0]!] : [...entries];
    this.indicatorList.active = loops;
    if (loops) Util.initTransformChilds(this.indicatorList, entries.length);
    this.fillPages();
    this.pageView.elastic = loops;
    if (loops && !looped) this.pageView.turnTo(1, 0);
    this.refresh();
    this.leaveCopy();
  }

  private fillPages(): void {
    const content = this.pageView.content!;
    for (const [index, { img }] of this.actEntryList.entries()) {
      const picture = (content.children[index] ?? this.addPage(content)).get(Sprite);
      void ImageUtil.loadAvatar(picture, img).then(() => this.valid && this.refresh());
    }
    for (const page of content.children.slice(this.actEntryList.length)) page.destroy();
  }

  private addPage(content: Node): Node {
    const page = new Node("page");
    const { width, height } = this.pageView.node;
    page.resize(width, height);
    page.add(Sprite);
    content.append(page);
    return page;
  }

  private get page(): number {
    return Math.min(this.pageView.page, this.actEntryList.length - 1);
  }

  private get count(): number {
    return this.actEntryList.length > 1 ? this.actEntryList.length - 2 : this.actEntryList.length;
  }

  private refresh(): void {
    const { page, count } = this;
    const lit = (page - 1 + count) % count;
    for (const [index, dot] of this.indicatorList.children.entries()) {
      Object.assign(dot, index === lit ? litDot : plainDot);
    }
    // Without its picture the dot would hang in the air.
    const hasPicture = !!this.pageView.content!.children[page]?.get(Sprite)?.frame;
    this.redDotNode.active = hasPicture && (this.actEntryList[page]?.reddot ?? 0) > 0;
  }

  /** Jumps from a copy page to its original. The player sees no change, since the picture is the same. */
  private leaveCopy(): void {
    const { page, count } = this;
    if (count < 2) return;
    if (page === 0) this.pageView.turnTo(count, 0);
    else if (page > count) this.pageView.turnTo(1, 0);
  }

  private turn(): void {
    if (this.count > 1) this.pageView.turnTo(this.page + 1, TURN);
  }

  private touchBegan({ position }: TouchEvent): void {
    this.stopTimer(this.turn);
    this.touchStartPos = position;
  }

  private touchEnded({ position }: TouchEvent): void {
    const start = this.touchStartPos;
    const entry = this.actEntryList[this.page];
    if (start && entry && distance(position, start) < CLICK_THRESHOLD) {
      this.node.dispatch(Swiper.EventType.SwiperClicked, copyOf(entry));
    }
    this.touchCancelled();
  }

  private touchCancelled(): void {
    this.touchStartPos = null;
    this.every(PAUSE, this.turn);
  }
}

declare module "engine" {
  interface NodeEvents {
    [Swiper.EventType.SwiperClicked]: [NodeEvent<SwiperEntry>];
  }
}
