/*
 * Shows a player's best guardians, the latest gift and the wall of received gifts. The uid comes
 * from the injected profile, which the card must have provided before onLoad runs. Guardians and
 * gifts are separate requests with separate handlers, so one part can be filled without the other.
 * The wall's height follows the node's, less the space taken by what stands above it.
 */
import { component, Component, type Label, type Node } from "engine";
import { giftWall, type WallEntry } from "client/Common/Scripts/Gift/giftLists";
import { GiftWallSingleItem } from "client/Common/Scripts/Gift/GiftWallItem";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Api } from "client/Scripts/Service/Api";
import { inject, InjectionKeys } from "client/Scripts/Service/Injection";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import type { GiftRecord, Guardian as GuardianEntry } from "client/Scripts/Service/routes/gift";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";

/** What stands above the gift wall, in design units; an own card has one more row there. */
const ABOVE_WALL = { own: 528, other: 384 };

/** The card's second tab: the three best guardians and the gift wall. */
@component("ProfileGift")
export class ProfileGift extends Component {
  topGuardians: Guardian[] = [];
  recentRow!: Node;
  recentLabel!: Label;
  wall!: List;
  emptyTip!: Node;
  private uid = 0;
  /**
   * The arrow function reads uid when the request is made; at construction it is still 0.
   */
  private readonly guardians = new Need(this, () => Api.getPersonalGiftInfo(this.uid), this.showGuardians);
  private readonly gifts = new Need(this, () => giftWall(this.uid), this.showWall, {
    tells: true,
  });

  override onLoad(): void {
    this.uid = inject<{ uid: number }>(InjectionKeys.profile)!.uid;
    // This must be settled before fitWall runs, which picks the height to subtract by whether the
    // row is active.
    this.recentRow.active = Account.isSelf(this.uid);
    this.listen(this.node, "resized", this.fitWall);
    this.fitWall();
  }

  private fitWall(): void {
    // At a node height of 1000 the wall gets 472 on an own card and 616 on another's.
    this.wall.node.height = this.node.height - ABOVE_WALL[this.recentRow.active ? "own" : "other"];
  }

  onOpenGifteRecord(_touch: unknown, tab: string): void {
    uiManager.open(UI.GiftRankAlert, { uid: this.uid, tab: Number(tab) });
  }

  /**
   * The index fits because showWall sets numItems from the length of the same answer.
   */
  onRenderGiftItem(cell: Node, index: number): void {
    const { gift, count } = this.gifts.answer![index]!;
    cell.need(GiftWallSingleItem).setup(gift, count);
  }

  private showGuardians(info: AnswerOf<"/user/get_gift_info">): void {
    // A place without an entry passes undefined, which turns the cell into its placeholder.
    for (const [place, cell] of this.topGuardians.entries()) cell.setData(info.top_cares?.[place]);
    this.recentLabel.text = info.recent_record ? told(info.recent_record) : "还没收到过礼物";
  }

  private showWall(entries: readonly WallEntry[]): void {
    this.wall.numItems = entries.length;
    this.emptyTip.active = !entries.length;
  }
}

/**
 * If the gift is not in the config its name is left out, and the text still ends with the count,
 * such as x3.
 */
function told({ nickname, gift_id, num }: GiftRecord): string {
  return `最近${Util.strClamp(nickname, 7)}送我${ConfigStore.getGiftInfo(gift_id)?.name ?? ""}x${num}`;
}

/** One of the three best places. */
@component("Guardian")
export class Guardian extends Component {
  avatar!: AvatarComp;
  placeholder!: Node;
  nickname!: Label;
  charm!: Label;

  /**
   * Both the filled and the vacant look are set on every call, so a cell can change from one to
   * the other.
   */
  setData(entry: GuardianEntry | undefined): void {
    this.avatar.node.active = this.charm.node.parent!.active = !!entry;
    this.placeholder.active = !entry;
    if (entry) this.avatar.init(entry);
    VipNickName.of(this.nickname).setNickName(entry?.nickname ?? "虚位以待", entry?.vip_level);
    // A score of 0 is shown as 0, since only a missing one leaves the label blank.
    this.charm.text = String(entry?.score ?? "");
  }
}
