import { PerPlayer } from "./perPlayer";

/** Who has been here today. Whatever a player asks for first counts as the day's sign-in, also just after midnight. */
export class Visits extends PerPlayer<{ isCounted: boolean }> {
  protected override readonly lasts = "today";
  protected create = () => ({ isCounted: false });

  note(uid: number): void {
    const visit = this.of(uid);
    if (visit.isCounted) return;
    visit.isCounted = true;
    this.world.report(uid, "signedIn", {});
  }
}
