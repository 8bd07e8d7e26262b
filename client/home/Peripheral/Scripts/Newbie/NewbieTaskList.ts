/*
 * Runs the task list for new and returning players: it loads the tasks before entering, leads to
 * open ones and claims finished ones. After a claim the rows are redrawn, and once the reward
 * alert closes it is checked whether all tasks are done. The first close may fold the list into
 * its entry on the home page, which stays in place until the next close. Folding and destruction
 * share that entry's opacity, so both must leave it visible.
 */
import { component, stage, tween, type Node } from "engine";
import type { ActEntries } from "client/home/Home/Scripts/Tab/ActEntries";
import { startTutorial } from "client/Scripts/Loading/tutorial";
import { Api } from "client/Scripts/Service/Api";
import { BetLevel, GamePlayType, MatchType, PRIZE_TYPE, TaskState } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { NEWBIE_ACT_ID, NewbieTaskId } from "client/Scripts/Service/dailyRewards";
import { Account } from "client/Scripts/Store/Account";
import type { NewbieTask, NewbieTaskInfo } from "client/Scripts/Store/account/Progress";
import { createTeam } from "client/Scripts/Store/teamLobby";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { showRows, tweenToWorldPos } from "client/Scripts/Utils/util/nodes";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { claimTask } from "./claimTask";
import { NewbieTaskItem } from "./NewbieTaskItem";

/** The beginners' stake is for those with at most so many coins. */
const BEGINNERS_COINS = 2000;

/**
 * Tasks that are done by playing a match. An id without an entry starts no team.
 */
const matches: { [id: number]: MatchType } = {
  [NewbieTaskId.Single]: MatchType.Single,
  [NewbieTaskId.Team]: MatchType.Team,
  [NewbieTaskId.Team3v3]: MatchType.Team3v3,
};

/** The first tasks of a new or returning player. With `animate` the first close folds it into its home entry. */
@component("NewbieTaskList")
export class NewbieTaskList extends UIView<{ animate?: boolean } | undefined> {
  taskPartent!: Node;
  contentNode!: Node;
  thumbnailNode!: Node;

  private taskList: NewbieTask[] = [];
  /**
   * Makes the close after a fold a real one.
   */
  private hasFolded = false;
  private readonly record = new Need(this, () => Api.getNewbieTaskList(), this.show, { tells: true });

  /**
   * Returns false if the request brought no answer. An answer with no tasks still counts as one.
   */
  override async beforeEnter(): Promise<boolean> {
    await this.record.ask();
    return !!this.record.answer;
  }

  private show({ new_user_task_array = [] }: NewbieTaskInfo): void {
    this.taskList = new_user_task_array;
    this.renderTaskList();
  }

  renderTaskList(): void {
    showRows(this.taskPartent, NewbieTaskItem, this.taskList, (row, task) =>
      row.render(task, () => this.onTask(task)),
    );
  }

  @noRepeat()
  private async onTask(task: NewbieTask): Promise<void> {
    if (task.state === TaskState.UNFINISHED) await this.goTo(task.task_id);
    else if (task.state === TaskState.FINISHED) await this.claim(task);
    else uiManager.toast("您已领取奖励");
  }

  private async goTo(id: NewbieTaskId): Promise<void> {
    // Undefined for practice and clan tasks, which are handled by their ids below.
    const match = matches[id];
    if (id === NewbieTaskId.Practice) await startTutorial("Example2");
    else if (id === NewbieTaskId.JoinClan) await this.replaceBy(UI.RecommendTeam);
    else if (match && (await createTeam(GamePlayType.Diru, match, stakeFor(match)))) super.close();
  }

  private async claim(task: NewbieTask): Promise<void> {
    if (!(await claimTask(NEWBIE_ACT_ID, task))) return;
    // The view may be gone after the request. The rows are then left alone, but the reward is
    // still announced.
    if (this.valid) this.renderTaskList();
    const [reward] = task.reward_array ?? [];
    // The check for the end waits until the alert is closed, or runs at once if there is no reward
    // to show.
    const onClose = () => this.onRewardReceived();
    // Not in the queue: a list that follows the welcome or a game holds the queue's turn itself.
    if (reward)
      await uiManager.openWhenFree(UI.RewardAlert, {
        count: reward.num ?? 0,
        type: PRIZE_TYPE.COIN,
        onClose,
      });
    else onClose();
  }

  /**
   * Goes on only when no task is left unclaimed. The flag is cleared before the message is fired,
   * so listeners already find the new state.
   */
  onRewardReceived(): void {
    if (!this.valid || this.taskList.some(({ state }) => state !== TaskState.CLAIMED)) return;
    Account.setNewbieTaskInfo({ have_task: false });
    Emitter.fire(CustomMessage.UpdateNoviceTaskNode);
    uiManager.openWhenFree(UI.NewbieTaskEndReward);
  }

  /**
   * Folds only if the opener asked for it, it has not happened yet and the home entry exists.
   * Otherwise the view closes at once.
   */
  override close(): void {
    const entry = homeEntry();
    if (this.route.params?.animate && !this.hasFolded && entry) this.foldInto(entry);
    else super.close();
  }

  /** The shade stays, so that the entry stands out until the next tap. */
  private async foldInto(entry: Node): Promise<void> {
    // Set before the first wait, so a second tap during the animation closes the view instead of
    // starting another fold.
    this.hasFolded = true;
    Account.setNewbieTaskInfo({ have_pop_window: true });
    entry.active = true;
    // Active but transparent, the entry already has a position to fly to without being seen before
    // the thumbnail arrives.
    entry.opacity = 0;
    ZozEmitter.emit(CustomMessage.UpdateActEntry);
    this.thumbnailNode.active = true;
    tween(this.thumbnailNode).to(0.2, { opacity: 255, scale: 1 }).start();
    tween(this.contentNode).to(0.3, { opacity: 0, scale: 0 }).start();
    await this.wait(0.3);
    this.contentNode.active = false;
    // Reads the position only now, after the entry has been active during the first wait.
    tweenToWorldPos(this.thumbnailNode, entry.worldPosition, 0.3).start();
    await this.wait(0.3);
    this.listen(stage.events, "resized", async () => {
      // Waits for the end of the frame so that the entry has its new place; the view may have
      // closed meanwhile, hence the check.
      await stage.nextFrameEnd();
      if (this.valid) this.thumbnailNode.worldPosition = entry.worldPosition;
    });
    tween(entry).to(0.3, { opacity: 255 }).start();
  }

  override onDestroy(): void {
    // Repeated here for a list that closes without folding.
    Account.setNewbieTaskInfo({ have_pop_window: true });
    const entry = homeEntry();
    // Closing in the middle of the fold would otherwise leave the entry transparent.
    if (entry) entry.opacity = 255;
  }
}

/**
 * Picks the stake. With 1500 coins and no mmr a single or team match gets Level1, but Team3v3 gets
 * Level2. Exactly 2000 coins still count as a beginner's, and an unknown balance counts as 0.
 */
function stakeFor(match: MatchType): BetLevel {
  const isBeginner = (Account.getCoin() ?? 0) <= BEGINNERS_COINS && !Account.groupMmr?.mmr;
  return isBeginner && match !== MatchType.Team3v3 ? BetLevel.Level1 : BetLevel.Level2;
}

/**
 * Undefined while the tab root is not open or has no such entry; callers then skip the fold and
 * the opacity.
 */
function homeEntry(): Node | undefined {
  return uiManager.getUI(UI.TabRoot)?.node.first<ActEntries>("ActEntries")?.newbieTaskNode;
}
