/*
 * Turns each message from the game service into changes of the shared game data and effects on the
 * table. A handler usually awaits a fresh copy of the game, stops if that fails, and only then
 * animates from the new state. The start and the end of a game work from the message alone and run
 * without waiting. As handlers can overlap at each await, some values, such as the bomb's victim,
 * are stored before the fetch so that a later push can read them.
 */
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "./App";
import { DialogType } from "./common/ExitAlert";
import { DANMU_COLOR } from "./constants";
import { CardType, GameOverType, GameState, PlayerState, PushEvent, type PushMessages } from "./net/wire";
import { audioUtils } from "./support/audioUtils";
import type { ZozGame } from "./ZozGame";

/**
 * Ties each event to its own message type, so an event added to the wire list does not compile
 * until it has a handler here.
 */
type Handlers = { [Event in PushEvent]: (table: ZozGame, message: PushMessages[Event]) => unknown };

/** Seconds from the turn of the first card to its pop-up, and from there to the gauge. */
const [FIRST_POP_UP, FIRST_GAUGE] = [0.4, 2.7];

/** What the table does at each push. Pushes are not queued; most handlers first fetch the whole game anew. */
export const pushHandlers: Handlers = {
  [PushEvent.PushEventStartTimeout](table) {
    app.gameData.applyGameState(GameState.Delete);
    table.dialogs.showExitAlert(DialogType.startFail);
  },

  [PushEvent.PushEventStart](table, snapshot) {
    // The message is a full snapshot, so nothing is fetched. The old table is cleared first, and
    // the data is synced before players and hands are built.
    table.clearTable();
    app.gameData.sync(snapshot);
    table.markerCtrl.hide();
    table.playerListCtrl.initPlayers();
    table.layOutHands(true);
    table.hasHandCardFlag = true;
    table.cardEffectCtrl.gameStartEffect();
    table.directionEffectCtrl.initDirection();
  },

  async [PushEvent.PushEventFlipCard](table, { curr_score, ...card }) {
    if (!(await table.refreshAync())) return;
    table.mayLackFirstAnger = false;
    // The wait grows with the number of players: two give 0.2 + 0.8 - 1 = 0 seconds, four give
    // 0.8.
    await table.wait(Math.max(0, 0.2 + 0.4 * app.gameData.gamers.length - 1));
    table.cardEffectCtrl.playFlipCardEffect(card);
    // With no anger from the first card there is neither a pop-up nor a move of the gauge.
    if (curr_score <= 0) return;
    await table.wait(FIRST_POP_UP);
    // The effect takes tens, rounded down: a score of 30 is passed as 3.
    table.cardEffectCtrl.playAddScoreEffect(Math.floor(curr_score / 10), true);
    table.scoreCtrl.setScore(curr_score, FIRST_GAUGE);
  },

  async [PushEvent.PushEventTurnRound](table) {
    if (!(await table.refreshAync())) return;
    const { gameData } = app;
    // If the flip handler has not cleared the flag by now, the gauge is set here from the fetched
    // score. Clearing the flag afterwards keeps later turns from doing this again.
    if (table.mayLackFirstAnger) table.scoreCtrl.setScore(gameData.currScore);
    table.mayLackFirstAnger = false;
    ZozEmitter.emit("UpdateRound");
    if (!gameData.isMyTurn) table.exchangeCtrl.close();
    table.markerCtrl.updateCurrentGamer(gameData.currentGamer);
    table.handAreaCtrl.onMyTurn();
    table.directionEffectCtrl.playSpeedUp();
  },

  async [PushEvent.PushEventGrabCard](table, { grab_uid, card }) {
    if (await table.refreshAync()) table.cardEffectCtrl.playTakeCardEffect(grab_uid, card);
  },

  async [PushEvent.PushEventDiscard](table, { uid, card, after_score, last_score }) {
    const { gameData } = app;
    gameData.applyDiscardData(after_score, last_score);
    // Set before the fetch, because a game-over push may arrive during it and reads the victim to
    // pick the loser and to decide who opens the settlement. 0 means that nobody exploded.
    table.bombCtrl.victim = gameData.isExploding ? uid : 0;
    if (!(await table.refreshAync())) return;
    ZozEmitter.emit("TurnEnd");
    const isExchange = card.type === CardType.CardTypeExchange;
    // In both cases the round is announced again after a delay. The delay is worked out from the
    // times just fetched, so this must stay behind the refresh.
    if (isExchange || gameData.getNeedDiscardNum(gameData.currentGamer) > 0) resumeTurnLater(table);
    if (uid === gameData.viewer) ZozEmitter.emit("PlayCard", card);
    else if (uid === gameData.getMyTeamGamer()?.uid) ZozEmitter.emit("playTeamCard", card);
    else table.cardEffectCtrl.otherPlayCard(uid, card);
    // Whose turn it is comes from the fetched state, so the picker opens only for a viewer who has
    // the turn now.
    if (isExchange && gameData.isMyTurn) table.exchangeCtrl.open();
    if (card.type === CardType.CardTypeReverse) table.directionEffectCtrl.turnOnDirection();
  },

  [PushEvent.PushEventCancelDeposit]: (table) => table.refreshAync(),

  async [PushEvent.PushEventExchange](table, { uid, target }) {
    if (!(await table.refreshAync())) return;
    audioUtils.playSound("exchange");
    ZozEmitter.emit("TurnEnd");
    resumeTurnLater(table);
    const [own, partner] = [app.gameData.getMySelfGamer(), app.gameData.getMyTeamGamer()];
    // Gives the other side of the swap: with uid 3 and target 5, passing 5 gives 3 and passing 3
    // gives 5.
    const otherThan = (one: number) => (one === uid ? target : uid);
    if (uid === own?.uid) table.exchangeCtrl.close();
    // The viewer's own hand is tested first, so a swap between the two partners runs only this
    // branch.
    if (own && [uid, target].includes(own.uid))
      table.handAreaCtrl.exchangeCard(otherThan(own.uid), own.cards);
    else if (partner && [uid, target].includes(partner.uid)) {
      table.handAreaCtrl.teamHand.exchangeTeamToOther(otherThan(partner.uid), partner.cards);
    } else table.cardEffectCtrl.exchangeOther2Other(uid, target);
  },

  async [PushEvent.PushEventLeave](table, { leave_uid }) {
    // On another device, or on this one a moment ago.
    if (leave_uid === app.staticData.uid && app.gameData.isRunning) return app.platform.clickExit();
    // A missing or zero uid is ignored without a fetch.
    if (!leave_uid || !(await table.refreshAync())) return;
    // Looked up after the fetch, so that the mark lands on the current record. The settlement
    // takes Offline to mean that a player has left, while Escape marks one who went during the
    // game.
    const player = app.gameData.getLocalPlayer(leave_uid);
    if (player)
      player.state = app.gameData.state === GameState.Over ? PlayerState.Offline : PlayerState.Escape;
  },

  [PushEvent.PushEventGameOver](table, gameOver) {
    if (!gameOver) return;
    const { gameData } = app;
    // Without a ranking the list is empty: no elimination result is stored, but the closing steps
    // still run.
    const { rank_infos: ranks = [] } = gameOver;
    app.socket.zozHeartBeatOpen = false;
    gameData.applyGameState(GameState.Over);
    gameData.applyGameOverData(ranks);
    table.dialogs.hideGameOut();
    table.hasHandCardFlag = false;
    if (gameOver.type === GameOverType.TimeOut) return table.bombCtrl.playTimeOutEffect();
    if (gameOver.type !== GameOverType.Elimination) return table.dialogs.showGameOver();
    // In a finished elimination game, rank 2 belongs to the side that went out last; in teams two
    // entries can share it.
    const second = ranks.filter(({ rank }) => rank === 2);
    // Of two partners, the one who went out last is shown.
    const last = second.find(({ uid }) => uid === table.bombCtrl.victim) ?? second[0];
    if (last) {
      // Stored as an ordinary elimination result. In teams the end of the game means that both
      // partners are out, hence the team flag.
      const { uid: fail_uid, coin, rank } = last;
      gameData.applyPlayerFailInfo({ fail_uid, coin, rank, is_team_fail: gameData.isTeamMode });
    }
    // An explosion ends with the settlement by itself.
    if (!table.bombCtrl.victim) table.dialogs.showGameOver();
  },

  [PushEvent.PushEventOneMoreGame](_table, { uid }) {
    app.gameData.applyOneMoreGame(uid);
    ZozEmitter.emit("OneMoreGame");
  },

  async [PushEvent.PushEventPlayerFail](table, fail) {
    if (fail && (await table.refreshAync())) app.gameData.applyPlayerFailInfo(fail);
  },

  [PushEvent.PushEventSpeedUp]: (_table, { is_speed_up }) => app.gameData.applyIsSpeedUp(is_speed_up),

  [PushEvent.PushEventChat](table, { send_uid, msg_content }) {
    const nickname = app.gameData.getLocalPlayer(send_uid)?.nickname;
    // Sender and game id together fix the colour, so a player keeps it for the whole game. With
    // five colours, uid 7 in game 100 would get index 107 % 5 = 2.
    const color = DANMU_COLOR[(send_uid + app.staticData.rid) % DANMU_COLOR.length]!;
    if (nickname) table.dialogs.showDanmu(nickname, msg_content, color);
  },
};

/** What the turn has left beyond its full length is the time that the service grants for animations. */
function resumeTurnLater(table: ZozGame): void {
  // With 17000 ms left of a 15000 ms turn, 2000 ms are surplus, so 2 seconds go to the pacing. A
  // turn with no surplus gives 0, never a negative delay.
  const { stateLeftTime, stateTotalTime } = app.gameData;
  table.after(paced(Math.max(0, stateLeftTime - stateTotalTime) / 1000), () =>
    ZozEmitter.emit("UpdateRound"),
  );
}
