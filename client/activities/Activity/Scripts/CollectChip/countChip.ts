/*
 * Tells `countOwn` where a record keeps one chip's count; a chip not listed gives undefined.
 */
import type { ChipRecord } from "client/activities/ActCollectChip/Scripts/records";
import { countOwn } from "../countOwn";

export const countChip = (chipId: number) =>
  countOwn(
    ({ combine_cat_act }: ChipRecord) => combine_cat_act?.chip_array?.find(({ id }) => id === chipId)?.count,
  );
