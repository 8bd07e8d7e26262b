import type { ClipPlayer, Label, Node } from "engine";
import { component, Component, gameEvents, stage } from "engine";
import { openCustomerService } from "client/Scripts/CustomerService/CustomerService";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { services } from "client/FirstScene/scripts/services";
import { EEnterProgressEvents } from "client/FirstScene/scripts/UI/events";
import { Account } from "client/Scripts/Store/Account";
import { startClientServices } from "client/Scripts/Utils/clientServices";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Util } from "client/Scripts/Utils/Util";
import { menuButtonBottom } from "./menuButton";

/** Seconds in which the bar catches up with how far the loading is. */
const ANIMATION_DURATION = 1;
/** The drawing order in a scene: above its views, below toasts and confirms. */
const ORDER = 900;
/** The drawing order during a scene change: above both scenes, below the first scene's popups. */
const ORDER_BETWEEN = 0.5;

/** The loading overlay. It covers every change of scene, and lives as long as the game. */
@component("TransitionUtil")
export class TransitionUtil extends Component {
  private static instance: TransitionUtil | null = null;

  static getInstance(): TransitionUtil {
    if (!this.instance) throw new Error("The loading overlay comes with the first scene after start");
    return this.instance;
  }

  versionLabel!: Label;
  contactNode!: Node;
  enterProgress!: Node;
  animation!: ClipPlayer;
  /** Keeps touches from the scene beneath. */
  shield!: Node;

  private currentProgress = 0;
  private targetProgress = 0;
  private speed = 1 / ANIMATION_DURATION;
  private isHide = false;
  private isInitFinish = false;
  private onFull: (() => void) | null = null;
  /** Counts the times the overlay was hidden; a customer-service request made before that is dropped. */
  private customerServiceVersion = 0;

  override onLoad(): void {
    TransitionUtil.instance = this;
    this.animation.play("loadingLoop");
    startClientServices();
  }

  override start(): void {
    this.leaveScene();
    this.listen(stage.events, "before-scene", this.leaveScene);
  }

  override onEnable(): void {
    this.whileEnabled.listen(stage.events, "resized", this.cover);
    this.cover();
  }

  override onDisable(): void {
    this.customerServiceVersion++;
    this.onFull?.();
  }

  override onDestroy(): void {
    if (TransitionUtil.instance === this) TransitionUtil.instance = null;
  }

  override update(dt: number): void {
    if (this.isHide) return;
    if (this.currentProgress < this.targetProgress) {
      this.currentProgress = Math.min(this.currentProgress + dt * this.speed, this.targetProgress);
      gameEvents.emit(EEnterProgressEvents.UPDATE_BAR, this.currentProgress);
      this.updateProgressText(`正在加载游戏...${Math.round(this.currentProgress * 100)}%`);
    }
    if (this.currentProgress >= 1) this.onFull?.();
  }

  show(): void {
    services.uiUtil.appendToScene(this.node, ORDER);
    this.node.active = true;
    this.shield.active = true;
    this.cover();
    this.isHide = false;
    this.currentProgress = this.targetProgress = 0;
    this.versionLabel.node.active = false;
    this.animation.play("loadingLoop");
    gameEvents.emit(EEnterProgressEvents.RESET);
  }

  /** For the scene change that has shown it; nobody else knows whether another change still needs it. */
  async hide(): Promise<void> {
    if (this.isHide) return;
    this.isHide = true;
    // The new scene can be touched as soon as it shines through.
    this.shield.active = false;
    const finished = await this.animation.play("loadingHide");
    if (finished && this.isHide) this.node.active = false;
  }

  updateProgress(progress: number): void {
    this.targetProgress = Math.min(progress, 1);
    this.speed = (this.targetProgress - this.currentProgress) / ANIMATION_DURATION;
  }

  /** Resolves once the bar has reached its end, or nobody sees it any more. */
  completed(): Promise<void> {
    if (this.isHide || !this.running) return Promise.resolve();
    return new Promise((resolve) => (this.onFull = resolve));
  }

  updateProgressText(text: string): void {
    gameEvents.emit(EEnterProgressEvents.UPDATE_TEXT, text);
  }

  hideCopyRight(): void {
    gameEvents.emit(EEnterProgressEvents.UPDATE_ISSUING, false);
  }

  enableProgress(flag: boolean): void {
    this.enterProgress.active = flag;
  }

  /** The player is signed in and everything needed is there. */
  setInitState(flag: boolean): void {
    this.isInitFinish = flag;
  }

  get initState(): boolean {
    return this.isInitFinish;
  }

  get loadingProgress(): number {
    return this.targetProgress;
  }

  @noRepeat()
  async onClickContact(): Promise<void> {
    const asked = this.customerServiceVersion;
    const isWanted = () => this.running && asked === this.customerServiceVersion;
    await openCustomerService({ user: Account.getUserInfo() }, isWanted, () => Account.getAuthInfo());
  }

  /** Moves the overlay out of the scene, so that it survives the change. */
  private leaveScene(): void {
    this.node.zIndex = ORDER_BETWEEN;
    stage.persist(this.node);
    this.cover();
  }

  private cover(): void {
    const { width, height } = stage.size;
    this.node.resize(width, height);
    this.node.worldPosition = { x: width / 2, y: height / 2 };
    this.placeVersion();
  }

  /** Puts the version and the contact button below the host's menu button. */
  private placeVersion(): void {
    const { node } = this.versionLabel;
    this.versionLabel.text = `版本号：${Enviroment.clientVersion}`;
    node.place(0, stage.size.height / 2 - menuButtonBottom() - Util.Unit.toRpx(10));
    this.contactNode.y = node.y - node.height - 40;
  }
}
