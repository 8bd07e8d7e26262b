/*
 * Shows one place of the rank, either as a row of the loop list or as a fixed cell. `initShow`
 * sets every part again, so an item can be given another star, and an empty place falls back to a
 * dash and two vacant partners.
 */
import { component, type Label } from "engine";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { ActLoveSkyPartner } from "./ActLoveSkyPartner";
import type { StarRecord } from "./records";

/** An empty place has only its rank. */
export interface RankedStar extends Partial<Omit<StarRecord, "rank">> {
  rank: number | string;
  hide_cp?: boolean;
}

@component("ActLoveSkyRankItem")
export class ActLoveSkyRankItem extends ShowNode<RankedStar> {
  rank!: Label;
  rankScore!: Label;
  partners: ActLoveSkyPartner[] = [];

  initShow({ rank, uid, cp_uid, total_score, hide_cp }: RankedStar): void {
    const [first, second] = this.partners;
    this.rank.text = String(rank);
    this.rankScore.text = total_score ? `星辰值: ${total_score}` : "-";
    // Set on each call, since an item that hid its second partner may later show a full couple.
    second!.node.active = !hide_cp;
    first!.show(uid);
    second!.show(cp_uid);
  }
}
