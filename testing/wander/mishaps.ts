import { leaveApp, turnPhone } from "../disturb";
import type { TestGame } from "../play";

const HOUR_MS = 3_600_000;
export const REFUSAL = { code: 500, msg: "服务器繁忙" };

/** How the logs begin in which the client reports a failure that it has dealt with. */
const HANDLED = [
  "http.error",
  "[open UI] beforeEnter error",
  "[SpineProgressBar]",
  "syncTeamState err:",
  "恢复用户游戏状态失败",
  "加载远程资源失败",
  "远程资源加载失败",
  "初始化场景资源失败",
];

/** Such a log is no fault while mishaps are going on. An uncaught failure or a broken script always is. */
export function tellsOfMishap(log: string): boolean {
  return HANDLED.some((start) => log.startsWith(start)) && !/TypeError|RangeError/.test(log);
}

/** What can befall a player between two taps. All of it is over after `calmDown`. */
export const mishaps: Record<string, (game: TestGame) => unknown> = {
  "the network goes": (game) => game.device.network.cut(),
  "the network is there": (game) => game.device.network.mend(),
  "the network goes for 20 s": async (game) => {
    game.device.network.cut();
    await game.advance(20_000);
    game.device.network.mend();
  },
  "the socket drops": (game) => game.device.network.dropSockets(),
  "the next request is refused": (game) => game.faults.plan("*", { refuse: REFUSAL, times: 1 }),
  "the next 4 requests are refused": (game) => game.faults.plan("*", { refuse: REFUSAL, times: 4 }),
  "the next request is dropped": (game) => game.faults.plan("*", { drop: true, times: 1 }),
  "the next 5 requests take 2 s": (game) => game.faults.plan("*", { delay: 2000, times: 5 }),
  "the next request takes 7 s": (game) => game.faults.plan("*", { delay: 7000, times: 1 }),
  "the next answers take 7 s": (game) => game.device.network.holdAnswers(7000),
  "the next answers are lost"({ device: { network } }) {
    network.holdAnswers(3000);
    setTimeout(() => network.cut(), 2900);
    setTimeout(() => network.mend(), 5000);
  },
  "the game is hidden for 30 s": (game) => leaveApp(game, 30),
  "the game is hidden for 100 s": (game) => leaveApp(game, 100),
  "the phone sleeps for 10 min": (game) => game.sleep(600_000),
  "the phone is turned for a while": (game) => turnPhone(game, 3),
  "the phone is unfolded for a while": (game) => turnPhone(game, 3, [700, 800]),
  "the phone's clock is set two hours ahead": (game) => game.setClock({ ahead: 2 * HOUR_MS }),
  "the phone's clock is set right": (game) => game.setClock({}),
  "the phone comes into another time zone": (game) => game.setClock({ zone: -9 }),
};

export function calmDown(game: TestGame): void {
  game.faults.clear();
  game.device.network.mend();
}
