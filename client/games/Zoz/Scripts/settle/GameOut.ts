/*
 * Shows an eliminated player either the rank and reward or, while the partner is still playing,
 * only a tip. Opening it puts up a banner ad that is hidden again on disabling. Filling it reads
 * the stored elimination result once and then clears it, and confirming records the result as read
 * before the panel closes.
 */
import { component, Component, type Label, type Node, type Skeleton } from "engine";
import type { TeamPowerBuff } from "client/Scripts/Component/TeamPowerBuff";
import { noteResultRead } from "client/Scripts/Store/readResult";
import { app } from "../App";
import { audioUtils } from "../support/audioUtils";
import { playAndStay } from "../ZozUtils";
import { popUp, showBannerAd, slideIn, stamp, unroll } from "./entrance";

/** The player's result at the moment of elimination. A team has none yet while the partner plays on. */
@component("GameOut")
export class GameOut extends Component {
  titleSpine!: Skeleton;
  bgNode!: Node;
  rankNode!: Node;
  lblRank!: Label;
  rewardNode!: Node;
  lblCoin!: Label;
  teamPowerBuff!: TeamPowerBuff;
  teamPlayerTip!: Node;
  sureNode!: Node;
  shareNode!: Node;

  override onEnable(): void {
    this.whileEnabled.atEnd(showBannerAd());
  }

  init(): void {
    const { gameData } = app;
    // Compared with false on purpose: without a partner the value is undefined, and the full
    // result is shown.
    const partnerFightsOn = gameData.getMyTeamPlayer()?.isOut === false;
    audioUtils.playSound("out");
    playAndStay(this.titleSpine, "Anim_Chuju", gameData.getSpineSpeed());
    this.teamPlayerTip.active = partnerFightsOn;
    this.rankNode.active = this.rewardNode.active = this.shareNode.active = !partnerFightsOn;
    // The share button is hidden while the partner plays on, so the remaining button moves to the
    // middle.
    this.sureNode.x = partnerFightsOn ? 0 : -78;
    unroll(this.bgNode, 0.3);
    stamp(partnerFightsOn ? this.teamPlayerTip : this.rankNode, 0.55);
    slideIn(this.rewardNode, { x: -50 }, 0.65);
    for (const button of [this.sureNode, this.shareNode]) popUp(button, 0.75);

    const fail = gameData.playerFail;
    // Without a stored result the texts keep their earlier values.
    if (!fail) return;
    this.lblCoin.text = String(fail.coin);
    this.lblRank.text = String(fail.rank);
    this.teamPowerBuff.setPower(fail.power_torch_level, fail.coin > 0);
    gameData.applyPlayerFailInfo(null);
  }

  onClickConfirm(): void {
    noteResultRead(app.staticData.rid, app.gameData.getMySelfGamer()?.rank ?? 0);
    this.node.active = false;
  }

  onClickShare(): void {
    app.platform.clickShare();
  }
}
