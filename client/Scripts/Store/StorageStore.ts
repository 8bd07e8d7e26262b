/*
 * Reads and writes flags, marks and a version in the device's storage, each under its own key. The
 * helpers at the end turn a missing value into false or a default record, so callers need no check
 * for null. Daily flags are stored with a time and lapse by comparison with the server's day;
 * nothing erases them. Two values are held in memory for the run.
 */
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { serverDay } from "client/Scripts/Service/serverTime";

/** When something was done, in ms, and a flag of its own name. */
type Daily<Flag extends string> = { time: number } & { [flag in Flag]: boolean };

/**
 * Read once as the module loads, so setIsEntered does not change what getIsEntered gives until the
 * next run.
 */
const isEntered = isSet(StorageType.IsEntered);
/**
 * In memory only, so it is false again at each start.
 */
let isActivityOpened = false;

/** Small flags that are stored between runs. */
export const StorageStore = {
  isFirstEnterChallenge: () => isSet(StorageType.firstEnterChallenge),
  setFirstEnterChallenge: (entered: boolean) => StorageUtil.setItem(StorageType.firstEnterChallenge, entered),
  isFirstWinChallenge: () => isSet(StorageType.firstWinChallenge),
  setFirstWinChallenge: (won: boolean) => StorageUtil.setItem(StorageType.firstWinChallenge, won),

  /** The stored value at the start of this run. */
  getIsEntered: () => isEntered,
  setIsEntered: (entered: boolean) => StorageUtil.setItem(StorageType.IsEntered, entered),

  getActivityRead: (actId: number) => !!activitiesRead()[actId],
  // The whole record is written back with one id added; storing just the new id would forget the
  // others.
  setActivityRead: (actId: number) =>
    StorageUtil.setItem(StorageType.ActivityRead, { ...activitiesRead(), [actId]: true }),
  /** Whether the activity page was opened in this run. */
  getActivityOpened: () => isActivityOpened,
  setActivityOpened: (opened: boolean) => void (isActivityOpened = opened),

  isHideFriendMsgSetting: () => isSet(StorageType.HideFriendMsgSetting),
  setHideFriendMsgSetting: (hide: boolean) => StorageUtil.setItem(StorageType.HideFriendMsgSetting, hide),

  isTodayShare: () => isSetToday(StorageType.TodayShareInfo, "isTodayShare"),
  // May be the record of an earlier day; isTodayShare is the one that checks the day.
  getTodayShareInfo: () => daily(StorageType.TodayShareInfo, "isTodayShare"),
  setTodayShareInfo: (share: Daily<"isTodayShare">) => StorageUtil.setItem(StorageType.TodayShareInfo, share),

  isTodayClickCharmStar: () => isSetToday(StorageType.TodayClickCharmStar, "isTodayClickCharmStar"),
  getTodayCharmStarClickInfo: () => daily(StorageType.TodayClickCharmStar, "isTodayClickCharmStar"),
  setTodayCharmStarClickInfo: (click: Daily<"isTodayClickCharmStar">) =>
    StorageUtil.setItem(StorageType.TodayClickCharmStar, click),

  isTodayClickMoneyTask: () => isSetToday(StorageType.TodayMoneyTaskInfo, "isTodayClick"),
  getTodayMoneyTaskInfo: () => daily(StorageType.TodayMoneyTaskInfo, "isTodayClick"),
  setTodayMoneyTaskInfo: (click: Daily<"isTodayClick">) =>
    StorageUtil.setItem(StorageType.TodayMoneyTaskInfo, click),

  /** The stored catalogue's version; empty when there is none. */
  getConfigVersion: () => StorageUtil.getItem<string>(StorageType.ConfigVersion) ?? "",
  setConfigVersion: (version: string) => StorageUtil.setItem(StorageType.ConfigVersion, version),

  /** The time of the newest group-chat message that the player has seen. */
  getGroupMsgFlag: () => StorageUtil.getItem<number>(StorageType.GroupMsgFlag) ?? 0,
  setGroupMsgFlag: (mark: number) => StorageUtil.setItem(StorageType.GroupMsgFlag, mark),
};

function isSet(key: string): boolean {
  return !!StorageUtil.getItem(key);
}

function activitiesRead(): Record<number, boolean> {
  return StorageUtil.getItem(StorageType.ActivityRead) ?? {};
}

function daily<Flag extends string>(key: string, flag: Flag): Daily<Flag> {
  return StorageUtil.getItem(key) ?? ({ time: 0, [flag]: false } as Daily<Flag>);
}

/**
 * A true flag counts only on the server day of its time: one set yesterday gives false, though its
 * record is still stored. With no record the flag is false and the days are not compared.
 */
function isSetToday<Flag extends string>(key: string, flag: Flag): boolean {
  const record = daily(key, flag);
  return record[flag] && serverDay(record.time) === serverDay();
}
