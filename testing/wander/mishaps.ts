import type { TestGame } from "../play";

const REFUSAL = { code: 500, msg: "服务器繁忙" };

/**
 * The logs in which the client reports a mishap that it has handled. The same failure as an uncaught rejection or
 * out of an event handler stays an error.
 */
export const HANDLED_MISHAPS = [
  /^http\.error/,
  /^(\[open UI\] beforeEnter error|Load failed:|恢复用户游戏状态失败|syncTeamState err:).*(服务器繁忙|连接中断|超时|网络错误)/s,
];

/** What can befall a player between two taps. All of it is over after `calmDown`. */
export const mishaps: Record<string, (game: TestGame) => unknown> = {
  "the network goes": (game) => game.cut(),
  "the network is there": (game) => game.device.network.mend(),
  "the network goes for 20 s": async (game) => {
    game.cut();
    await game.advance(20_000);
    game.device.network.mend();
  },
  "the socket drops": (game) => game.device.network.dropSockets(),
  "the next request is refused": (game) => game.faults.plan("*", { refuse: REFUSAL, times: 1 }),
  "the next 4 requests are refused": (game) => game.faults.plan("*", { refuse: REFUSAL, times: 4 }),
  "the next request is dropped": (game) => game.faults.plan("*", { drop: true, times: 1 }),
  "the next 5 requests take 2 s": (game) => game.faults.plan("*", { delay: 2000, times: 5 }),
  "the next request takes 7 s": (game) => game.faults.plan("*", { delay: 7000, times: 1 }),
  "the game is hidden for 30 s": async (game) => {
    game.hide();
    await game.advance(30_000);
    await game.show();
  },
};

export function calmDown(game: TestGame): void {
  game.faults.clear();
  game.device.network.mend();
}
