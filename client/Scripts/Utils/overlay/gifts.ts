/*
 * Plays the effect of a gift on the overlay node. Videos and SVGA animations are wrapped as a
 * `Show` and take turns in one queue, each on a fresh node in the middle of the screen. Pictures
 * bypass the queue and may overlap, and on native platforms an app animation is handed to the
 * bridge instead.
 */
import { Node, Sprite, stage, tween, type Point } from "engine";
import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { services } from "client/FirstScene/scripts/services";
import { createAlphaVideoNode } from "client/Scripts/Component/AlphaVideo";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import SVGAUtil from "client/Scripts/Lib/SVGASupport/SVGAUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { ConfigStore, type GiftConfig } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "../AssetUtil";
import { AudioUtil } from "../AudioUtil";
import { isInFront } from "../inFront";
import { sleep } from "../util/time";
import { Turns } from "./turns";

const VIDEO = 5;
/** Seconds between two flights. */
const FLIGHT_INTERVAL = 0.2;
const PAUSE_MS = 1000;

const turns = new Turns("gift");

/**
 * Animated gifts play in turn; pictures fly `count` times, from one place on screen to another. What comes while the app
 * is in the background is not played at the return.
 */
export function showGift(giftId: number, count: number, from?: Point | null, to?: Point | null): void {
  const gift = ConfigStore.getGiftInfo(giftId);
  if (!gift || !isInFront()) return;
  const { app_cartoon, app_cartoon_type, cartoon } = gift;
  // The order of the cases decides: a gift with both a video and a `cartoon` plays the video. An
  // app animation of another type falls through to `cartoon` off native platforms. The type can be
  // "5" or 5, hence `Number`.
  if (app_cartoon && platform.isNative)
    jsBridge.playAnimation({ url: app_cartoon, audioUrl: gift.audio, type: Number(app_cartoon_type) });
  else if (app_cartoon && Number(app_cartoon_type) === VIDEO) turns.add(() => play(gift, video(app_cartoon)));
  else if (cartoon) turns.add(() => play(gift, animation(cartoon)));
  else services.uiUtil.every(FLIGHT_INTERVAL, () => fly(gift, from, to), count);
}

/** Puts its picture on the node and resolves when that has played. */
type Show = (place: Node) => Promise<void>;

/**
 * The node goes even when the show fails. The error then skips the pause, so the queue can move on
 * at once.
 */
async function play({ audio }: GiftConfig, show: Show): Promise<void> {
  AudioUtil.playAudio(audio);
  const place = new Node("gift");
  overAllScenes(place, middle());
  try {
    await show(place);
  } finally {
    place.destroy();
  }
  await sleep(PAUSE_MS);
}

function video(url: string): Show {
  return (place) => new Promise((resolve) => place.append(createAlphaVideoNode(url, resolve)));
}

function animation(url: string): Show {
  return async (place) => {
    // `preload` hands back its error as a value; throwing it ends the turn through the `finally`
    // in `play`.
    const [error, config] = await SVGAUtil.preload(url);
    if (error) throw error;
    await new Promise<void>((onComplete) => place.add(SVGARender).init(config, { loop: 1, onComplete }));
  };
}

function fly({ audio, pic }: GiftConfig, from?: Point | null, to?: Point | null): void {
  AudioUtil.playAudio(audio);
  const node = new Node("gift");
  const size = from ? 100 : 200;
  node.resize(size, size);
  AssetUtil.setRemoteSpriteFrame(node.add(Sprite), pic);
  const { x, y } = middle();
  // Without a start the picture rises from below the screen's edge: at -200 a picture of size 200
  // is still out of sight.
  overAllScenes(node, from ?? { x, y: -200 });
  // The target is converted because the node is a child of the overlay node. One flight lasts 0.5
  // + 0.5 + 0.5 + 0.2 = 1.7 s and the interval is 0.2 s, so several are in the air together.
  tween(node)
    .to(0.5, { ...services.uiUtil.node.toLocal(to ?? { x, y }), scale: 1.5 })
    .to(0.5, { scale: 2 })
    .to(0.5, { scale: 1 })
    .to(0.2, { opacity: 0 })
    .call(() => node.destroy())
    .start();
}

function middle(): Point {
  return { x: stage.size.width / 2, y: stage.size.height / 2 };
}

function overAllScenes(node: Node, place: Point): void {
  services.uiUtil.node.append(node);
  node.worldPosition = place;
}
