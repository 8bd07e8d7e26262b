/*
 * Runs one nest: it holds the current record, draws the banner and the pair from it and fills the
 * slot with the prefab of the current stage. Records come in through init or through nextStage of
 * the context given to the stage views; both lead to enter, which stores the record and offers the
 * context before it redraws. In contrast, follow merges fresh server data without changing the
 * stage, and ends a nest that is no longer married. The context is a copy, so a change to the
 * record has to be followed by offerContext().
 */
import { component, stopTweens, tween, type Node, type Sprite, type SpriteFrame } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { Gender } from "client/Scripts/Service/Constant";
import type { Result } from "client/Scripts/Service/http";
import { inject, InjectionKeys, provide } from "client/Scripts/Service/Injection";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Drawing } from "client/Scripts/Utils/drawing";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Need } from "client/Scripts/Utils/need";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { LoverCouple } from "./LoverCouple";
import { fetchStage, isSingle, type NestContext, type NestRecord } from "./nest";

/**
 * Both ring stages load the same prefab, and LoverRingManage tells them apart by the stage in the
 * context. The Record type turns a stage without a prefab into a compile error.
 */
const stagePrefabs: Record<LoverStage, string> = {
  [LoverStage.ChooseCandidate]: "LoverChoose",
  [LoverStage.ChooseRing]: "LoverRingChoose",
  [LoverStage.WriteProposal]: "LoverLetter",
  [LoverStage.PreviewProposal]: "LoverLetterPreview",
  [LoverStage.WaitConfirm]: "LoverWaiting",
  [LoverStage.Married]: "LoverManage",
  [LoverStage.ChangeRing]: "LoverRingManage",
  [LoverStage.AddRing]: "LoverRingManage",
};

export const FADE_SECONDS = 0.2;
/** Without a second avatar the rest moves to the middle. */
const ALONE_X = 90;
const LOAD_FAILED = "load LoverHome prefab failed";

/** A nest: its banner with the pair, and below it the view of the stage that they are at. */
@component("LoverHome")
export class LoverHome extends UIView<NestRecord | undefined> {
  banner!: Sprite;
  banners!: [female: SpriteFrame, male: SpriteFrame, couple: SpriteFrame];
  couple!: LoverCouple;
  slot!: Node;
  /**
   * Null before the first enter() and after end() or vacate(); setBanner, follow and offerContext
   * then change nothing.
   */
  record: NestRecord | null = null;
  /** Where the opener did not know the stage. */
  private readonly lookup = new Need(
    this,
    () => this.lookUp(),
    () => this.loaded && this.init(this.route.params),
    {
      once: true,
      tells: true,
    },
  );
  private readonly owner = new Drawing(this);
  private readonly stageView = new Latest(this);

  override beforeEnter(): Promise<void> {
    return this.lookup.ask();
  }

  private lookUp(): Promise<Result<Partial<NestRecord>>> | null {
    // A known stage or mate makes the request needless.
    const { uid, stage, mateUid } = this.route.params ?? { uid: Account.getUid() };
    // Inside another page the choice made there brings the stage.
    return stage || mateUid || !this.route.name ? null : fetchStage(uid);
  }

  override onEnable(): void {
    // Another nest may have been visited over this one.
    this.offerContext();
  }

  override onLoad(): void {
    this.listen(ZozEmitter, "LoverBgUpdate", this.setBanner);
  }

  override init(given: NestRecord = { uid: Account.getUid() }): void {
    // Given values win, and looked-up ones fill in what the opener left out. A key given as
    // undefined would still hide the looked-up value.
    this.enter({ ...this.lookup.answer, ...given });
  }

  private enter(given: NestRecord): void {
    // Ordering comes first, so that context, banner and avatars agree on who is uid.
    const record = (this.record = ordered(given));
    this.offerContext();
    this.updateBanner(record);
    this.updateMainRing(record);
    this.updateUIByStage(record.stage);
  }

  setBanner(bannerUrl: string): void {
    // The update applies to the player's own nest, so a visited one keeps its banner.
    if (!this.record || !Account.isSelf(this.record.uid)) return;
    this.record.bannerUrl = bannerUrl;
    this.offerContext();
    this.updateBanner(this.record);
  }

  private follow(now: Partial<NestRecord>): boolean {
    const before = this.record;
    if (!before) return false;
    // Any stage but Married in the new data means that the nest is over, whatever view is open in
    // the slot.
    if (now.stage !== LoverStage.Married) {
      this.end(Account.isSelf(before.uid) ? "你们的关系已解除" : "小窝不存在");
      return false;
    }
    // The old stage stays, since the ring box may be open at ChangeRing while the new data says
    // Married. The spread makes a new object, so before keeps the old values for the comparisons
    // below.
    const record = (this.record = { ...before, ...now, stage: before.stage });
    this.offerContext();
    if (record.bannerUrl !== before.bannerUrl) this.updateBanner(record);
    if (record.ringId !== before.ringId || record.mateUid !== before.mateUid) this.updateMainRing(record);
    return true;
  }

  /** The owner may build another one. What lies above, such as the settings, goes with the nest. */
  private end(farewell: string): void {
    // The record is cleared below, so a second call stops here and the farewell appears once.
    if (!this.valid || !this.record) return;
    const isOwn = Account.isSelf(this.record.uid);
    this.record = null;
    uiManager.toast(farewell);
    // The player's record has lost its ring, and diamonds too after a forced parting.
    if (isOwn) Account.updateUserInfo();
    // What lies above goes first. Then an embedded nest asks its page to go back, an own nest
    // gives way to the type choice, and a visited one closes.
    uiManager.backTo(this.route.name ?? UI.LoverTypeChoose);
    if (!this.route.name) inject<{ back(): void }>(InjectionKeys.LoverTypeChoose)?.back();
    else if (isOwn) this.replaceBy(UI.LoverTypeChoose);
    else this.close();
  }

  /** The slot stays empty, and the nest is at no stage. */
  vacate(): void {
    // Dropping the pending load keeps a late prefab from filling the slot again.
    this.stageView.drop();
    this.slot.destroyChildren();
    this.record = null;
  }

  private offerContext(): void {
    if (!this.record) return;
    const context: NestContext = {
      ...this.record,
      // A stage view may call this after a long request, when the nest has already been closed.
      nextStage: (next) => void (this.valid && this.enter(next)),
      follow: (now) => this.follow(now),
      end: (farewell) => this.end(farewell),
    };
    provide(InjectionKeys.loverHome, context);
  }

  private updateBanner(record: NestRecord): void {
    const [female, male, couple] = this.banners;
    // An earlier drawing could otherwise put a single banner over the one chosen now.
    this.owner.end();
    if (record.bannerUrl)
      return void AssetUtil.setRemoteSpriteFrame(this.banner, record.bannerUrl, { objectFit: "fit-width" });
    AssetUtil.dropPicture(this.banner);
    if (!isSingle(record)) return void (this.banner.frame = couple);
    this.owner.show(() => {
      // A user missing from the cache gets the female banner.
      const isMale = UserCache.getUserInfo(record.uid)?.gender === Gender.Male;
      this.banner.frame = isMale ? male : female;
    });
  }

  private updateMainRing(record: NestRecord): void {
    // Alone and without a ring the owner stands at -90 within the pair, and the shift of 90 brings
    // that back to 0.
    const x = record.mateUid && !isSingle(record) ? 0 : ALONE_X;
    // A move still running would compete with the new one for x.
    stopTweens(this.couple.node);
    tween(this.couple.node).to(FADE_SECONDS, { x }).start();
    this.couple.setData(record);
  }

  private async updateUIByStage(stage: LoverStage | undefined): Promise<void> {
    // The loop goes over a copy, since destroying a view can change the list of children.
    for (const old of this.slot.children.slice()) {
      stopTweens(old);
      // A covered nest runs no tweens, so the old stage would be enabled again when the nest returns.
      if (!this.node.active) old.destroy();
      else
        tween(old)
          .to(FADE_SECONDS, { opacity: 0 })
          .call(() => old.destroy())
          .start();
    }
    uiManager.preloadUI(UI.Store);
    const loading = stage && AssetsHandler.loadPrefab("Lover", `Prefabs/${stagePrefabs[stage]}`, this.node);
    // The stage can change while a prefab loads; GONE then ends this call without adding a view.
    // An undefined stage resolves to undefined and ends at the log below.
    const prefab = await this.stageView.of(Promise.resolve(loading));
    if (prefab === GONE) return;
    if (!prefab)
      return aliLogger.log(LogScope.ERROR, { msg: LOAD_FAILED, error: LOAD_FAILED, data: { stage } });
    const view = prefab.create();
    view.opacity = 0;
    this.slot.append(view);
    tween(view).to(FADE_SECONDS, { opacity: 255 }).start();
  }
}

/** The signed-in player comes first. */
function ordered(record: NestRecord): NestRecord {
  const { uid, mateUid } = record;
  // For player 9, uid 7 with mateUid 9 becomes uid 9 with mateUid 7. A record without a mate stays
  // as it is.
  return mateUid && !Account.isSelf(uid) ? { ...record, uid: mateUid, mateUid: uid } : record;
}
