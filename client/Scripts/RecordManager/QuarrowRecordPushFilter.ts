/*
 * Decides from a push and its snapshot whether the target may hear it, using the static
 * `targetUid` that the manager sets before playback and resets to -1 afterwards.
 */
import type { Push, Snapshot } from "client/Scripts/Service/classicWire";
import { GamerState, PushEvent } from "client/Scripts/Service/Enums";

const NO_TEAM = -1;

/** A record holds what every team was told. A replay shows only what its target heard. */
export class QuarrowRecordPushFilter {
  static targetUid = -1;

  static checkPush({ event, message }: Push, snapshot: Snapshot | null): boolean {
    if (!snapshot) return true;
    const { targetUid } = this;
    const gamer = (uid: number) => snapshot.gamers.find((other) => other.uid === uid);
    const target = gamer(targetUid);
    // Also true for the target itself when it has a team, which is why the last case excludes the
    // target first. Players with -1 are nobody's mates, not even each other's.
    const isMate = (uid: number) =>
      !!target && target.party_id !== NO_TEAM && gamer(uid)?.party_id === target.party_id;
    switch (event) {
      case PushEvent.MateHandCards:
        return target?.state === GamerState.Dead && isMate(message.party_uid);
      case PushEvent.MateDefZado:
        return message.dismantle_uid === targetUid || isMate(message.dismantle_uid);
      case PushEvent.MateGetZado:
      case PushEvent.MateXRay:
      case PushEvent.MatePrediction:
        return snapshot.current_gamer !== targetUid && isMate(snapshot.current_gamer);
      default:
        return true;
    }
  }
}
