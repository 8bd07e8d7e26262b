import { Api } from "client/Scripts/Service/Api";
import { commandsDone } from "client/Scripts/Service/doubts";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { ownedIn, type BackpackInfo, type Dress, type OwnedCard, type OwnedRing } from "./backpack";
import { Wallet } from "./Wallet";

const isWorn = (dress: Dress) => dress.in_use;
const hasRunOut = ({ expire_time: end = 0 }: Dress) => end > 0 && end * 1000 <= serverNow();

/** What the player owns and wears. Lists are empty before the backpack has arrived. */
export class Wardrobe extends Wallet {
  private backpackInfo: BackpackInfo | null = null;
  private owned = ownedIn({});
  /** How many commands had been carried out when the backpack was fetched. */
  private backpackAsOf = -1;
  /** When the first piece of the fetched dress runs out, in ms. */
  private change = Infinity;

  /** The one refresher that rejects: a view must not show a backpack that could not be read. */
  async updateUserBackpackInfo(): Promise<BackpackInfo> {
    const [error, backpack] = await this.upToDate(Api.getUserPackage);
    if (error) throw error;
    this.backpackAsOf = commandsDone;
    this.backpackInfo = backpack;
    this.owned = ownedIn(backpack);
    this.change = this.endOfDress;
    this.amend({ avatar_box: backpack.cur_avatar_box });
    return backpack;
  }

  /** For what goes on without it: a failure is logged, and answers false. */
  async refreshBackpack(): Promise<boolean> {
    try {
      await this.updateUserBackpackInfo();
      return true;
    } catch (error) {
      console.warn("The backpack is out of date:", error);
      return false;
    }
  }

  /** The backpack follows the balances after each command, and when a piece of dress has run out. */
  override async refreshBalances(): Promise<boolean> {
    const isKnown = await super.refreshBalances();
    if (this.change <= serverNow() || this.backpackAsOf !== commandsDone) void this.refreshBackpack();
    return isKnown;
  }

  /** How many of the commands that were carried out show in both purse and backpack. */
  get belongingsAsOf(): number {
    return Math.min(this.balancesAsOf, this.backpackAsOf);
  }

  /** When the first piece of dress runs out, in ms. */
  get endOfDress(): number {
    const dresses = Object.values(this.owned).flat() as Partial<Dress>[];
    return firstOf(dresses.map(({ expire_time }) => expire_time));
  }

  getUserBackpackInfo(): BackpackInfo | null {
    return this.backpackInfo;
  }

  getUserAvatarBoxList(): Dress[] {
    return this.owned.avatarBoxes;
  }

  getUserSceneList(): Dress[] {
    return this.owned.scenes;
  }

  getUserTitleList(): Dress[] {
    return this.owned.titles;
  }

  getUserChatBubbleList(): Dress[] {
    return this.owned.chatBubbles;
  }

  getUserEnterEffectList(): Dress[] {
    return this.owned.enterEffects;
  }

  getUserCountDownEffectList(): Dress[] {
    return this.owned.countDownEffects;
  }

  getUserGameCardList(): Dress[] {
    return this.owned.gameCards;
  }

  getUserPropsList(): OwnedCard[] {
    return this.owned.props;
  }

  getUserGiftCardsList(): OwnedCard[] {
    return this.owned.giftCards;
  }

  getUserRingList(): OwnedRing[] {
    return this.backpackInfo?.ring_array ?? [];
  }

  /** After a ring was gained or given away. One that is used up leaves the backpack. */
  updateUserRingList({ id, delta }: { id: number; delta: number }): void {
    const ring = this.findUserTargetRing(id);
    if (!ring || !this.backpackInfo) return;
    ring.count += delta;
    if (ring.count <= 0) this.backpackInfo.ring_array = this.getUserRingList().filter((one) => one !== ring);
  }

  getUserCurAvatarBox(): number | undefined {
    return this.backpackInfo?.cur_avatar_box;
  }

  getUserCurTitle(): number[] {
    return this.backpackInfo?.cur_title ?? [];
  }

  /** 0 once the one in use has run out: the backpack may have come long before a game begins. */
  getUserCurScene(): number | undefined {
    if (!this.backpackInfo) return undefined;
    const scene = this.owned.scenes.find(isWorn);
    return scene && hasRunOut(scene) ? 0 : Number(this.backpackInfo.cur_scene ?? 0);
  }

  getUserCurChatBubble(): Dress | undefined {
    return this.owned.chatBubbles.find(isWorn);
  }

  getUserCurEnterEffect(): Dress | undefined {
    return this.owned.enterEffects.find(isWorn);
  }

  getUserCurCountDownEffect(): Dress | undefined {
    return this.owned.countDownEffects.find(isWorn);
  }

  findUserTargetTitle(dressId: number): Dress | undefined {
    return this.owned.titles.find((one) => one.dress_id === dressId);
  }

  findUserTargetAvatarBox(dressId: number): Dress | undefined {
    return this.owned.avatarBoxes.find((one) => one.dress_id === dressId);
  }

  findUserTargetScene(dressId: number): Dress | undefined {
    return this.owned.scenes.find((one) => one.dress_id === dressId);
  }

  findUserTargetRing(ringId: number): OwnedRing | undefined {
    return this.getUserRingList().find((one) => one.ring_id === ringId);
  }

  /** All there is to wear, worn or not. */
  getUserDresses(): Dress[] {
    // Cards have no expiry, and neither has dress that is only fragments yet.
    const owned = Object.values(this.owned).flat() as Dress[];
    return owned.filter(({ expire_time }) => expire_time);
  }

  /** Frames and titles as owned; bubbles and effects only while they are worn. */
  getUserDress(dressId: number): Dress | undefined {
    const { avatarBoxes, titles, chatBubbles, enterEffects, countDownEffects } = this.owned;
    const worn = [chatBubbles, enterEffects, countDownEffects].flat().filter(isWorn);
    return [...avatarBoxes, ...titles, ...worn].find((dress) => dress.dress_id === dressId);
  }
}
