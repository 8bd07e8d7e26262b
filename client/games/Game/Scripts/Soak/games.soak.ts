/*
 * Plays whole classic games against the real server code with random taps and checks the client
 * against the table's own state. A Sitting listens to what the server sends, taps and cuts the
 * connection tick by tick, and whenever the table has been quiet long enough compares the screen
 * with what the state says it should show. At the end it checks for leaked secrets, the coins and
 * whether the player was told that he was out. The three soaks cover a played game, a watched one
 * and a replay, which checks just that the end is reached. Random choices come from the seed.
 */
import { expect, onTestFinished, vi } from "vitest";
import type { Push } from "client/Scripts/Service/classicWire";
import { BetLevel, CardType, MatchType } from "client/Scripts/Service/Constant";
import { GameState, PushEvent } from "client/Scripts/Service/Enums";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { Chance } from "server/chance";
import { handHolder } from "server/features/classic/rules/views";
import { leaksIn } from "server/features/classic/secrets";
import type { ClassicTable } from "server/features/classic/table";
import { stageClassic } from "server/features/classic/testing";
import { Connection } from "server/socket";
import { play, type TestGame } from "testing";
import { soak } from "testing/soak";
import { showHistory } from "client/home/MainAb/Scripts/History/testing";
import type { Game } from "../Game";
import { tapSomething } from "./testing";

const KINDS = [MatchType.Single, MatchType.Team, MatchType.Team3v3];
/** Milliseconds without a word from the table, after which every animation is over. */
const REST = 2400;
const TICK = 200;
const LONGEST_GAME = 40 * 60_000;
/** The player uses each of them in some seed. */
const PLAYABLE = Array.from({ length: CardType.SuperTransfer }, (_, index) => CardType[index + 1]!).filter(
  (name) => name !== "Diru",
);

const { AskFor, Switch, Transfer, SelectSuperSwitchTarget, SelectSuperTransferTarget } = GameState;
/** What the screen asks of the player for whom the server waits, and when. */
const QUESTIONS: [shown: string, ...GameState[]][] = [
  ["ZadoSelf", GameState.Diru],
  ["给Ta", GameState.BeAsk, GameState.SelectSuperAskCard],
  ["ChoosePlayerTip", AskFor, Switch, Transfer, SelectSuperSwitchTarget, SelectSuperTransferTarget],
];

/** One person at a table, and everything that the server says to them. */
class Sitting {
  /** The names of the card types that this person has played. */
  readonly played = new Set<string>();
  /** When the table last said something, or the connection came back. */
  private heardAt = Date.now();
  /**
   * Later than heardAt once a silence has been checked, so each silence is compared once.
   */
  private comparedAt = 0;
  private readonly leaks: unknown[] = [];
  /** The screen has told the player that he is out. */
  private sawResult = false;
  /** He has been out and at the table without a break for longer than `REST`, while the others played on. */
  private isResultDue = false;
  /** When he was last alive or came back to the table. */
  private outSince = Date.now();

  /** False from a cut until the next push of a super demand: a snapshot does not tell who has given his card. */
  private knowsGivers = true;

  constructor(
    private readonly game: TestGame,
    private readonly table: ClassicTable,
    private readonly chance: Chance,
    /** Whose seat is at the foot of the screen. */
    private readonly viewer = game.uid,
  ) {
    // Taken before the spy is set, because calling the spied method from inside the replacement
    // would never end.
    const { send } = Connection.prototype;
    const spy = vi.spyOn(Connection.prototype, "send").mockImplementation(function (
      this: Connection,
      envelope,
      message,
    ) {
      // The spy sits on the prototype and so hears all connections. It listens before passing the
      // message on, while the state is still as it was when the message was sent.
      if (envelope.action.startsWith("cgame.") && message) hear(this.uid, message as { data: Uint8Array });
      send.call(this, envelope, message);
    });
    const hear = (uid: number, { data }: { data: Uint8Array }) => {
      const said = DataSerializer.buffer2Obj(data)!;
      // Leaks are collected for whoever receives the message, and the game plays on; the test
      // fails at its end with all of them listed.
      if (leaksIn(said["message"] as object, uid, table.state).length) this.leaks.push(said);
      const { event, message } = said as Push;
      // Cards that the server plays for the person in the first seat do not count, since no tap
      // has proved them.
      if (event === PushEvent.GiveCard && message.play_card_uid === uid && !table.state.seats[0]!.isAuto)
        this.played.add(CardType[message.card.type]!);
      if (event === PushEvent.GiveCard || event === PushEvent.SuperAskCard) this.knowsGivers = true;
      this.heardAt = Date.now();
    };
    onTestFinished(() => spy.mockRestore());
  }

  /** `cuts` is how often a minute the network goes. */
  async playToTheEnd(cuts: number): Promise<void> {
    const { game, chance } = this;
    // The chance of a tap in a tick: with 0.2 the player acts on about one tick in five.
    const haste = chance.pick([0.08, 0.2, 0.6]);
    const deadline = Date.now() + LONGEST_GAME;
    while (!game.shows("GameOver/RankItem")) {
      // Compared as a pair, so that a failure shows the scene as well as whether time ran out.
      expect([game.scene, Date.now() < deadline]).toEqual(["Game", true]);
      // Turns a rate per minute into a chance per tick: 3 cuts give 3 * 200 / 60000 = 0.01, and a
      // minute has 300 ticks. Nothing is cut before the table has started.
      if (this.table.startedAt && chance.happens((cuts * TICK) / 60_000))
        await (chance.happens(0.7) ? this.loseNetwork() : this.leaveApp());
      else if (chance.happens(haste)) await tapSomething(game, chance);
      await game.advance(TICK);
      // Remembered, since the message may be gone again by the time it is checked.
      this.sawResult ||= game.shows("继续观战");
      const { seats, isOver } = this.table.state;
      if (seats.some(({ uid, isAlive }) => uid === game.uid && isAlive)) this.outSince = Date.now();
      // Measured only while the game is on: whoever goes out as it ends goes straight to the
      // results.
      this.isResultDue ||= !isOver && Date.now() - this.outSince > REST;
      if (Date.now() - this.heardAt > REST && this.heardAt > this.comparedAt) this.compare();
    }
    expect(this.leaks).toEqual([]);
    await game.settle();
    const coins = game.findAll("CoinLabel", { in: "GameOver" }).flatMap((label) => game.texts(label));
    const { results } = this.table.state;
    // A result of 0 is expected as -0, which is what the text "-0" parses to; toEqual tells 0 and
    // -0 apart.
    expect(coins.map(Number)).toEqual(results.map(({ coin }) => coin || -0));
    // A watcher has no result of his own, gets place 0 and skips the check, as do the first two
    // places.
    const place = results.find(({ uid }) => uid === game.uid)?.rank ?? 0;
    // Who was away when he went out may come back only to the results of all.
    if (place > 2 && (this.isResultDue || !cuts))
      expect(this.sawResult, "the player learned that he was out").toBe(true);
  }

  private async leaveApp(): Promise<void> {
    this.game.hide();
    await this.game.advance(this.chance.pick([300, 3000]));
    await this.game.show();
    // Starts the silence afresh, so the screen has time to catch up before it is compared.
    this.heardAt = this.outSince = Date.now();
  }

  private async loseNetwork(): Promise<void> {
    const { game, chance } = this;
    game.cut();
    if (chance.happens(0.5)) await tapSomething(game, chance);
    // The results take him home after half a minute, also without a network.
    const longest = this.table.state.isOver ? 8000 : 25_000;
    await game.advance(chance.pick([100, 2000, 8000, longest]));
    // Must come before mend(): a push heard while the connection returns may rightly set it to
    // true again.
    this.knowsGivers = false;
    await game.mend();
    this.heardAt = this.outSince = Date.now();
  }

  private compare(): void {
    const { game, viewer } = this;
    const { state } = this.table;
    // Without a clock there is nothing to compare yet. comparedAt stays as it is, so the next tick
    // tries again.
    if (!state.clock) return;
    this.comparedAt = Date.now();
    const { card, playerList, deskComponent } = game.component<Game>("Game");
    const seats = state.seats.map(({ uid }) => playerList.playerMap.get(uid)!);
    const holder = handHolder(state, viewer);
    // The super card is kept apart from the hand in the state but lies among the cards on the
    // screen. The counts below leave it out.
    const hand = [
      ...(holder?.superCard ? [holder.superCard] : []),
      ...(holder?.hand.map(({ type }) => type) ?? []),
    ];
    const isWatcher = viewer !== game.uid;
    const me = state.seats.find(({ uid }) => uid === game.uid);
    const hidden = state.pile.length + Number(!!state.bomb);
    // With four players alive and three cards hidden, the bombs' places count as known to
    // everybody; with four hidden, just those that this player knows of.
    const isAllBombs = hidden < state.seats.filter(({ isAlive }) => isAlive).length;
    const isKnownBomb = ({ id, type }: { id: number; type: CardType }) =>
      type === CardType.Diru && (isAllBombs || !!me?.knows.has(id));
    // Places count from 1: bombs at indexes 0 and 3 are shown as 1 and 4.
    const places = state.pile.flatMap((one, index) => (isKnownBomb(one) ? index + 1 : []));
    // The same keys as the expected object below. Hands are sorted on both sides, as the order on
    // the screen is not checked.
    const shown = {
      hand: isWatcher ? [] : card.cardList.map(({ type }) => type).toSorted(),
      pile: deskComponent.cardCountLabel.text,
      bombs: game.shows("ZadoIndex") ? game.texts("ZadoIndex") : [],
      alive: seats.map((seat) => !seat.isDead),
      counts: seats.map((seat) => (seat.isDead ? 0 : Number(seat.cardCountLabel.text))),
      turn: seats.flatMap((seat) => (seat.isCurrent ? [seat.uid] : [])),
      canDraw: state.phase === GameState.Play && game.shows("Canvas/TakeCard"),
      asks: QUESTIONS.filter(([question]) => game.shows(question)).map(([question]) => question),
    };
    // A watcher is never on the clock, so no question is due on his screen.
    const isAsked = state.clock.on.includes(game.uid);
    const due = QUESTIONS.flatMap(([question, ...phases]) =>
      isAsked && phases.includes(state.phase) ? question : [],
    );
    // Phases in which the turn is not simply the current player's. The empty list means that
    // nobody's clock runs; while the givers are unknown, whatever the screen shows is accepted.
    const turns: Partial<Record<GameState, number[]>> = {
      [GameState.ReplaceHandCard]: [],
      [GameState.SelectSuperAskCard]: this.knowsGivers ? state.clock.on : shown.turn,
    };
    expect(shown, `in ${GameState[state.phase]} after ${CardType[state.lastCard?.type ?? 0]}`).toEqual({
      hand: isWatcher ? [] : hand.toSorted(),
      pile: `剩${state.pile.length}张`,
      bombs: me?.isAlive && me.hasCounter && places.length ? [`第${places.join("，")}张`] : [],
      alive: state.seats.map(({ isAlive }) => isAlive),
      counts: state.seats.map((seat) => seat.hand.length),
      turn: turns[state.phase] ?? [state.current],
      canDraw: state.phase === GameState.Play && state.current === game.uid,
      asks: state.phase === GameState.Diru && !isAsked ? shown.asks : due,
    });
  }
}

/**
 * The order of the draws from chance is part of what a seed means: one more draw here changes the
 * whole game that follows. The match type goes by the seed itself, so seeds 0, 1 and 2 cover all
 * three.
 */
async function begin(seed: number) {
  const chance = new Chance(seed);
  const game = await play({ seed, latency: chance.pick([0, 40, 200]) });
  const staging = {
    matchType: KINDS[seed % KINDS.length]!,
    betLevel: chance.pick([BetLevel.Level2, BetLevel.Level4]),
    counter: chance.happens(0.5),
  };
  return { game, chance, staging };
}

soak(
  "a classic game is played to its end by taps, and the screen agrees with the server",
  async (seed, meta) => {
    const { game, chance, staging } = await begin(seed);
    const table = stageClassic(game.world, [game.uid], staging);
    await game.until(() => game.scene === "Game");
    const sitting = new Sitting(game, table, chance);
    await sitting.playToTheEnd(chance.pick([0, 1, 3]));
    // Reports which card types were played by hand, to be set against the wanted ones over many
    // seeds.
    meta.cases = { wanted: PLAYABLE, met: [...sitting.played] };
  },
  { seeds: 300, always: 6 },
);

soak(
  "a friend's game is watched to its end",
  async (seed) => {
    const { game, chance, staging } = await begin(seed);
    const friend = 10_000_002;
    const table = stageClassic(game.world, [friend], staging);
    // Nobody taps for the friend, so the server has to play this seat.
    table.state.seats[0]!.isBot = true;
    table.enter(friend);
    // The watcher comes in at any moment of the first twenty seconds, not just at the start.
    await game.advance(chance.between(0, 20_000));
    const { GameStore } = await import("client/Scripts/Store/GameStore");
    const { AssetUtil } = await import("client/Scripts/Utils/AssetUtil");
    GameStore.setWatcher(friend);
    GameStore.setRid(table.seating.rid);
    await game.finish(AssetUtil.switchScene("Game"));
    await new Sitting(game, table, chance, friend).playToTheEnd(chance.pick([0, 2]));
  },
  { seeds: 40, always: 1 },
);

soak(
  "a replay reaches the game's end wherever it is sought to",
  async (seed) => {
    const chance = new Chance(seed);
    const game = await play({ seed, uid: 10_000_000 + seed });
    await showHistory(game);
    await game.tap(chance.pick(["个人赛", "双人赛", "三人赛"]));
    await game.tap("查看回放");
    await game.tap("倍速");
    const { x, y, width } = game.find("RecordSlider/track").worldBox;
    // Each round lasts 1.5 seconds, so the limit of 1000 allows 25 minutes of replay.
    for (let waited = 0; !game.shows("GameOver/RankItem"); waited++) {
      expect([game.scene, waited < 1000]).toEqual(["Game", true]);
      // Seeks just in the first 20 rounds, about four times on average; going on for longer could
      // keep throwing the replay back from its end.
      if (waited < 20 && chance.happens(0.2)) await game.tapAt({ x: x + width * chance.next(), y: y + 40 });
      await game.advance(1500);
    }
  },
  { seeds: 40, always: 1 },
);
