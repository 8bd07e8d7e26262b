import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import type { Push } from "client/Scripts/Service/classicWire";
import { GameState, PushEvent } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { NewbieGuide } from "../Guide/NewbieGuide";
import { GuideTips } from "../Guide/GuideTips";
import { reqSync } from "../zado_req";
import { runStep } from "./steps";
import { SyncDiagnostics } from "./SyncDiagnostics";
import type { Table } from "./Table";

const { NewbieGuide: GuideOnly, StartTimeout, Start, GameOver, ZadoDead, Leave } = PushEvent;
const { ReplaceHandCard, StartPlay, SwitchCard, BeAskCard } = PushEvent;

/** After any other push the whole game is fetched again. */
const WITHOUT_SYNC = new Set([GuideOnly, StartTimeout, Start, GameOver, ZadoDead, Leave]);
const WITHOUT_REFRESH = new Set([StartTimeout, Start, GameOver, ReplaceHandCard]);

/** The states in which the viewer may be asked for a card or about a mate's bomb. */
const QUESTIONING = new Set([GameState.Diru, GameState.BeAsk, GameState.SelectSuperAskCard]);

/** Takes every push through the same stations: guide, banner, model, re-sync, its own step, turn display. */
export class TurnFlow {
  syncDiagSequence = 0;

  constructor(private readonly table: Table) {}

  /** Pushes are not queued: while one waits for its re-sync, the next may begin. */
  async handleGameMessage(push: Push): Promise<void> {
    const { table } = this;
    const { event, message } = push;
    const { builds } = table;
    const diagnostics = new SyncDiagnostics(table, this, push);
    if (NewbieGuide.isInGuide()) this.followGuide(push);

    const before = GameStore.getCurrentGamer();
    table.merge(message);
    const turnChanged = message.current_gamer !== before;
    const turnBegan =
      turnChanged && before !== GameStore.getUid() && GameStore.getIsSelfRound() && !GameStore.isWatcher;
    if (turnBegan && event !== Start) {
      table.ui.showTurnSelf();
      GuideTips.show("zado_probability");
    }

    if (!WITHOUT_SYNC.has(event) && !NewbieGuide.isInGuide()) {
      // These two steps bring the hand in line themselves, and show it.
      const checksHand = turnBegan && event !== BeAskCard && event !== SwitchCard;
      if (GameStore.isRecording) this.adoptRecorded();
      else await this.resync(diagnostics, checksHand);
    }
    if (!table.isOpen) return;
    if (table.builds !== builds) {
      // A table that was built meanwhile already shows what this push did, but may ask again what the push has answered.
      if (!QUESTIONING.has(GameStore.getState())) table.ui.closeQuestions();
      return;
    }

    diagnostics.mark("event_apply_start");
    if (GameStore.getState() > GameState.NotStart) table.loadingBg.active = false;
    table.lastMove.tell(push);
    await runStep(table, push);
    if (WITHOUT_REFRESH.has(event) || !table.isOpen) return;
    diagnostics.mark("event_apply_end");

    await table.wait(turnChanged && event !== StartPlay ? 0.1 : event === SwitchCard ? 0 : 0.4);
    if (!table.isOpen) return;
    table.updateRound();
    diagnostics.mark("round_updated");
  }

  private followGuide({ message: { allowCardType = 0, allowTarget = 0, stay, step } }: Push): void {
    NewbieGuide.hideGuideStep();
    Object.assign(NewbieGuide, { allowCardType, allowTarget });
    if (stay) this.table.after(stay, () => zozSocket.nextMessage());
    if (step !== undefined) NewbieGuide.showGuideStep(step);
  }

  private adoptRecorded(): void {
    const snapshot = QuarrowRecordMgr.ins.getGameInfo();
    if (snapshot) this.table.adopt(snapshot);
  }

  /** After a failure the push's step runs on the merged model. */
  private async resync(diagnostics: SyncDiagnostics, checksHand: boolean): Promise<void> {
    const { table } = this;
    diagnostics.syncStarts();
    const snapshot = await reqSync().catch((error: Error) => diagnostics.syncFailed(error));
    if (!snapshot || !table.isOpen) return;
    diagnostics.syncApplies(snapshot, () => table.adopt(snapshot));
    table.cardRecordComponent.updateCards();
    table.deskComponent.updateDirection();
    // With a newer push the snapshot may hold a card whose own step is still to come.
    if (checksHand && !diagnostics.hasNewerPush) table.card.syncHandCard(GameStore.getHandCards());
  }
}
