/*
 * Gives each player two bounties, one simple and one hard, that cost a stake to accept and pay a
 * reward when done in time. A task goes from pending to working to completed to received: the
 * routes make the first and last steps, and the `played` listener makes the middle one. `Bounties`
 * holds the boards and renews them lazily, when a player's tasks are next asked for, so no timer
 * runs at midnight or at a deadline.
 */
import { MoneyTaskStatus, TaskLevel } from "client/Scripts/Service/Constant";
import { BountyStep, type Bounty, type Money } from "client/Scripts/Service/freeRewards";
import type { Additions } from "server/additions";
import { goods, grant, pay } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import type { Deeds, Listeners } from "server/progress";
import { asGoods, coins, diamonds } from "./money";

const SWAP_PRICE = 10;

interface Design {
  name: string;
  desc: string;
  /**
   * How many games that satisfy `counts` complete the task.
   */
  cond: number;
  hours: number;
  stake: [price: Money, reward: Money];
  /**
   * Asked once for each game the player finishes while the task is running.
   */
  counts: (game: Deeds["played"]) => boolean;
}

const designs: Record<TaskLevel, Design[]> = {
  [TaskLevel.Simple]: [
    {
      name: "小试牛刀",
      desc: "完成3局任意对局",
      cond: 3,
      hours: 2,
      stake: [coins(100), coins(500)],
      counts: () => true,
    },
    {
      name: "旗开得胜",
      desc: "赢得1局任意对局",
      cond: 1,
      hours: 1,
      stake: [coins(100), coins(400)],
      counts: ({ won }) => won,
    },
    {
      name: "名列前茅",
      desc: "2次进入前两名",
      cond: 2,
      hours: 2,
      stake: [coins(200), coins(800)],
      counts: ({ rank }) => rank <= 2,
    },
  ],
  [TaskLevel.Hard]: [
    {
      name: "常胜将军",
      desc: "赢得5局任意对局",
      cond: 5,
      hours: 4,
      stake: [diamonds(10), diamonds(40)],
      counts: ({ won }) => won,
    },
    {
      name: "并肩作战",
      desc: "和队友一起赢得3局",
      cond: 3,
      hours: 3,
      stake: [diamonds(10), diamonds(35)],
      // Winning alone does not count: at least one mate has to be in the game.
      counts: ({ won, mates }) => won && mates.length > 0,
    },
    {
      name: "身经百战",
      desc: "完成12局任意对局",
      cond: 12,
      hours: 6,
      stake: [diamonds(5), diamonds(25)],
      counts: () => true,
    },
  ],
};

interface Board {
  tasks: Bounty[];
  /** The days on which the tasks were drawn, and last swapped. */
  drawnOn: number;
  /**
   * Starts at -1, which matches no real day, so the first swap is free.
   */
  swappedOn: number;
}

/** Each player's two tasks. A new day brings new ones, but for those that are being worked on or wait to be claimed. */
export class Bounties extends PerPlayer<Board> {
  /**
   * Shared by all players and never reset, so an id of a replaced task cannot match a newer one.
   */
  private nextId = 1;

  protected create(): Board {
    return {
      tasks: [this.draw(TaskLevel.Simple), this.draw(TaskLevel.Hard)],
      drawnOn: this.world.calendar.today,
      swappedOn: -1,
    };
  }

  tasksOf(uid: number): Bounty[] {
    const [board, { today }] = [this.of(uid), this.world.calendar];
    if (board.drawnOn !== today) {
      // A task whose time ran out still has the status Working, but `isRunning` rejects it, so it
      // is replaced along with pending and received ones.
      const stays = (task: Bounty) => this.isRunning(task) || task.status === MoneyTaskStatus.Completed;
      board.tasks = board.tasks.map((task) => (stays(task) ? task : this.draw(task.tag, task)));
      board.drawnOn = today;
    }
    return board.tasks;
  }

  /** Unlike `tasksOf`, this draws no tasks for a player who has never opened the view. */
  knownTasksOf(uid: number): Bounty[] {
    return this.all().find(([owner]) => owner === uid)?.[1].tasks ?? [];
  }

  /**
   * The first swap of a day costs nothing, each further one 10 diamonds.
   */
  swapPrice(uid: number): number {
    return this.of(uid).swappedOn === this.world.calendar.today ? SWAP_PRICE : 0;
  }

  swap(uid: number): void {
    // The price depends on `swappedOn`, so it has to be paid before that is set below.
    pay(this.world, uid, goods.diamonds(this.swapPrice(uid)));
    // Going through `tasksOf` also brings `drawnOn` up to date; otherwise the next look on a new
    // day would replace the tasks just swapped in.
    const tasks = this.tasksOf(uid).map((task) => this.draw(task.tag, task));
    Object.assign(this.of(uid), { tasks, swappedOn: this.world.calendar.today });
  }

  /**
   * The status alone is not enough, since nothing changes it when the deadline passes.
   */
  isRunning({ status, expire_time }: Bounty): boolean {
    return status === MoneyTaskStatus.Working && this.world.calendar.seconds < expire_time;
  }

  private draw(tag: TaskLevel, last?: Bounty): Bounty {
    const { chance } = this.world;
    // Leaves out the design of the task being replaced, so a player gets a different one. Each
    // level therefore needs at least two designs; with three, two remain to pick from.
    const { name, desc, cond, hours, stake } = chance.pick(
      designs[tag].filter((one) => one.name !== last?.name),
    );
    const fresh = {
      process: 0,
      status: MoneyTaskStatus.Pending,
      expire_time: 0,
      challenges: chance.between(200, 3000),
    };
    return {
      id: this.nextId++,
      tag,
      name,
      desc,
      cond,
      time_limit: hours,
      price: stake[0],
      reward: stake[1],
      ...fresh,
    };
  }
}

export const routes: Routes = {
  "/user/bounty_task_info": ({ world, uid, fields }) => {
    const bounties = world.part(Bounties);
    // Swapping first lets the answer show the price of the next swap: after a free one it already
    // says 10.
    if (fields.flag("refresh")) bounties.swap(uid);
    return { refresh_price: bounties.swapPrice(uid), task_infos: bounties.tasksOf(uid) };
  },
  "/user/receive_bounty": ({ world, uid, fields }) => {
    // Looking the task up may itself renew the board, so an id from yesterday's view can be gone
    // and is refused as expired.
    const task = world
      .part(Bounties)
      .tasksOf(uid)
      .find(({ id }) => id === fields.whole("task_id"));
    if (!task) throw new Refusal(500, "任务已过期");
    if (fields.whole("type") === BountyStep.Accept) {
      if (task.status !== MoneyTaskStatus.Pending) throw new Refusal(500, "任务已领取");
      // Paid before the task changes, so a payment that throws leaves it pending.
      pay(world, uid, asGoods(task.price));
      task.status = MoneyTaskStatus.Working;
      // Hours to seconds: a limit of 2 puts the deadline 7200 seconds from now.
      task.expire_time = world.calendar.seconds + task.time_limit * 3600;
      task.challenges++;
    } else {
      if (task.status !== MoneyTaskStatus.Completed) throw new Refusal(500, "没有可领取的赏金");
      // Marked before the reward is granted, so a second claim is refused.
      task.status = MoneyTaskStatus.Received;
      grant(world, uid, asGoods(task.reward));
    }
    return {};
  },
};

export const listeners: Listeners = {
  played({ world, uid, ...game }) {
    const bounties = world.part(Bounties);
    for (const task of bounties.knownTasksOf(uid)) {
      // A task carries only the name of its design, so names must be unique within a level.
      const design = designs[task.tag].find(({ name }) => name === task.name)!;
      // The order matters: `process` grows only for a running task and a game that counts. On
      // reaching `cond` the task stops running, so it never goes beyond it.
      if (bounties.isRunning(task) && design.counts(game) && ++task.process === task.cond)
        task.status = MoneyTaskStatus.Completed;
    }
  },
};

/**
 * Tells the home page whether a reward waits to be claimed; it goes by status alone, so a task
 * completed on an earlier day still counts.
 */
export const additions: Additions = {
  homeStatus: ({ world, uid }) => ({
    bounty_task_status: world
      .part(Bounties)
      .knownTasksOf(uid)
      .some(({ status }) => status === MoneyTaskStatus.Completed),
  }),
};
