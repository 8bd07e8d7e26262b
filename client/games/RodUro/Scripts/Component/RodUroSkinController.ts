import { component, Component, type Node, type Skeleton } from "engine";
import { ERodUroSkinAction as Action } from "../Define/RodUroEnum";
import type { ERodUroSkinAudioType } from "../Define/RodUroSkinAudioEnum";
import type { IGamerActionParam } from "../Global/RodUroEmitter";
import { RodUroSkinAudioMgr, RodUroSkinMgr } from "../Global/skins";

const SCALE = 0.54;
/** The cats are drawn looking left, as the one on this seat does. */
const RIGHT_SEAT = 4;
const LOOPS = [Action.idle01, Action.jianyingxian_idle];

const voices: Partial<Record<Action, ERodUroSkinAudioType>> = {
  idle02: "super_idle",
  chupai: "play_card",
  zhiyi: "query",
  // Being right sounds the same on both sides of a challenge.
  zhiyichenggong: "beQuery_fail",
  beizhiyishibai: "beQuery_fail",
  zhiyishibai: "query_fail",
  beizhiyichenggong: "beQuery_succ",
  jianyingxian_idle: "cut",
  weibaozha: "un_zado",
  baozha: "zado",
};

/** A player's cat: it acts out what happens, and speaks. */
@component("RodUroSkinController")
export class RodUroSkinController extends Component {
  spine!: Skeleton;
  /** Follows the bone "GD_01", and carries the player's plate. */
  infoPanel!: Node;
  currentAction: Action | null = null;
  private skinId = 0;

  init(skinId: number, seatNum: number): void {
    const isMirrored = seatNum !== RIGHT_SEAT;
    this.skinId = skinId;
    this.spine.data = RodUroSkinMgr.ins.getSkin(skinId) ?? null;
    this.node.stretch(isMirrored ? -SCALE : SCALE, SCALE);
    // The plate is mirrored back, to be read.
    this.infoPanel.place(isMirrored ? -151 : -5, -5);
    this.infoPanel.stretch(isMirrored ? -1.5 : 1.5, 1.5);
  }

  /** Without a `nextAction` the cat stays as the action leaves it. A newer action drops what was to follow. */
  async playAnimation(
    action: Action,
    nextAction: Action | null = Action.idle01,
    extra?: IGamerActionParam["extra"],
  ): Promise<void> {
    if (!this.spine.data) return;
    const loop = LOOPS.includes(action);
    const voice = action === Action.chupai && extra?.playCardCount === 3 ? "play_card3_" : voices[action];
    if (voice) RodUroSkinAudioMgr.ins.playAudio(this.skinId, voice);
    this.currentAction = action;
    const hasEnded = await this.spine.play(action, { loop });
    if (hasEnded && !loop && nextAction && this.currentAction === action)
      await this.playAnimation(nextAction);
  }
}
