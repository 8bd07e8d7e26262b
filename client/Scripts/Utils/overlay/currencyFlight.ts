/*
 * Animates a reward in currency. Six pieces pop up around the start, rest a moment, then move to
 * the target and vanish, while a light plays there. Times are counted in frames of 1/60 s, and the
 * delays of the pieces, the light and the end are tuned to each other, so a change to one affects
 * the rest.
 */
import { ClipPlayer, Node, Sprite, SpriteFrame, tween, type Point } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CurrencyType } from "client/Scripts/Service/Enums";

/** Seconds. */
const FRAME = 1 / 60;
/** Where the pieces appear, relative to the start of the flight. */
const places: readonly Point[] = [
  { x: 64, y: -7.4 },
  { x: 42, y: -56.4 },
  { x: -23, y: -63.7 },
  { x: -65, y: -24 },
  { x: -28, y: 34 },
  { x: 27, y: 51 },
];

interface Flight {
  from: Point;
  to: Point;
  type: CurrencyType;
  /** Not called when the scene ends before the flight. */
  done?: (() => void) | undefined;
}

/** Pieces pop up, gather and fly to a counter, which lights up. The group is destroyed in the end. */
export async function flyCurrency(group: Node, { from, to, type, done }: Flight): Promise<void> {
  group.worldPosition = from;
  // Converted after the group has moved, because pieces and light are placed in the group's own
  // coordinates.
  const target = group.toLocal(to);
  const icon = type === CurrencyType.Coin ? "Texture/coin" : "Texture/diamond";
  const frame = await AssetsHandler.loadAssets("Common", icon, SpriteFrame, group);
  if (!group.live) return group.destroy();
  for (const [index, place] of places.entries()) {
    const piece = new Node("piece");
    piece.add(Sprite).frame = frame;
    piece.place(place.x, place.y);
    piece.scale = 0;
    group.append(piece);
    // Indexes 0 to 5 start after 0, 2, 2, 4, 4 and 6 frames.
    fly(piece, target, 2 * Math.ceil(index / 2) * FRAME);
  }
  // Started along with the pieces, so loading the light does not add to it. The last piece waits 6
  // frames and travels until 20 + 38 later: 64.
  const over = tween(group)
    .delay(64 * FRAME)
    .promise();
  // The light comes at frame 53 at the earliest, five before the first piece lands at 58.
  const [light] = await Promise.all([
    AssetsHandler.loadPrefab("Home", "Prefab/Reward/GetCoinEffect", group),
    tween(group)
      .delay(53 * FRAME)
      .promise(),
  ]);
  if (light && group.valid) {
    const node = light.create();
    node.place(target.x, target.y);
    group.append(node);
    await node.need(ClipPlayer).play("rewardCoin");
  }
  await over;
  if (!group.valid) return;
  done?.();
  group.destroy();
}

function fly(piece: Node, target: Point, delay: number): void {
  const size = tween(piece)
    .to(0.1, { scale: 1.5 })
    .delay(46 * FRAME)
    .to(0.1, { scale: 1 })
    .to(0.05, { scale: 0, opacity: 0 });
  const way = tween(piece)
    .delay(20 * FRAME)
    .to(38 * FRAME, { ...target }, { easing: "sineInOut" })
    .call(() => platform.vibrate(false));
  tween(piece).delay(delay).parallel(size, way).start();
}
