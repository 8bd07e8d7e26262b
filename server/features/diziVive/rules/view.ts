/*
 * Sets the phase with its clock and tells each viewer what has happened. `enter` must come before
 * `announce`, because the pushed game info is built from the phase and clock then in place. Cards
 * travel twice in a push, in the players' hands and in the news of a deal, and `cardsFor` blanks
 * both for everybody but their owner.
 */
import { baseGridIdList } from "client/games/DiziVive/Scripts/Define/rules";
import { Presence } from "client/games/RoomGame/Scripts/presence";
import { tmproom, type Messages, type Partly } from "client/Scripts/Service/protobuf";
import { copyOf } from "engine/portable";
import { clockOn } from "server/table/rules";
import type { Game, GameStep, Phase, Player, Push, PushName } from "./game";
import { ACTION_SECONDS, pace } from "./pace";

const { BCSkillStage: Stage, BCSkillType: Skill, DiziViveState: State } = tmproom;

/** How each phase reads on the wire. */
const skills: Partial<Record<Phase, [skillType: number, skillStage: number]>> = {
  bombs: [Skill.BCDismantle, 0],
  count: [Skill.BCRandZado, Stage.BCRandNumber],
  position: [Skill.BCRandZado, Stage.BCRandZadoPosition],
  "turn over": [0, Stage.BCSStageAnime],
};

/** The game as one viewer may see it: of other players' cards, only how many there are. */
export function gameInfoFor(game: Game, viewer: number): Partly<tmproom.CoinGameInfo> {
  const { rid, grids, round, maxRound, maxCoin, baseLevel, randValue, phase, hasMoved } = game;
  // Phases without an entry read as 0, 0. A turret has the same numbers whether it comes from a
  // card or a grid; the `state` below tells them apart by `hasMoved`.
  const [skillType, skillStage] = skills[phase] ?? [0, 0];
  // `gamers` has one entry for each base, in seat order, so an empty corner needs an empty object
  // to keep the others in place.
  const gamerOf = (player: Player | undefined) => (player ? gamerFor(player, viewer) : {});
  return copyOf({
    ...{ rid, grids, round, maxRound, maxCoin, baseLevel, randValue, skillType, skillStage },
    state: phase === "won" ? State.BCGameOver : hasMoved ? State.BCGridSkill : State.BCUserAction,
    curGamer: gamerOf(game.turn),
    gamers: baseGridIdList.map((_, index) =>
      gamerOf(game.seats.find(({ seatNum }) => seatNum === index + 1)),
    ),
    stateEndTimeMs: Math.round(game.clock?.endsAt ?? 0),
    userActionTimeMs: ACTION_SECONDS * 1000,
    startUid: game.first.uid,
    gameStartTime: game.startedAt,
  });
}

function gamerFor(player: Player, viewer: number): tmproom.BCGamer {
  const { uid, baseLevel, curCoin, gridId, bindUid, isBigNumberState, zado, lastMoveTime } = player;
  // Fields are named one by one, so what only the server needs, such as `hasBound`, is not sent.
  return {
    ...{ uid, baseLevel, curCoin, gridId, bindUid, isBigNumberState, zado, lastMoveTime },
    cards: cardsFor(player.cards, uid === viewer),
    isReady: true,
    state: player.isAuto ? Presence.Hosted : Presence.Online,
    isForceQuit: player.hasLeft,
  };
}

function cardsFor(cards: tmproom.BCCardInfo[], areOwn: boolean): tmproom.BCCardInfo[] {
  // The length stays, since viewers may know how many cards a player holds.
  return areOwn ? cards : cards.map(() => ({ cardId: 0, skillType: 0 }));
}

/** Goes on to a phase, whose clock begins when the screens have had `seconds` to show what led to it. */
export function enter(game: Game, phase: Phase, seconds: number, step: GameStep): void {
  // In these two phases nobody is on the clock and no time to think is added. A toll of 2.5
  // seconds ends after 3 with the slack, while a decision has 15 more.
  const isShowing = phase === "turn over" || phase === "won";
  game.phase = phase;
  game.clock = clockOn(
    isShowing ? [] : [game.turn.uid],
    isShowing ? 0 : ACTION_SECONDS,
    step,
    seconds + pace.slack,
  );
}

/** Tells everybody what has happened, with the game as it is now. */
export function announce<Name extends PushName>(
  game: Game,
  step: GameStep,
  name: Name,
  news: Partly<Messages[Name]>,
  more: Partial<tmproom.CoinGameInfo> = {},
): void {
  // Not every push has this field, hence the cast; without it `seen` is undefined and adds nothing
  // to the body.
  const { cardChange } = news as { cardChange?: tmproom.CardChangeInfo };
  step.tell((viewer) => {
    const dealt = (items: tmproom.CardItem[]) =>
      items.map(({ uid, cardInfo }) => ({ uid, cardInfo: cardsFor(cardInfo, uid === viewer) }));
    const seen = cardChange && {
      cardChange: {
        changeArray_1: dealt(cardChange.changeArray_1),
        changeArray_2: dealt(cardChange.changeArray_2),
      },
    };
    // The order matters: `seen` replaces the open cards in `news`, and `more` has the last word
    // over the game info.
    return {
      name,
      body: copyOf({ ...news, ...seen, gameInfo: { ...gameInfoFor(game, viewer), ...more } }),
    } as Push;
  });
}
