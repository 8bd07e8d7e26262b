/*
 * Shows the bomb and its wires, and later the result of the cut. The waiting state opens the touch
 * areas for the punished player alone, and the cut state plays the wire and then either the
 * explosion or a skin action. A touch merely sends the wire to the server: the cut is played when
 * onAdded runs with the second state, so all players see it the same way.
 */
import { component, tween, type Label, type Node, type Skeleton } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { Account } from "client/Scripts/Store/Account";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Drawing } from "client/Scripts/Utils/drawing";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { popIn } from "../Component/fades";
import { ERodUroSkinAction as Action, RodUroLeadConfig, type ERodUroLeadType } from "../Define/RodUroEnum";
import { playSkinAction, RodUroEmitter } from "../Global/RodUroEmitter";
import { RodUroLayerMgr as layers } from "../Global/RodUroLayerMgr";
import { RodUroMgr } from "../Global/RodUroMgr";
import { SocketRodUro } from "../Global/SocketRodUro";

/**
 * Both states carry these fields, so the bomb can also be drawn by a client whose first sight of
 * it is the cut itself.
 */
interface Bomb {
  punishUid: number;
  /** True where the player was caught lying, false where they challenged an honest play. */
  isQuerySuccess: boolean;
  /** The wires that are not cut yet. */
  beforeWireIds: ERodUroLeadType[];
}

interface Cut {
  cutWireId: ERodUroLeadType;
  isDie: boolean;
}

type ICutLeadsCenterParam = Bomb & ({ state: "等待剪引线" } | { state: "剪引线动作"; actionParam: Cut });

/** The bomb of whoever lost a challenge. It waits for their choice, and then shows what the server made of it. */
@component("RodUroCutLeadsCenter")
export class RodUroCutLeadsCenter extends CenterBase<ICutLeadsCenterParam> {
  zadoRoot!: Node;
  spineZado!: Skeleton;
  spineSmoke!: Skeleton;
  labTitle!: Label;
  labDes!: Label;
  touchRoot!: Node;
  /** The wires and their touch areas, both in the order of `RodUroLeadConfig`. */
  leads: Skeleton[] = [];
  touchAreas: Node[] = [];
  private readonly title = new Drawing(this);

  protected async onAdded(param: ICutLeadsCenterParam): Promise<void> {
    const { punishUid: uid } = param;
    // With isReset set, the wires, title and pulsing rings are left as they stand.
    if (!this.isReset) this.drawBomb(param);
    // In the cut state this is false for everybody, which closes the wires before the animation
    // starts.
    this.touchRoot.active = param.state === "等待剪引线" && Account.isSelf(uid);
    if (param.state === "剪引线动作") return this.playCut(uid, param.actionParam);
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.pending_cut);
    playSkinAction({ uid, action: Action.jianyingxing, nextAction: Action.jianyingxian_idle });
  }

  /** After a refusal every wire can be tried again. */
  @noRepeat()
  async onTouchCut(_touch: unknown, wireId: string): Promise<void> {
    const answer = await SocketRodUro.triggerZado({ wireId: Number(wireId) }).catch(logRefusal);
    // The center may have gone while the answer was on its way, hence the check of valid.
    if (answer && this.valid) this.touchRoot.active = false;
  }

  private drawBomb(bomb: Bomb): void {
    this.refreshTitle(bomb);
    popIn(this.zadoRoot, 0.5, 0.3);
    for (const [index, { type, idle, cut }] of RodUroLeadConfig.entries()) {
      const [lead, area] = [this.leads[index]!, this.touchAreas[index]!];
      // A wire that is absent from beforeWireIds was cut in an earlier round. Its area is closed
      // and its skeleton jumps to the end of the cut animation.
      area.active = bomb.beforeWireIds.includes(type);
      if (area.active) lead.play(idle, { loop: true });
      else lead.showEnd(cut);
      pulse(area.find("circle1")!, 0.5, 0);
      pulse(area.find("circle2")!, 0.4, 0.1);
    }
  }

  private refreshTitle({ punishUid, isQuerySuccess }: Bomb): void {
    const isSelf = Account.isSelf(punishUid);
    this.labDes.text = isSelf ? "请剪断引线接受惩罚" : "请等待剪断引线接受惩罚";
    // The nickname is looked up inside the callback, so every run of it takes the name known at
    // that moment.
    this.title.show(() => {
      const who = isSelf ? "你" : RodUroMgr.ins.getNickName(punishUid);
      this.labTitle.text = who + (isQuerySuccess ? "被拆穿了" : "质疑失败了");
    });
  }

  private async playCut(uid: number, { cutWireId, isDie }: Cut): Promise<void> {
    // The server names a wire by its type, and the position of that type in RodUroLeadConfig is
    // also the index into leads.
    const index = RodUroLeadConfig.findIndex(({ type }) => type === cutWireId);
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.cut);
    // For an unknown type the index is -1 and the optional call is skipped along with its
    // argument, so the config is not read either.
    await this.steps.step(this.leads[index]?.play(RodUroLeadConfig[index]!.cut));
    await this.pause(1);
    if (isDie) await this.explode(uid);
    else playSkinAction({ uid, action: Action.weibaozha });
  }

  private async explode(uid: number): Promise<void> {
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.zado_countdown);
    // Nothing waits for this shake, which lets it run alongside the Explode animation.
    tween(this.zadoRoot)
      .to(0.03, { angle: -5 })
      .to(0.06, { angle: 5 })
      .to(0.06, { angle: -5 })
      .forever()
      .start();
    await this.steps.step(this.spineZado.play("Explode"));
    this.zadoRoot.active = false;
    this.spineSmoke.node.active = true;
    // Started here but awaited last, so that LC_GamerDie goes out 0.2 seconds into the smoke and
    // not after it.
    const smoke = this.spineSmoke.play("Smoke");
    await this.pause(0.2);
    RodUroEmitter.emit("LC_GamerDie", uid);
    // The hand on screen is that of the watched player, so another player's death must leave it
    // alone.
    if (uid === RodUroMgr.ins.getWatchUid()) layers.cardLayer.clearLayerOfDie();
    await this.steps.step(smoke);
  }
}

/**
 * One beat lasts twice the given seconds: 1 second for the first ring and 0.8 for the second, so
 * the two drift in and out of step.
 */
function pulse(ring: Node, seconds: number, delay: number): void {
  const beat = tween(ring).to(seconds, { scale: 1.4 }).to(seconds, { scale: 1 }).forever();
  tween(ring).delay(delay).sequence(beat).start();
}
