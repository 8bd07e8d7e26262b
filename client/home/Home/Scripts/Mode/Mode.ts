import { component, type Label, type Node, type TouchEvent } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import {
  BetLevelName,
  getGameReportName,
  getGameTypeName,
  matchTypeName,
} from "client/Scripts/Service/ConstantName";
import { GAME_RATE_COIN } from "client/Scripts/Service/GameConfig";
import { Account } from "client/Scripts/Store/Account";
import { createTeam } from "client/Scripts/Store/teamLobby";
import { tooLittle } from "client/Scripts/UI2/tooLittle";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { tapsOn } from "../track";

/** The most coins with which a player may enter the beginners' stake. */
const BEGINNER_COINS = 2000;

/** The page on which the player picks the kind of match and the stake. */
@component("Mode")
export class Mode extends UIView<{ type?: GamePlayType } | undefined> {
  title!: Label;
  mode2v2!: Node;
  mode3v3!: Node;
  mode1v1Desc!: Node;
  rankNode!: Node;
  tipsNode!: Node;
  /** Stake buttons of the single and 2v2 rows. Beginners see the lowest stake, all others the highest. */
  lowest: Node[] = [];
  highest: Node[] = [];

  private gameType = GamePlayType.Diru;

  override init({ type = GamePlayType.Diru }: { type?: GamePlayType } = {}): void {
    this.gameType = type;
    this.title.text = getGameTypeName(type) ?? "";
    observe(this, this.showStakes);
    if (type !== GamePlayType.Angry) return;
    for (const node of [this.mode2v2, this.mode3v3, this.mode1v1Desc, this.rankNode, this.tipsNode])
      node.active = false;
  }

  /** Coins may be bought above this page. */
  private showStakes(): void {
    const isBeginner = coins() <= BEGINNER_COINS && Account.groupMmr?.mmr === 0;
    for (const stake of this.lowest) stake.active = isBeginner;
    for (const stake of this.highest) stake.active = !isBeginner && this.gameType !== GamePlayType.Angry;
  }

  /** `choice` is the kind of match and the stake: "4,2". */
  @noRepeat()
  async onModeClick(_touch: TouchEvent, choice: string): Promise<void> {
    const [match, stake] = choice.split(",").map(Number) as [MatchType, BetLevel];
    tapsOn(`${getGameReportName(this.gameType)}${matchTypeName[match]}匹配`)(BetLevelName[stake]!);
    if (coins() < GAME_RATE_COIN[stake]!) return tooLittle("金币");
    if (stake === BetLevel.Level1 && coins() > BEGINNER_COINS) {
      return uiManager.toast("金币超过2000，不能进入新手场");
    }
    if (match === MatchType.Team3v3 && !StorageUtil.getItem(StorageType.Zado3v3Played)) {
      // The tutorial creates the team from its last page.
      const first = { gameType: GamePlayType.Diru, firstPlay: true, matchType: match, betLevel: stake };
      await uiManager.open(UI.Tutorial, first);
      return;
    }
    await createTeam(this.gameType, match, stake);
  }

  showHelp(_touch: TouchEvent, match: string): void {
    uiManager.open(UI.Tutorial, { gameType: this.gameType, matchType: Number(match) });
  }
}

function coins(): number {
  return Account.getCoin() ?? 0;
}
