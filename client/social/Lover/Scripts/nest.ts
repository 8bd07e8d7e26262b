import { inject, InjectionKeys } from "client/Scripts/Service/Injection";
import type { LoverStage } from "client/Scripts/Service/Interface";

export interface NestRecord {
  /** The first of the pair: the signed-in player, if they are one of the two. */
  uid: number;
  /** The owner again in a single nest; none or 0 until a partner is chosen. */
  mateUid?: number | undefined;
  /** The main ring, or the one chosen for a proposal. */
  ringId?: number | undefined;
  stage?: LoverStage | undefined;
  /** The signed-in player has asked to part, and waits for the answer. */
  isDivorcing?: boolean | undefined;
  bannerUrl?: string | undefined;
  /** The ring box, while a ring is added or changed. */
  ringList?: number[] | undefined;
}

export interface NestContext extends NestRecord {
  nextStage(record: NestRecord): void;
}

/** The nest on the screen, as its stages see it. */
export function currentNest(): NestContext {
  return inject<NestContext>(InjectionKeys.loverHome)!;
}

export function isSingle({ uid, mateUid }: NestRecord): boolean {
  return mateUid === uid;
}
