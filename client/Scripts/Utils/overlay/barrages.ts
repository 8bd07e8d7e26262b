/*
 * Queues announcements by priority and shows each as a prefab on the current scene. A turn lasts
 * until the node of its barrage is gone, which is what holds back the next one.
 */
import { GlobalBarrage } from "client/Scripts/Component/GlobalBarrage";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { Barrage } from "client/Scripts/ZozAdaptor/push/barrage";
import { isInFront } from "../inFront";
import { showPrefab } from "./prefabs";
import { Turns } from "./turns";

/** Messages with this platform are for other clients. */
const ELSEWHERE = 1;

const turns = new Turns("barrage");

/**
 * What arrives while the app is in the background is dropped, not kept for later.
 */
export function queueBarrage(barrage: Barrage): void {
  if (barrage.platform === ELSEWHERE || !barrage.payment_platform || !isInFront()) return;
  turns.add(() => show(barrage), barrage.priority);
}

async function show(barrage: Barrage): Promise<void> {
  const content = await withLatestUsers(barrage.content);
  const node = await showPrefab("Common", "Prefab/GlobalBarrage");
  if (!node) return;
  // The barrage ends by itself or with its scene.
  const gone = new Promise<void>((resolve) => node.whenGone(resolve));
  node.need(GlobalBarrage).setGiftDanmu({ ...barrage, content });
  await gone;
}

/**
 * Swaps in the cached user data, fetched before the turn shows anything. A user the cache still
 * lacks keeps the data sent with the barrage.
 */
async function withLatestUsers(content: Barrage["content"]): Promise<Barrage["content"]> {
  const uids = content.flatMap((part) => (part.type === "user" && part.user.uid ? [part.user.uid] : []));
  if (!uids.length) return content;
  await UserCache.getUserInfos(uids);
  return content.map((part) =>
    part.type === "user" ? { ...part, user: UserCache.getUserInfo(part.user.uid) ?? part.user } : part,
  );
}
