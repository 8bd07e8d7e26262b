/*
 * Draws one person in a friend list or in the request popup and handles the taps on that row. Both
 * init methods share one base drawing and differ in the length of the name and in the add button.
 * A row is refilled with other people, so handlers that wait for the server take hold of the
 * person first. Answers to requests go out as events; the row itself never touches the list.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Api } from "client/Scripts/Service/Api";
import { FriendOperation, FriendTabName } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { Person } from "client/Scripts/Service/routes/friend";
import { UserCache } from "client/Scripts/Store/UserCache";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { granted } from "client/Scripts/Utils/carriedOut";
import { clickInterval, noRepeat } from "client/Scripts/Utils/decorators";
import { Drawing } from "client/Scripts/Utils/drawing";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";

/** The `operate` value that accepts a friend request. */
const AGREE = 1;
/** The `status` of a player who has been asked. */
const ASKED = 1;

/** A friend, or somebody who may become one. */
@component("FriendListItem")
export class FriendListItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  charmIcon!: Sprite;
  medalIcon!: Sprite;
  tierLabel!: Label;
  /** The divider, shown above every row but the first. */
  line!: Node;
  /**
   * Null where the row has no such button. `initNormalItem` and `onAddFriend` need it to be there;
   * `initApplyItem` leaves it alone.
   */
  addFriendButton: Node | null = null;

  private person!: Person;
  private readonly look = new Drawing(this);

  initNormalItem(person: Person, tab: FriendTabName, index: number): void {
    this.initBaseInfo(person, index, 12);
    // Offered only on the tab of latest players, and only to those not yet asked: a `status` of 0
    // or none shows the button, 1 hides it.
    this.addFriendButton!.active = tab === FriendTabName.Latest && !person.status;
  }

  initApplyItem(person: Person, index: number): void {
    this.initBaseInfo(person, index, 5);
  }

  private initBaseInfo(person: Person, index: number, nameLength: number): void {
    this.person = person;
    this.line.active = index > 0;
    // The person's own fields are spread last and win over the cached record, which only fills in
    // keys the person lacks. The cache is read inside the callback, so each drawing sees its
    // present state.
    this.look.show(() => this.draw({ ...UserCache.getUserInfo(person.uid), ...person }, nameLength));
  }

  private draw(person: Person, nameLength: number): void {
    const { nickname, vip_level, charm, group_mmr } = person;
    // Without a group rating the tier is 0, which leads to the first title and `medal_0`.
    const tier = group_mmr?.mmr ?? 0;
    this.avatar.init(person);
    VipNickName.of(this.nickname).setNickName(Util.strClamp(nickname, nameLength), vip_level);
    this.tierLabel.text = Util.MMR.TITLES[tier] ?? "";
    AssetUtil.setSpriteFrame(this.charmIcon, `Texture/Level/charm_${Util.getCharmLevel(charm)}`, "Common");
    AssetUtil.setSpriteFrame(this.medalIcon, `Texture/Level/medal_${tier}`, "Common");
  }

  onShowUserDetail(): void {
    UIUtil.getInstance().showUserInfo(this.person.uid);
  }

  /** After the answer the row shows the next applicant, so a quick second tap is dropped. */
  @noRepeat()
  @clickInterval(500)
  async onDealApply(_touch: unknown, answer: string): Promise<void> {
    // Taken before the wait: `this.person` may be somebody else once the server has answered.
    const { uid } = this.person;
    const friend = await granted(Api.operateFriendApply(Number(answer), uid));
    if (!friend) return;
    Emitter.fire(CustomMessage.DealFriendApply, uid);
    // An answer of "1" fires both events, any other number only the first, as a refusal makes no
    // friend.
    if (Number(answer) === AGREE) Emitter.fire(CustomMessage.DealFriendRelation, friend, FriendOperation.Add);
  }

  @noRepeat()
  async onAddFriend(): Promise<void> {
    const { person } = this;
    if (!(await askFriendship(person.uid))) return;
    // The row may show somebody else by now, and this player again later.
    person.status = ASKED;
    if (this.valid && this.person === person) this.addFriendButton!.active = false;
  }
}
