import { action, makeObservable, observableRef } from "mobx";
import { provide } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { DressType, VipPrivilegeConfig } from "client/Scripts/Service/Constant";
import { serverNow } from "client/Scripts/Service/serverTime";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { Answer } from "client/Scripts/Utils/need";
import { pauseAfter } from "client/Scripts/Utils/util/time";
import { Account } from "./Account";
import { completed, type ActivityEntry, type ById, type ConfigInfo, type Goods } from "./config/ConfigInfo";
import { giftList, heaviestFirst, newestFirst, offeredHere, type GiftEntry } from "./config/goods";
import { defaultServerConfig, type PartyBackground, type ServerConfig } from "./config/ServerConfig";
import { fetchConfigInfo } from "./config/update";

export type * from "./config/ConfigInfo";
export type { GiftEntry, PartyBackground, ServerConfig };

type Id = number | string | null | undefined;

const [FIRST_PAUSE_MS, LONGEST_PAUSE_MS] = [5000, 300_000];

/** The kind of a dress, by the thousands of its id. */
const dressTypes: Readonly<Record<number, DressType>> = {
  3: DressType.AvatarBox,
  4: DressType.Scene,
  10: DressType.Title,
  11: DressType.ChatBubble,
  12: DressType.EnterEffect,
  13: DressType.CountDown,
  14: DressType.GameCard,
};

/**
 * The catalogue of goods, which is stored between runs, and the server's switches for this sign-in. Whatever reads them
 * inside `observe` is drawn again when they come.
 */
class ConfigStoreClass {
  private configInfo = completed(StorageUtil.getItem(StorageType.ConfigInfo));
  /** Whether this run began with the catalogue of an earlier one. */
  readonly wasStored = Object.keys(this.configInfo.gift).length > 0;
  /** Ends when the first catalogue of a new device has come. Tables and the lists of goods wait for it. */
  arrival: Promise<void> = Promise.resolve();
  private serverConfig = defaultServerConfig;
  /** Asks again for what did not come. */
  private repair: ReturnType<typeof setTimeout> | undefined;
  private failures = 0;

  constructor() {
    makeObservable<ConfigStoreClass, "configInfo" | "serverConfig">(this, {
      configInfo: observableRef,
      serverConfig: observableRef,
      init: action,
      setServerConfig: action,
    });
  }

  /**
   * Never rejects; screens go on reading the old catalogue meanwhile. A new device has none, so what did not come, such as
   * the gifts, is asked for again after growing pauses.
   */
  @noRepeat()
  async updateConfigInfo(): Promise<void> {
    clearTimeout(this.repair);
    const [error, info] = await fetchConfigInfo();
    this.init(info);
    this.failures = error ? this.failures + 1 : 0;
    const pause = pauseAfter(this.failures, FIRST_PAUSE_MS, LONGEST_PAUSE_MS);
    if (error) this.repair = setTimeout(() => void this.updateConfigInfo(), pause);
  }

  init(config: Partial<ConfigInfo> = this.configInfo): void {
    this.configInfo = completed(config);
    StorageUtil.setItem(StorageType.ConfigInfo, this.configInfo);
  }

  setServerConfig(config: ServerConfig): void {
    this.serverConfig = config;
  }

  getPropInfo(id: Id) {
    return find(this.configInfo.prop_card, id);
  }

  getPropStore() {
    return this.configInfo.prop_card;
  }

  getGiftInfo(id: Id) {
    return find(this.configInfo.gift, id);
  }

  getGiftMap() {
    return this.configInfo.gift;
  }

  /** For the gift panel, as the player's VIP level and this week's shop have it. */
  getGiftList(): GiftEntry[] {
    const { vip_level = 0 } = Account.getVipInfo();
    return giftList(this.configInfo.gift, vip_level, Account.getUserWeeklyGiftInfo().giftList);
  }

  /** Without an answer it is the list as last known. */
  async getRealTimeGiftList(): Promise<Answer<GiftEntry[]>> {
    const [[lost], [lack]] = await Promise.all([
      Account.updateUserInfo(),
      Account.updateUserWeeklyGiftInfo(),
    ]);
    return [lost ?? lack, this.getGiftList()] as Answer<GiftEntry[]>;
  }

  findAvatarBox(id: Id) {
    return find(this.configInfo.avatar_box, id);
  }

  getAvatarBoxInfo(id: Id) {
    return this.findAvatarBox(id);
  }

  getAvatarBoxList() {
    return offeredHere(heaviestFirst(Object.values(this.configInfo.avatar_box)));
  }

  getSceneInfo(id: Id) {
    return find(this.configInfo.scenes, id);
  }

  getSceneList() {
    return offeredHere(newestFirst(this.configInfo.scenes));
  }

  getTitleInfo(id: Id) {
    return find(this.configInfo.title, id);
  }

  getTitleList() {
    return offeredHere(newestFirst(this.configInfo.title));
  }

  getGameCardInfo(id: Id) {
    return find(this.configInfo.game_card, id);
  }

  getGameCardList() {
    return newestFirst(this.configInfo.game_card);
  }

  getChatBubbleConfig(id: Id) {
    return find(this.configInfo.chat_bubble, id);
  }

  getChatBubbleList() {
    return newestFirst(this.configInfo.chat_bubble);
  }

  getEnterEffectConfig(id: Id) {
    return find(this.configInfo.party_entrance_effect, id);
  }

  getEnterEffectList() {
    return newestFirst(this.configInfo.party_entrance_effect);
  }

  getCountdownEffectConfig(id: Id) {
    return find(this.configInfo.countdown_effect, id);
  }

  getCountdownEffectList() {
    return newestFirst(this.configInfo.countdown_effect);
  }

  getRingConfig(id: Id) {
    return find(this.configInfo.ring, id);
  }

  getRingList() {
    return Object.values(this.configInfo.ring);
  }

  getEmojiConfig(id: Id) {
    return find(this.configInfo.emoji, id);
  }

  getEmojiList() {
    return Object.values(this.configInfo.emoji);
  }

  /** Null for a round thousand and for an id outside the ranges. */
  getDressTypeById(id: number): DressType | null {
    return id % 1000 ? (dressTypes[Math.floor(id / 1000)] ?? null) : null;
  }

  getDressConfig(id: number): Goods | null {
    const sections: { [type in DressType]?: ById<Goods> } = {
      [DressType.AvatarBox]: this.configInfo.avatar_box,
      [DressType.Scene]: this.configInfo.scenes,
      [DressType.Title]: this.configInfo.title,
      [DressType.ChatBubble]: this.configInfo.chat_bubble,
      [DressType.EnterEffect]: this.configInfo.party_entrance_effect,
      [DressType.CountDown]: this.configInfo.countdown_effect,
      [DressType.GameCard]: this.configInfo.game_card,
    };
    const type = this.getDressTypeById(id);
    return (type === null ? undefined : sections[type]?.[id]) ?? null;
  }

  /** The activities that have not ended, by descending weight. */
  getActivity(): ActivityEntry[] {
    const now = serverNow() / 1000;
    return offeredHere(heaviestFirst(this.configInfo.activity)).filter(({ end_time }) => end_time > now);
  }

  getTeamTreasureList() {
    return this.configInfo.team.treasure_box ?? [];
  }

  getTips(): string[] {
    return this.configInfo.extra.tips ?? [];
  }

  getRemoteBundleUrl(bundle: string): string | undefined {
    return this.configInfo.extra.bundle_urls?.[bundle];
  }

  getVipLevelConfig(level: number) {
    return VipPrivilegeConfig[level];
  }

  get isReviewer(): boolean {
    return !!this.serverConfig.spu;
  }

  /** Whether in-app purchases are offered. */
  showIAP(): boolean {
    return !(Account.is_new_version && platform.isIOSSystem);
  }

  isNewInviteActOpen(): boolean {
    return (this.serverConfig.invite_act_time ?? 0) <= Math.floor(serverNow() / 1000);
  }

  getTopRewardRule(): string[] | undefined {
    return this.serverConfig.rule_config?.charm_reward_rule;
  }

  getPartyBgList(): PartyBackground[] {
    return this.serverConfig.party_room?.party_bg_config ?? [];
  }

  getRoomProtocol(): string {
    return this.serverConfig.party_room?.room_protocol ?? "";
  }
}

function find<T>(section: ById<T>, id: Id): T | undefined {
  return id ? section[id] : undefined;
}

export const ConfigStore = new ConfigStoreClass();

declare module "client/FirstScene/scripts/services" {
  interface Services {
    configStore: ConfigStoreClass;
  }
}
provide("configStore", ConfigStore);
