/*
 * Lets a player earn chances from tasks and spend them on opening nine cells, each hiding a
 * different chip. Opened cells feed three things: the coins paid at once for the chip, the rewards
 * for full rows and columns, and the size of the finale. The cells are the one source for all of
 * these, so counts are worked out from them whenever they are needed and not stored.
 */
import { COINS_A_CELL, type FinalePrize } from "client/activities/FlipGrid/Scripts/finalePrizes";
import type { Flip, GridCell, GridRecord } from "client/activities/FlipGrid/Scripts/record";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { goods, grant } from "server/economy";
import { Refusal } from "server/feature";
import {
  Entrant,
  Programme,
  Score,
  Tasks,
  Thresholds,
  type Entry,
  type Task,
} from "server/features/activities/mechanics";

export interface GridRules {
  /** What a chance is called in refusals. */
  chance: string;
  /** A task gives one chance, unless it says more. */
  tasks: (Task & { chances?: number })[];
  /** The coins that come with a chip. */
  coinsOf(chipId: number): number;
  prizes: readonly FinalePrize[];
}

const SIDE = [0, 1, 2];
/** The rows, then the columns, as places in the grid. */
const LINES = [
  ...SIDE.map((row) => SIDE.map((at) => row * 3 + at)),
  ...SIDE.map((column) => SIDE.map((at) => at * 3 + column)),
];
/**
 * In the order of `LINES`: the first three belong to the rows, the last three to the columns. The
 * first column, places 0, 3 and 6, thus gives two of gift card 2002.
 */
const LINE_REWARDS = [
  goods.coins(300),
  goods.giftCard(2003, 1),
  goods.diamonds(10),
  goods.giftCard(2002, 2),
  goods.coins(500),
  goods.giftCard(2004, 1),
];
/**
 * Rows get the ids 101 to 103, columns 104 to 106.
 */
const FIRST_LINE_ID = 101;
/** The season's day on which the finale opens. In both seasons it is the day of the festival. */
const FINALE_DAY = 9;

/** A player's nine cells. */
export class Grid extends Entrant {
  readonly chances: Score;
  private readonly tasks: Tasks;
  /**
   * The shuffle settles at the start which chip lies in which cell; a flip later chooses only the
   * cell.
   */
  private readonly cells: GridCell[] = this.world.chance
    .shuffled([1, 2, 3, 4, 5, 6, 7, 8, 9])
    .map((chip_id, at) => ({ grid_id: at + 1, chip_id, is_open: false }));
  private readonly lines = LINES.map((places, at) => {
    // A function and not a number, so that the threshold sees cells opened after the line was set
    // up.
    const opened = () => places.filter((place) => this.cells[place]!.is_open).length;
    return new Thresholds(this, opened, [{ id: FIRST_LINE_ID + at, goal: 3, rewards: [LINE_REWARDS[at]!] }]);
  });
  private hasHadFinale = false;

  constructor(
    entry: Entry,
    private readonly rules: GridRules,
  ) {
    super(entry);
    // The score and the tasks depend on `rules`, so they are made here and not in field
    // initialisers like the cells.
    this.chances = new Score(this, { name: rules.chance });
    this.tasks = new Tasks(
      this,
      rules.tasks.map((task) => ({
        ...task,
        // Chances arrive when a task is claimed, not when its goal is reached.
        onClaim: () => this.chances.add(task.chances ?? 1, "完成任务"),
      })),
    );
  }

  record(): { special_act: GridRecord } {
    return {
      special_act: {
        lottery_count: this.chances.value,
        chip_num: this.opened,
        grid_array: this.cells,
        task_array_1: this.tasks.records(),
        task_array_2: this.lineRecords,
        enjoy_moon_start_time: this.finaleTime,
        enjoy_moon_end_time: this.world.part(Programme).period.end_time_sec,
        have_enjoy_moon: this.hasHadFinale,
      },
    };
  }

  flip(): Flip {
    const { world, uid } = this;
    const closed = this.cells.filter(({ is_open }) => !is_open);
    // Comes before the spending, so a full grid costs no chance.
    if (!closed.length) throw new Refusal(500, "已经全部翻开啦");
    this.chances.spend(1, "翻牌");
    const cell = world.chance.pick(closed);
    const { grid_id, chip_id } = cell;
    cell.is_open = true;
    const reward_info = grant(world, uid, goods.coins(this.rules.coinsOf(chip_id)));
    // The lines are read after the cell has opened, so a line completed by this flip already shows
    // in the answer.
    return { grid_id, chip_id, reward_info, task_array: this.lineRecords };
  }

  takeFinale(): ActReward[] {
    const { world, uid, opened } = this;
    if (world.calendar.seconds < this.finaleTime) throw new Refusal(500, "时间还没到哦");
    if (this.hasHadFinale) throw new Refusal(500, "奖励已领取");
    if (!opened) throw new Refusal(500, "请先翻开至少一格");
    // The finale can be taken once, at the size the grid has now; cells opened later add nothing
    // to it.
    this.hasHadFinale = true;
    // Thresholds add up: with 5 cells open, a prize that asks for 3 and one that asks for 5 are
    // both given.
    const prizes = this.rules.prizes.filter(({ cells }) => opened >= cells).map(({ reward }) => reward);
    return grant(world, uid, goods.coins(opened * COINS_A_CELL), ...prizes);
  }

  private get opened(): number {
    return this.cells.filter(({ is_open }) => is_open).length;
  }

  private get lineRecords() {
    return this.lines.flatMap((line) => line.records());
  }

  private get finaleTime(): number {
    // The first day counts as day 1, hence the minus one: the ninth day starts eight days after
    // `firstDay`.
    return this.world.calendar.startOf(this.world.part(Programme).firstDay + FINALE_DAY - 1);
  }
}
