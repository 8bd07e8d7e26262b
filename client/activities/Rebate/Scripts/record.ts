import type { ActivityItem, CombineTaskItem } from "client/Scripts/Service/ActRecords";

export interface RebateConfig {
  /** Yuan recharged during the activity. */
  cur_pay_progress: number;
  /** Recharges that have had their extra diamonds, and how many may. */
  cur_rebate_count: number;
  max_rebate_count: number;
  /** 0.2 is a fifth more. */
  rebate_rate: number;
  task_array: CombineTaskItem[];
}

export type RebateRecord<More = unknown> = ActivityItem & { pay_act: RebateConfig & More };

export function offerText({
  rebate_rate,
  max_rebate_count,
}: Pick<RebateConfig, "rebate_rate" | "max_rebate_count">): string {
  const percent = Number((rebate_rate * 100).toFixed(2));
  return `活动期间，充值任意钻石，再赠送${percent}%钻石\n每个账号可享受${max_rebate_count}次优惠机会`;
}

export function chanceText({ cur_rebate_count, max_rebate_count }: RebateConfig): string {
  return `已享受优惠机会：${cur_rebate_count}/${max_rebate_count}`;
}
