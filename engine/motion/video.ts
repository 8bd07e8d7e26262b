import { SpriteFrame, Texture } from "../assets/pictures";
import { Component } from "../core/component";
import { component } from "../core/registry";
import { report } from "../core/report";
import { Sprite } from "../draw/sprite";
import { host, type HostVideo, type VideoListener } from "../host";
import { animated } from "./animated";

/** The length assumed for a video on a host without a decoder. */
const UNSEEN_SECONDS = 1;

/**
 * Shows a video on its node's sprite, once for each `play`. The node tells "ready-to-play" and "completed", or
 * "failed" when it cannot be played.
 */
@component("VideoPlayer", { requires: [Sprite] })
export class VideoPlayer extends Component {
  static override readonly copied = ["url", "playOnLoad", "silent", "loop"];

  playOnLoad = false;
  /** To be set before the address. */
  silent = false;
  /** Plays without end, and so never tells "completed". To be set before the address. */
  loop = false;
  private address = "";
  private video: HostVideo | null = null;
  private frame: SpriteFrame | null = null;
  private ready = false;
  private playing = false;

  get url(): string {
    return this.address;
  }
  set url(url: string) {
    if (url === this.address) return;
    this.close();
    this.address = url;
    if (this.running) this.open();
  }

  override onLoad(): void {
    if (this.playOnLoad) this.playing = true;
  }

  override onEnable(): void {
    animated.add(this);
    if (!this.video && !this.ready) this.open();
    else if (this.playing) this.video?.play();
  }

  override onDisable(): void {
    animated.delete(this);
    this.video?.pause();
  }

  override onDestroy(): void {
    this.close();
  }

  /** Resumes, or restarts after the end. If the video is not ready yet, it starts when it is. */
  play(): void {
    this.playing = true;
    if (this.ready && this.running) this.run();
  }

  pause(): void {
    this.playing = false;
    this.video?.pause();
    this.stopTimer(this.complete);
  }

  animate(): void {
    if (!this.playing || !this.frame || !this.video) return;
    this.video.refresh();
    this.node.get(Sprite)?.redraw();
  }

  private open(): void {
    if (!this.address) return;
    const { openVideo } = host();
    if (!openVideo) {
      this.after(0, this.prepared);
      return;
    }
    const listener: VideoListener = {
      ready: () => {
        if (this.video !== video) return;
        const texture = new Texture(`video ${this.address}`, video.image, { ...video.image });
        this.frame = SpriteFrame.whole(texture.address, texture).retain();
        this.node.need(Sprite).frame = this.frame;
        this.prepared();
      },
      ended: () => this.video === video && this.complete(),
      failed: (error) => {
        report(error, `video ${this.address}`);
        if (this.video === video) this.node.emit("failed");
      },
    };
    const video = openVideo(this.address, listener, this.silent, this.loop);
    this.video = video;
  }

  private readonly prepared = () => {
    this.ready = true;
    if (this.playing && this.running) this.run();
    this.node.emit("ready-to-play");
  };

  private readonly complete = (): void => {
    if (this.loop) return this.play();
    this.playing = false;
    this.node.emit("completed");
  };

  private run(): void {
    if (this.video) this.video.play();
    else this.after(UNSEEN_SECONDS, this.complete);
  }

  private close(): void {
    this.stopTimer();
    this.ready = false;
    this.video?.close();
    this.video = null;
    if (!this.frame) return;
    const sprite = this.node.get(Sprite);
    if (sprite?.frame === this.frame) sprite.frame = null;
    this.frame.release();
    this.frame = null;
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    "ready-to-play": [];
    completed: [];
    failed: [];
  }
}
