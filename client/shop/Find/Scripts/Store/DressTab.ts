/*
 * Lists all dress of one kind, with what the player owns marked on it. A chip on the strip leads
 * to `select`, which changes the shelf and calls `fill`; that joins the goods on sale with the
 * player's own dress into `rows`, and the list then draws from `rows` through `onRenderList`.
 * Store events and fresh backpack data call `fill` alone, so they keep the chosen shelf.
 */
import {
  component,
  Component,
  systemEvents,
  type Label,
  type Node,
  type ScrollView,
  type TouchEvent,
} from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import type { Dress } from "client/Scripts/Store/account/backpack";
import { ConfigStore, type Goods } from "client/Scripts/Store/ConfigStore";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { DressItem, ownedShare, type DressRow } from "./DressItem";

/**
 * Goods and owned dress are functions, not arrays, so that each `fill` reads what the stores hold
 * at that moment.
 */
interface Shelf {
  title: string;
  goods(): Goods[];
  owned(): Dress[];
}

/** In the order of the strip. */
export const SHELVES: readonly Shelf[] = [
  {
    title: "头像框",
    goods: () => ConfigStore.getAvatarBoxList(),
    owned: () => Account.getUserAvatarBoxList(),
  },
  { title: "称号", goods: () => ConfigStore.getTitleList(), owned: () => Account.getUserTitleList() },
  { title: "场景", goods: () => ConfigStore.getSceneList(), owned: () => Account.getUserSceneList() },
  { title: "卡牌", goods: () => ConfigStore.getGameCardList(), owned: () => Account.getUserGameCardList() },
  {
    title: "聊天气泡",
    goods: () => ConfigStore.getChatBubbleList(),
    owned: () => Account.getUserChatBubbleList(),
  },
  {
    title: "派对房进场特效",
    goods: () => ConfigStore.getEnterEffectList(),
    owned: () => Account.getUserEnterEffectList(),
  },
  {
    title: "倒计时特效",
    goods: () => ConfigStore.getCountdownEffectList(),
    owned: () => Account.getUserCountDownEffectList(),
  },
];

const STRIP_SECONDS = 0.3;

/** Everything to wear, one kind at a time. */
@component("DressTab")
export class DressTab extends Component {
  strip!: ScrollView;
  chips: Node[] = [];
  title!: Label;
  count!: Label;
  list!: List;
  private shelf = SHELVES[0]!;
  private rows: DressRow[] = [];
  private readonly owned = new Need(this, () => resultOf(Account.updateUserBackpackInfo()), this.fill, {
    changesAt: () => Account.endOfDress,
  });

  override onLoad(): void {
    this.listen(systemEvents, CustomMessage.UpdateStoreDress, this.fill);
  }

  enter(): void {
    // Goes past the check in `onDressSubTabChange`, so entering resets the strip and the list even
    // when the first shelf is already chosen.
    this.select(0);
  }

  onDressSubTabChange(_touch: TouchEvent, index: string): void {
    // A tap on the chip already chosen does nothing and leaves the list where it was scrolled.
    if (SHELVES[Number(index)] !== this.shelf) this.select(Number(index));
  }

  private select(index: number): void {
    this.shelf = SHELVES[index]!;
    for (const [each, chip] of this.chips.entries()) chip.find("on")!.active = each === index;
    this.strip.stop();
    // Half the strip's width is taken off to bring the chip to the middle: a chip at x 500 in a
    // strip 600 wide gives 200.
    this.strip.scrollTo(() => ({ x: this.chips[index]!.x - this.strip.node.width / 2 }), STRIP_SECONDS);
    this.fill();
    this.list.scrollTo(0, 0);
  }

  /**
   * Goods set the rows and their order; owned dress that isn't among the shelf's goods doesn't
   * appear.
   */
  private fill(): void {
    const owned = this.shelf.owned();
    this.rows = this.shelf.goods().map(({ id }) => {
      const { expire, expire_time, in_use, fragment_num } =
        owned.find(({ dress_id }) => dress_id === id) ?? {};
      // The expiry may come under either name, and a 0 in `expire` falls through to `expire_time`.
      // A piece that isn't owned has neither, which is how `DressItem` tells it apart.
      return { id, expire: expire || expire_time, in_use, owned_fragment: fragment_num };
    });
    this.title.text = this.shelf.title;
    this.count.text = ownedShare(this.rows);
    // Set after `rows` is replaced, because `onRenderList` looks rows up by index.
    this.list.numItems = this.rows.length;
  }

  onRenderList(row: Node, index: number): void {
    row.need(DressItem).init(this.rows[index]!);
  }
}
