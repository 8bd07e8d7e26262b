/*
 * Opens and closes the message panel, fits it to the kind of match, and sends a ready phrase or
 * typed text. When the match type, game type or team state changes, `setup` closes the panel and
 * picks the scope, which decides the phrases. Both ways of sending pass `maySpeak` before `send`,
 * which keeps `isSending` and `lastSendTime` for the next check.
 */
import { component, Component, deviceNow, stopTweens, tween } from "engine";
import type { EditBox, Label, Node, Sprite, SpriteFrame, TouchEvent } from "engine";
import {
  DanmuScope,
  DEFAULT_DANMU_CONFIG,
  GamePlayType,
  MatchType,
  ZOZ_DEFAULT_DANMU_CONFIG,
} from "client/Scripts/Service/Constant";
import { AppContext } from "client/Scripts/Store/AppContext";
import { GameStore } from "client/Scripts/Store/GameStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { react } from "client/Scripts/Utils/observe";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";

export const PLACEHOLDER = "请输入聊天内容";
/** Of the panel, with and without its text box. The scope switch stands on its upper edge. */
export const PANEL_HEIGHT = { typing: 416, phrases: 330 };

const SEND_GAP_MS = 3000;
const KNOB_X = 64;
const CLOSED = { scale: 0.75, opacity: 0 };

/** The toolbar's message panel. What it sends comes back as a push, and flies over the screen. */
@component("QuickChat")
export class QuickChat extends Component {
  messageLayer!: Node;
  panel!: Node;
  plate!: Node;
  scopeSwitch!: Sprite;
  knob!: Node;
  phraseLabels: Label[] = [];
  /** With its send button. */
  inputRow!: Node;
  input!: EditBox;
  tabAllSF!: SpriteFrame;
  tabTeamSF!: SpriteFrame;

  private danmuScope = DanmuScope.All;
  /**
   * Lets the first line pass, whatever the device's clock says.
   */
  private lastSendTime = -Infinity;
  private isSending = false;

  override onLoad(): void {
    const { teamInfo } = TeamStore;
    react(this, () => [teamInfo.matchType, teamInfo.gameType, teamInfo.teamState].join(), this.setup);
  }

  showMessagePanel(): void {
    this.messageLayer.active = true;
    this.movePanel({ scale: 1, opacity: 255 }).start();
  }

  hideMessagePanel(): void {
    this.movePanel(CLOSED)
      .call(() => (this.messageLayer.active = false))
      .start();
  }

  toggleDanmuScope(): void {
    const isForTeam = this.danmuScope === DanmuScope.All;
    // In a team's running game only the own side gets typed text; towards everybody the text box
    // goes and the phrases remain.
    this.show(isForTeam ? DanmuScope.Team : DanmuScope.All, isForTeam);
  }

  quickSend(_touch: TouchEvent, cell: string): void {
    if (this.maySpeak()) this.send(this.phrases[Number(cell)]!);
  }

  async sendMessage(): Promise<void> {
    const text = this.input.text.trim();
    if (!this.maySpeak() || !text || text === PLACEHOLDER) return;
    await this.send(text);
    // The player may have typed on while the request was under way, so only the text that was sent
    // is cleared.
    if (this.valid && this.input.text.trim() === text) this.input.text = "";
  }

  private setup(): void {
    const { isTeam, isRoom, isGaming } = TeamStore;
    // A tween still running would overwrite the closed look. Stopping it also drops the callback
    // of `hideMessagePanel`, so the layer is switched off here.
    stopTweens(this.panel);
    Object.assign(this.panel, CLOSED);
    this.messageLayer.active = false;
    this.scopeSwitch.node.active = isTeam && isGaming;
    this.show(isTeam ? DanmuScope.Team : DanmuScope.All, isTeam || isRoom);
  }

  private show(scope: DanmuScope, mayType: boolean): void {
    const isForAll = scope === DanmuScope.All;
    this.danmuScope = scope;
    this.knob.x = isForAll ? -KNOB_X : KNOB_X;
    this.scopeSwitch.frame = isForAll ? this.tabAllSF : this.tabTeamSF;
    this.inputRow.active = mayType;
    this.plate.height = this.scopeSwitch.node.y = mayType ? PANEL_HEIGHT.typing : PANEL_HEIGHT.phrases;
    // `phrases` reads `danmuScope`, so the scope must be set before the labels are filled.
    for (const [cell, label] of this.phraseLabels.entries()) label.text = this.phrases[cell]!;
  }

  private get phrases(): string[] {
    const lists = AppContext.gameType === GamePlayType.Diru ? DEFAULT_DANMU_CONFIG : ZOZ_DEFAULT_DANMU_CONFIG;
    if (this.danmuScope === DanmuScope.All) return lists.ALL;
    return TeamStore.teamInfo.matchType === MatchType.Team3v3 ? lists.TEAM3V3 : lists.TEAM;
  }

  /** False, and the player reads why, too soon after the last line. */
  private maySpeak(): boolean {
    // `isSending` covers the wait for the answer, and the gap counts from that answer: if it takes
    // 2 seconds, the next line may go 5 seconds after the tap.
    const isTooSoon = this.isSending || deviceNow() - this.lastSendTime < SEND_GAP_MS;
    if (isTooSoon) uiManager.toast("你说的太快了~");
    return !isTooSoon;
  }

  private async send(msgContent: string): Promise<void> {
    const where = { tid: TeamStore.teamInfo.tid, gameType: AppContext.gameType, rid: runningGame() };
    this.isSending = true;
    // A refusal is shown and goes no further, so the lines below still run: the flag is cleared,
    // the gap starts and the panel closes.
    await zozSocket.sendMsg({ ...where, msgContent, scene: this.danmuScope }).catch(showRefusal);
    this.isSending = false;
    this.lastSendTime = deviceNow();
    if (this.valid) this.hideMessagePanel();
  }

  private movePanel(to: typeof CLOSED) {
    // Opening during the closing tween must stop it, or its last step would switch the layer off
    // under the open panel.
    stopTweens(this.panel);
    return tween(this.panel).to(0.2, to, { easing: "smooth" });
  }
}

/** Its room id; 0 in a lobby. */
function runningGame(): number {
  if (!AppContext.isGameScene) return 0;
  return AppContext.isZadoScene ? GameStore.getRid() : ZozStaticData.rid;
}
