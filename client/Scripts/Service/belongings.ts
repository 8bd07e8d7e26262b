import { services } from "client/FirstScene/scripts/services";

/** How many the player has, by the name that is read on screen. */
type Counts = Record<string, number>;

export interface Belongings {
  purse: Counts;
  /** Null while the backpack lacks what was won since it was fetched. */
  goods: Counts | null;
}

export function belongings(): Belongings {
  const { coin = 0, diamond = 0, team_coin = 0 } = services.account.getUserInfo();
  const isKnown = services.account.isBackpackUpToDate;
  return { purse: { 金币: coin, 钻石: diamond, 战队币: team_coin }, goods: isKnown ? goodsByName() : null };
}

/** Such as "金币-500" and "玫瑰+1". */
export function changesSince(before: Belongings): string[] {
  const now = belongings();
  const goods = before.goods && now.goods ? changes(before.goods, now.goods) : [];
  return [...changes(before.purse, now.purse), ...goods];
}

function goodsByName(): Counts {
  const { account, configStore } = services;
  return Object.fromEntries([
    ...account.getUserPropsList().map(({ id, num }) => [configStore.getPropInfo(id)?.name, num]),
    ...account.getUserGiftCardsList().map(({ id, num }) => [configStore.getGiftInfo(id)?.name, num]),
    ...account
      .getUserRingList()
      .map(({ ring_id, count }) => [configStore.getRingConfig(ring_id)?.name, count]),
    ...account.getUserDresses().map(({ dress_id }) => [configStore.getDressConfig(dress_id)?.name, 1]),
  ]);
}

function changes(before: Counts, now: Counts): string[] {
  return Object.keys({ ...before, ...now }).flatMap((name) => {
    const change = (now[name] ?? 0) - (before[name] ?? 0);
    return change ? `${name}${change > 0 ? "+" : ""}${change}` : [];
  });
}
