/*
 * Adds a one-line summary to the shared score log, giving each partner's nickname and token total.
 * The totals come with the log in `extra_info`, while the names come from the account and the user
 * cache.
 */
import { component } from "engine";
import { ActScoreLog } from "client/activities/Activity/Scripts/ActScoreLog";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
import { strClamp } from "client/Scripts/Utils/util/text";

/** The log of tokens, under what each of the two has collected. */
@component("ActLoveWalkRewardRecords")
export class ActLoveWalkRewardRecords extends ActScoreLog<{ act_id: number; cp_uid: number }> {
  private readonly counts = new Drawing(this);

  protected override showLog(): void {
    super.showLog();
    const { self_score = 0, cp_score = 0 } = this.log.extra_info ?? {};
    // The partner's half is left out when the cache has no entry for `cp_uid`, so the line may
    // hold a single count.
    this.counts.show(() => {
      const partner = UserCache.getUserInfo(this.route.params.cp_uid);
      const counts = [countText(Account.getNickName() ?? "", self_score)];
      if (partner) counts.push(countText(partner.nickname, cp_score));
      this.summary!.text = counts.join("　　");
    });
  }
}

/**
 * Clamping each name to 5 leaves room for two counts on one line.
 */
function countText(nickname: string, count: number): string {
  return `${strClamp(nickname, 5)}: ${count}个`;
}
