/*
 * Works out which step a game is in and keeps it beside the state of the buttons. The step comes
 * from the state, skill and stage of the game, and from the grid under the current gamer only when
 * the move is done and no skill is open. Storing a step tells nobody, while storing a button state
 * emits an event. The buttons follow the step only through setBtnStateByGameState, so setGameState
 * has to run before it.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { Singleton } from "client/Scripts/Utils/Singleton";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinBtnState, EBCoinCustomEvents, EBCoinGameState, type GameInfo } from "../Define/VEzevEnum";

const {
  BCGridEventType: Event,
  BCGridType: Grid,
  BCSkillStage: Stage,
  BCSkillType: Skill,
  DiziViveState,
} = tmproom;
const State = EBCoinGameState;

const eventStates: Partial<Record<number, EBCoinGameState>> = {
  [Event.BCGE_GatherCoin]: State.TriggerCoin,
  [Event.BCGE_DoubleDamage]: State.TriggerDoubleDamage,
  [Event.BCGE_Rampage]: State.TriggerRampage,
};

/** Bases and bombs are answered inside their centers. */
const buttons: Partial<Record<EBCoinGameState, EBCoinBtnState>> = {
  [State.PendingPlay]: EBCoinBtnState.MovePending,
  [State.CardRandomZadoCount]: EBCoinBtnState.RandZadoCountPending,
  [State.TriggerRandomZadoCount]: EBCoinBtnState.RandZadoCountPending,
  [State.CardRandomZadoPos]: EBCoinBtnState.RandZadoPosPending,
  [State.TriggerRandomZadoPos]: EBCoinBtnState.RandZadoPosPending,
  [State.TriggerCoin]: EBCoinBtnState.GatherCoinPending,
};

/** The step of the adopted game, and what the buttons offer. The two differ while a push is being shown. */
export class BCStateMgr extends Singleton<BCStateMgr>() {
  gameState = State.Undefined;
  btnState = EBCoinBtnState.Hide;

  setGameState(info: GameInfo | null): void {
    this.gameState = info ? getGameStateOfGameInfo(info) : State.Undefined;
  }

  /**
   * The field is set before the event goes out, so a listener that reads btnState finds the new
   * value. The event is emitted even when both states are equal.
   */
  setBtnState(state: EBCoinBtnState): void {
    const before = this.btnState;
    this.btnState = state;
    ZozEmitter.emit(EBCoinCustomEvents.BtnStateChange, before, state);
  }

  setBtnStateByGameState(): void {
    this.setBtnState(buttons[this.gameState] ?? EBCoinBtnState.Hide);
  }
}

/**
 * The order of the tests matters: the animation stage wins over every skill, and the two turret
 * stages must be caught before the line that answers Undefined for any other stage. BCRandZado at
 * BCRandNumber gives TriggerRandomZadoCount in BCGridSkill, but CardRandomZadoCount in
 * BCUserAction.
 */
export function getGameStateOfGameInfo(info: GameInfo): EBCoinGameState {
  const { state, skillType, skillStage } = info;
  if (state === DiziViveState.BCBeforeStart) return State.BeforeStart;
  if (state === DiziViveState.BCGameOver) return State.GameOver;
  const hasMoved = state === DiziViveState.BCGridSkill;
  if (!hasMoved && state !== DiziViveState.BCUserAction) return State.Undefined;
  if (skillStage === Stage.BCSStageAnime) return State.InAnimation;
  if (skillType === Skill.BCRandZado && skillStage === Stage.BCRandNumber)
    return hasMoved ? State.TriggerRandomZadoCount : State.CardRandomZadoCount;
  if (skillType === Skill.BCRandZado && skillStage === Stage.BCRandZadoPosition)
    return hasMoved ? State.TriggerRandomZadoPos : State.CardRandomZadoPos;
  if (skillStage) return State.Undefined;
  if (!hasMoved) return skillType ? State.Undefined : State.PendingPlay;
  if (skillType) return skillType === Skill.BCDismantle ? State.TriggerRemoveZado : State.Undefined;
  return stateOfGrid(info);
}

/**
 * Reached only after the move, with neither skill nor stage set. A missing grid or an event
 * without an entry in eventStates ends as Undefined.
 */
function stateOfGrid(info: GameInfo): EBCoinGameState {
  const grid = getCurGamerGridInfo(info);
  if (grid?.gridType === Grid.BCUserBase)
    return grid.ownerUid === info.curGamer?.uid ? State.TriggerSelfBase : State.TriggerOtherBase;
  if (grid?.gridType === Grid.BCGatherCoin) return eventStates[grid.gridEvent] ?? State.Undefined;
  return grid?.gridType === Grid.BCCard ? State.TriggerCard : State.Undefined;
}

export function getCurGamerGridInfo({ grids, curGamer }: GameInfo): tmproom.BCGridItem | undefined {
  return grids.find(({ gridId }) => gridId === curGamer?.gridId);
}
