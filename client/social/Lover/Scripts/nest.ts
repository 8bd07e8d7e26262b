import type { CoupleRecord } from "client/Scripts/Service/routes/lover";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import { inject, InjectionKeys } from "client/Scripts/Service/Injection";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";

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
  /** Takes over what the owners have changed elsewhere. False when the nest is no more. */
  follow(now: Partial<NestRecord>): boolean;
  /** Leaves a nest that is no more. */
  end(farewell: string): void;
}

/** The nest on the screen, as its stages see it. */
export function currentNest(): NestContext {
  return inject<NestContext>(InjectionKeys.loverHome)!;
}

export function isSingle({ uid, mateUid }: NestRecord): boolean {
  return mateUid === uid;
}

export function ringsLeft(ringId: number): number {
  return Account.findUserTargetRing(ringId)?.count ?? 0;
}

/** Where a player stands, as the server knows it. */
export async function fetchStage(uid: number): Promise<Result<Partial<NestRecord>>> {
  const [error, nest] = await Api.getMarriageInfo({ target_uid: uid });
  return error ? [error, null] : [null, stageOf(nest, uid)];
}

export function stageOf(
  { marry_info, propose_info, divorce_info }: CoupleRecord,
  uid: number,
): Partial<NestRecord> {
  if (marry_info.cur_ring) {
    return {
      mateUid: marry_info.uid === uid ? marry_info.mate_uid : marry_info.uid,
      ringId: marry_info.cur_ring,
      stage: LoverStage.Married,
      isDivorcing: divorce_info?.send_uid === Account.getUid(),
      bannerUrl: marry_info.bg_img,
    };
  }
  if (!propose_info?.id) return { stage: LoverStage.ChooseCandidate };
  return { mateUid: propose_info.recv_uid, ringId: propose_info.ring_id, stage: LoverStage.WaitConfirm };
}
