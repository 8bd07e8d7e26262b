import { component, Component, type Label, type Node, type Prefab, type Skeleton } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { isUnanswered } from "client/Scripts/Service/ApiError";
import { MatchType } from "client/Scripts/Service/Constant";
import { GAME_RATE_COIN } from "client/Scripts/Service/GameConfig";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { tooLittle } from "client/Scripts/UI2/tooLittle";
import { UI } from "client/Scripts/UI2/UIOptions";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { reqOneMoreGame, reqQuit, succeeds } from "../net/requests";
import { PlayerState } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { playAndStay } from "../ZozUtils";
import { popUp, showBannerAd, slideIn, unroll } from "./entrance";
import type { SettleRankItem } from "./SettleRankItem";

/** Seconds: until the sheet unrolls, until its first row comes, and from row to row. */
const [SHEET_DELAY, ROWS_DELAY, ROW_DELAY] = [0.5, 0.75, 0.1];
/** Seconds to read that there is no further game. */
const FAREWELL_TIME = 3;
/** What the sheet has above and below its rows. */
const [SHEET_TOP, SHEET_BOTTOM] = [64, 30];

/** The final ranking, and the ways on from there. */
@component("GameSettle")
export class GameSettle extends Component {
  effectSpine!: Skeleton;
  /** Everything hangs from the top of the sheet. */
  contentNode!: Node;
  bgNode!: Node;
  listRank!: Node;
  pfbSettleItem!: Prefab<SettleRankItem>;
  pfbSettleItemTeam!: Prefab<SettleRankItem>;
  buttons!: Node;
  againNode!: Node;
  againNodeGray!: Node;
  againLabels: Label[] = [];
  joinTeamBanner!: Node;
  private readonly wish = new Latest(this);

  override onEnable(): void {
    this.whileEnabled.atEnd(showBannerAd());
    this.whileEnabled.listen(ZozEmitter, "UpdatePlayerState", this.onPlayerState);
    const today = DateUtil.formatDate(serverNow() / 1000, "YYYY/MM/DD");
    const wasShown = StorageUtil.getItem(StorageType.JoinTeamBannerLastShowDate) === today;
    this.joinTeamBanner.active = !wasShown && !Account.hasJoinedTeam();
    if (this.joinTeamBanner.active) StorageUtil.setItem(StorageType.JoinTeamBannerLastShowDate, today);
  }

  /** The next game has begun, so a lost answer no longer leads home. */
  override onDisable(): void {
    this.wish.drop();
    this.stopTimer();
  }

  init(): void {
    // No push tells of the stakes, and the next game asks for enough coins.
    if (!app.staticData.isWatcher) Account.refreshBalancesSoon();
    BgmMgr.playBgm(EAudioBgmName.ZozNormalBgm);
    audioUtils.playSound("gameOver");
    playAndStay(this.effectSpine, "Anim_GameOver");
    const rows = this.fillRows();
    this.bgNode.height = SHEET_TOP + rows.length * (rows[0]?.node.height ?? 0) + SHEET_BOTTOM;
    this.contentNode.y = this.bgNode.height / 2;
    this.listRank.y = -SHEET_TOP;
    this.buttons.y = -this.bgNode.height;
    for (const label of this.againLabels) label.text = isRematch() ? "重新匹配" : "再来一局";
    this.offerAgain(!hasPartnerLeft());

    unroll(this.bgNode, SHEET_DELAY);
    for (const [index, row] of rows.entries())
      slideIn(row.contentNode, { y: -50 }, ROWS_DELAY + index * ROW_DELAY);
    const shown = this.buttons.children.filter(({ active }) => active);
    for (const { children } of shown) popUp(children[0]!, ROWS_DELAY + (rows.length + 1) * ROW_DELAY);
    ZozEmitter.emit("InGameOver");
  }

  @noRepeat()
  async onClickAgain(): Promise<void> {
    if (isRematch()) {
      reqQuit().catch(showRefusal);
      return app.platform.clickExit();
    }
    if ((Account.getCoin() ?? 0) < (GAME_RATE_COIN[TeamStore.teamInfo.betLevel] ?? 0))
      return tooLittle("金币");
    // Set before the answer: if a cut swallows it, the table still looks for the new game after the reconnect.
    app.gameData.applyOneMoreGame(app.gameData.viewer);
    await this.wishForMore();
  }

  onClickExit(): void {
    BgmMgr.stopBgm();
    succeeds(reqQuit());
    app.platform.clickExit();
  }

  onClickShare(): void {
    app.platform.clickShare();
  }

  onOpenRecommendTeam(): void {
    AppContext.pageToShow = { uiName: UI.RecommendTeam };
    this.onClickExit();
  }

  private async wishForMore(): Promise<void> {
    try {
      if ((await this.wish.of(reqOneMoreGame())) === GONE) return;
      this.offerAgain(false);
    } catch (refusal) {
      // Without an answer he may wish again, unless the next game runs already.
      if (isUnanswered(refusal)) return this.offerAgain(!hasPartnerLeft());
      app.gameData.applyOneMoreGame(app.gameData.viewer, false);
      ZozEmitter.emit("GameToast", "房间已解散");
      this.after(FAREWELL_TIME, this.onClickExit);
      this.offerAgain(false);
    }
  }

  /** Whoever has wished for a further game asks again when somebody leaves, since it may not come any more. */
  private onPlayerState(_uid: number, state: PlayerState): void {
    if (hasPartnerLeft()) this.offerAgain(false);
    if (state === PlayerState.Offline && hasWished()) this.wishForMore();
  }

  /** One for each player, or for each two partners. */
  private fillRows(): SettleRankItem[] {
    const { localPlayers, isTeamMode } = app.gameData;
    const template = isTeamMode ? this.pfbSettleItemTeam : this.pfbSettleItem;
    const waiting = localPlayers.toSorted((one, other) => one.rank - other.rank);
    const rows: SettleRankItem[] = [];
    this.listRank.destroyChildren();
    while (waiting.length) {
      const node = template.create();
      node.y = -(rows.length + 0.5) * node.height;
      this.listRank.append(node);
      const row = node.get(template.type)!;
      row.setData(waiting.splice(0, row.players.length));
      rows.push(row);
    }
    return rows;
  }

  /** A watcher has neither the button nor its grey form. */
  private offerAgain(isOpen: boolean): void {
    const { isWatcher } = app.staticData;
    this.againNode.active = isOpen && !isWatcher;
    this.againNodeGray.active = !isOpen && !isWatcher;
  }
}

/** Strangers who were matched alone do not stay together: each looks for a new match. */
function isRematch(): boolean {
  return app.gameData.mode === MatchType.Single;
}

/** Always false for a watcher. */
function hasWished(): boolean {
  return !!app.gameData.getLocalPlayer(app.staticData.uid)?.oneMoreGame;
}

function hasPartnerLeft(): boolean {
  return app.gameData.getMyTeamPlayer()?.state === PlayerState.Offline;
}
