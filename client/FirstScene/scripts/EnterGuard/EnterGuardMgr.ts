import { gameEvents, host, stage, storage } from "engine";
import { aliLogger, LogScope } from "../AliLogger";
import { Log } from "../Log";
import { describeError } from "../LoginTracker";
import { shell } from "../native/shell";
import { TDEvent, thinkingDataUtil } from "../ThinkingDataUtil";
import { askForRetry } from "../UI/askForRetry";
import { ECustomPopupEvent, type CustomPopupOptions } from "../UI/events";
import { EFixType, getFixContent, getReportData } from "./EFixType";

const FLAG = "fix_game_flag";
const PATIENCE_SECONDS = 30;
const FAILED = "没能进入游戏\n请检查网络状况后重试";

/** Offers to repair the installation when entering the game takes too long or fails, and to start anew. */
export class EnterGuardMgr {
  static readonly ins = new EnterGuardMgr();

  timer: ReturnType<typeof setInterval> | null = null;
  countDown = 0;
  /** Once the first scene after loading runs, the guard does nothing more. */
  isEnterSuccess = false;
  enterTime = 0;
  /** Tries again what has failed on the way in. */
  startAnew: () => unknown = restart;
  private end = (): void => undefined;
  /** Settles when the present attempt has led into the game, or a new one begins. Then its questions go. */
  private ended = new Promise<void>((resolve) => (this.end = resolve));

  enterGame(): void {
    this.enterTime = Date.now();
    const reason = this.repairReason();
    if (reason) this.log("修复缓存后尝试进入游戏", { type: getReportData(reason) });
    if (!reason || reason === EFixType.USER_CLICK) this.startCountDown();
  }

  startCountDown(): void {
    if (this.isEnterSuccess) return;
    if (this.countDown <= 0) this.countDown = PATIENCE_SECONDS;
    this.stopTimer();
    this.timer = setInterval(() => {
      if (--this.countDown <= 0) this.showFixConfirm(EFixType.TIME_OUT);
    }, 1000);
  }

  stopCountDown(success = false): void {
    if (this.isEnterSuccess) return;
    this.stopTimer();
    if (!success) return;
    this.isEnterSuccess = true;
    this.end();
    const duration = this.getEnterDuration();
    const reason = this.repairReason();
    if (reason) {
      this.log("修复缓存后成功进入游戏", { type: getReportData(reason), duration });
      storage.remove(FLAG);
    }
    thinkingDataUtil.track(TDEvent.GameLaunch, { action: "进入游戏成功", event_duration: duration * 1000 });
  }

  showFixConfirm(type: EFixType, error?: unknown): void {
    this.log("修复弹窗展示", {
      type: getReportData(type),
      currentScene: stage.scene?.name,
      ...(error ? { error: describeError(error) } : {}),
      duration: this.getEnterDuration(),
    });
    this.stopCountDown();
    // The native app has no cache to clear.
    if (shell()) return void this.offerRetry(type);
    const popup: CustomPopupOptions = {
      title: "修复",
      desc: getFixContent(type),
      showCancel: true,
      cancelTxt: "取消",
      confirmTxt: "确认",
      autoClose: true,
      modal: true,
      // One that is asked later, as after a failed sign-in, stays.
      ...(!this.isEnterSuccess && { until: this.ended }),
      success: ({ confirm }) => {
        if (confirm) this.onFixConfirm(type);
        else if (type === EFixType.USER_CLICK) this.startCountDown();
        else if (type === EFixType.LOAD_ERROR) this.offerRetry(type);
      },
    };
    gameEvents.emit(ECustomPopupEvent.SHOW, popup);
  }

  /** What has failed on the way in is tried again. A start that only takes long still runs, so the whole game restarts. */
  private async offerRetry(type: EFixType): Promise<void> {
    const isOver = type === EFixType.LOAD_ERROR && !this.isEnterSuccess;
    await askForRetry(FAILED, { until: this.isEnterSuccess ? undefined : this.ended });
    if (!isOver) return restart();
    this.end();
    this.ended = new Promise((resolve) => (this.end = resolve));
    this.countDown = 0;
    this.startCountDown();
    this.startAnew();
  }

  async onFixConfirm(type: EFixType): Promise<void> {
    this.reportConfirmClick(type);
    await host().clearCache?.();
    storage.set(FLAG, String(type));
    restart();
  }

  reportConfirmClick(type: EFixType): void {
    const duration = this.getEnterDuration();
    const data = { type: getReportData(type), currentScene: stage.scene?.name, duration };
    this.log("清除缓存", data);
    // Only WeChat's game log has tags.
    if (!Log.logger.tag) return;
    Log.tag("EnterGuardMgr").info({ msg: "清除缓存", data });
    console.error("微信清除缓存上报");
  }

  getEnterDuration(): number {
    return Math.floor((Date.now() - this.enterTime) / 1000);
  }

  private repairReason(): EFixType | null {
    return (Number(storage.get(FLAG)) || null) as EFixType | null;
  }

  private stopTimer(): void {
    if (this.timer) clearInterval(this.timer);
    this.timer = null;
  }

  private log(msg: string, data: object): void {
    const deviceId = thinkingDataUtil.getDistinctId();
    aliLogger.log(LogScope.LOGIN, { call: "EnterGuardMgr", msg, data: { deviceId, ...data } });
  }
}

function restart(): void {
  host().restart();
}
