/*
 * Drives the host's recorder through one recording at a time. `start` resets the state,
 * `recordClip` collects highlight indices, and `stop` makes the host report the whole video, which
 * `clipVideo` then cuts by those indices. `getShareParams` reads whichever path has come by then.
 */
import type { GameRecorder } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { SHARE_VIDEO_TITLE } from "client/Scripts/Service/Constant";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { anyOf } from "./ArrayFns";
import { Singleton } from "./Singleton";

const LONGEST_SECONDS = 300;

/** Films a game and cuts its best moments into a clip to share, on hosts that can. Elsewhere nothing happens. */
export class GameRecorderManager extends Singleton<GameRecorderManager>() {
  /**
   * Null on other hosts, which turns the recording methods into no-ops.
   */
  private readonly recorder: GameRecorder | null;
  private clipIndexList: number[] = [];
  /** The path of the clip cut from the highlights. */
  private videoPath: string | undefined;
  /** The path of the whole recording. */
  private stopVideoPath: string | undefined;
  private isStart = false;

  constructor() {
    super();
    this.recorder = platform.isByteDance ? platform.getGameRecorderManager() : null;
    this.recorder?.onStart(() => {
      console.log("录屏开始");
    });
    // The cut can begin only here, as the path is not known before.
    this.recorder?.onStop(({ videoPath }) => {
      this.stopVideoPath = videoPath;
      this.clipVideo(videoPath);
    });
    this.recorder?.onError(() => this.stop());
    this.recorder?.onInterruptionBegin(() => this.stop());
  }

  start(): void {
    if (!this.recorder || this.isStart) return;
    this.isStart = true;
    // Indices belong to one recording; those left by a failed cut must not reach the next.
    this.clipIndexList = [];
    this.videoPath = this.stopVideoPath = undefined;
    this.recorder.start({ duration: LONGEST_SECONDS });
  }

  /** Marks the seconds around now as a highlight. */
  recordClip(timeRange: [before: number, after: number]): void {
    this.recorder?.recordClip({
      timeRange,
      // The index comes later by callback, so a highlight counts only if it arrives before the
      // cut.
      success: ({ index }) => {
        console.log("高光");
        this.clipIndexList.push(index);
      },
    });
  }

  stop(): void {
    if (!this.recorder || !this.isStart) return;
    // Cleared first, so an error or interruption reported while stopping does not stop the
    // recorder twice.
    this.isStart = false;
    this.recorder.stop();
  }

  clipVideo(path: string): void {
    this.recorder?.clipVideo({
      path,
      clipRange: this.clipIndexList,
      // If the cut fails, `videoPath` stays undefined and the whole recording is shared.
      success: ({ videoPath }) => {
        this.videoPath = videoPath;
        this.clipIndexList = [];
      },
    });
  }

  /**
   * Prefers the cut over the whole recording. Before either has come, `videoPath` is undefined.
   */
  getShareParams() {
    const { product } = DisplayNames;
    return {
      channel: "video",
      extra: {
        videoPath: this.videoPath ?? this.stopVideoPath,
        withVideoId: true,
        videoTopics: [product],
        video_title: anyOf(SHARE_VIDEO_TITLE),
        hashtag_list: [product],
        videoTag: product,
      },
    };
  }
}
