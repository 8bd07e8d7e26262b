/*
 * Shows the player's level and experience above a list of level gifts, and lets each row claim its
 * own. Account holds the shared state: the page and its rows read the level from it, and the
 * claimed levels are merged into the rows on each draw. A claim refreshes Account and then fires
 * an event, on which the page sorts the list again and scrolls to the top.
 */
import {
  component,
  Component,
  Sprite,
  type Button,
  type Label,
  type Node,
  type Prefab,
  type SpriteFrame,
} from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { LEVEL_REWARDS, type LevelPrize } from "client/Scripts/Service/freeRewards";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { observe, react } from "client/Scripts/Utils/observe";
import { credit } from "../Reward/purse";
import { showTiles } from "./alerts";

export const XP_BAR_WIDTH = 176;

interface Row {
  level: number;
  reward: LevelPrize[];
  isReceive: boolean;
}

/** The gifts for reaching levels; those still to be claimed come first. */
@component("LevelReward")
export class LevelReward extends UIView {
  avatar!: AvatarComp;
  nickname!: Label;
  level!: Label;
  xp!: Label;
  bar!: Node;
  list!: List;
  private rows: Row[] = [];
  /**
   * The fetch is used for its effect on Account; draw takes no argument and reads the claimed
   * levels from there.
   */
  private readonly claimed = new Need(this, () => Account.updateUserLevelRewardInfo(), this.draw, {
    spins: true,
  });

  override start(): void {
    this.listen(Emitter, CustomMessage.UpdateLevelRewardList, this.onClaimed);
    observe(this, this.drawHeader);
    // The rows' buttons depend on the level, so a new level has to redraw the list as well as the
    // header.
    react(this, () => Account.getLevel(), this.draw);
  }

  /** The claimed row has gone to the end. */
  private onClaimed(): void {
    this.draw();
    this.list.scrollTo(0, 0);
  }

  onRender(row: Node, index: number): void {
    row.need(LevelRewardItem).init(this.rows[index]!);
  }

  private draw(): void {
    const claimed = Account.getUserLevelRewardInfo()?.received_level ?? [];
    const rows = LEVEL_REWARDS.map((row) => ({ ...row, isReceive: claimed.includes(row.level) }));
    // Unclaimed counts as 0 and claimed as 1, and the sort is stable, so each group keeps the
    // order of LEVEL_REWARDS. Levels 1, 2, 3 with 1 claimed become 2, 3, 1. The rows are set
    // before the list's length, since onRender reads them by index.
    this.rows = rows.toSorted((a, b) => Number(a.isReceive) - Number(b.isReceive));
    this.list.numItems = rows.length;
  }

  private drawHeader(): void {
    const user = Account.getUserInfo();
    // Before the user is known the defaults give level 0 and 0/1, which is an empty bar. The 1
    // also keeps the division below defined.
    const { nickname = "", level = 0, xp = 0, next_level_xp: needed = 1 } = user ?? {};
    this.avatar.init(user);
    this.nickname.text = nickname;
    this.level.text = `Lv.${level}`;
    this.xp.text = `${xp}/${needed}`;
    // With 50 of 200 points the bar is 44 wide; more points than needed still give 176.
    this.bar.width = XP_BAR_WIDTH * Math.min(1, xp / needed);
  }
}

@component("LevelRewardItem")
export class LevelRewardItem extends Component {
  level!: Label;
  description!: Label;
  tiles!: Node;
  tilePrefab!: Prefab;
  button!: Button;
  claimFrame!: SpriteFrame;
  claimedFrame!: SpriteFrame;
  private row!: Row;

  init(row: Row): void {
    const { level, reward, isReceive } = (this.row = row);
    this.level.text = String(level);
    this.description.text = `等级达到${level}级`;
    showTiles(this.tiles, this.tilePrefab, reward);
    // The button has three states: hidden below the level, open to claim once it is reached, and
    // disabled with the other frame after claiming. An unknown level counts as 0.
    this.button.node.active = isReceive || (Account.getLevel() ?? 0) >= level;
    this.button.node.need(Sprite).frame = isReceive ? this.claimedFrame : this.claimFrame;
    this.button.interactable = !isReceive;
  }

  @noRepeat()
  async onReceiveReward(): Promise<void> {
    // Read before the first wait, because the event below redraws the list and may give this
    // component another row.
    const { level, reward } = this.row;
    const gain = await granted(Api.receiveLevelReward(level));
    if (!gain) return;
    credit(gain);
    // Must finish before the event is fired: the page redraws from Account on that event, and
    // would otherwise still find this level unclaimed.
    await Account.updateUserLevelRewardInfo();
    Emitter.fire(CustomMessage.UpdateLevelRewardList);
    Emitter.fire(CustomMessage.UpdateHomeStatus);
    await uiManager.openWhenFree(UI.LevelRewardAlert, reward);
  }
}
