/*
 * Tells a player who is out their place, coins and level, or that a mate still fights, and lets
 * them watch on or leave. Loading runs the set-up of `EndScreen`, then fades the node in and pops
 * up the dialog. `setData` fills the dialog, `onContinue` notes the result as read and removes the
 * screen, and `leave` quits the table.
 */
import {
  component,
  tween,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
  type SpriteFrame,
} from "engine";
import type { TeamPowerBuff } from "client/Scripts/Component/TeamPowerBuff";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { noteResultRead } from "client/Scripts/Store/readResult";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { Util } from "client/Scripts/Utils/Util";
import { currentTable } from "../Manager/overlays";
import { EndScreen } from "./EndScreen";

/** The player is out, and the game goes on. */
@component("Dead")
export class Dead extends EndScreen {
  dialog!: Node;
  rankNode!: Node;
  rankLabel!: Label;
  backgroundSprite!: Sprite;
  mateAliveSpriteFrame!: SpriteFrame;
  mateAliveTip!: Node;
  coinNode!: Node;
  coinLabel!: Label;
  iconCoin!: Node;
  coinDesLabel!: Label;
  levelLabel!: Label;
  levelProgressBar!: ProgressBar;
  challengeTipLabel!: Label;
  teamPowerBuff!: TeamPowerBuff;

  /** The place that is shown; 0 while a mate plays on. */
  rank = 0;

  override onLoad(): void {
    super.onLoad();
    tween(this.node).set({ opacity: 0 }).to(0.2, { opacity: 255 }).start();
    // Overshoots to 1.1 and settles at 1; the banner waits until these 0.25 seconds are over.
    tween(this.dialog)
      .set({ scale: 0 })
      .to(0.2, { scale: 1.1 })
      .to(0.05, { scale: 1 })
      .call(() => this.showBanner())
      .start();
  }

  setData(rank: number, xp: number, coins: number, powerLevel = 0): void {
    // The screen may be gone by the time its data comes.
    if (!this.valid) return;
    this.rank = rank;
    if (!GameStore.isMatchMode()) AudioUtil.playAudio(AudioName.Fail);
    // Without a place in a team game there is nothing to settle yet: the return also skips
    // `changeXp` and the coins.
    if (GameStore.isTeamMode() && !rank) {
      this.rankNode.active = false;
      this.mateAliveTip.active = true;
      this.backgroundSprite.frame = this.mateAliveSpriteFrame;
      return;
    }
    this.rankLabel.text = `${rank}`;
    this.challengeTipLabel.node.active = GameStore.isChallengeMode();
    this.coinNode.active = GameStore.isMatchMode() || GameStore.isRoomMode();
    this.coinLabel.text = Util.signedNumber(coins);
    // Follows the node's state set above, so the buff is filled just in matches and rooms.
    if (this.coinNode.active) this.teamPowerBuff.setPower(powerLevel, coins > 0);
    if (TeamHelper.isIntergralGame(GameStore.getMatchType())) {
      this.iconCoin.active = false;
      this.coinDesLabel.text = "积分";
    }
    // Level 1 with an empty bar stands in when `changeXp` gives nothing.
    const { level, progress } = Account.changeXp(xp) ?? { level: 1, progress: 0 };
    this.levelLabel.text = `${level}级`;
    this.levelProgressBar.progress = progress;
  }

  onContinue(): void {
    // The rank is noted with the room, so a 0 read while the mate plays on differs from the final
    // place. A replay leaves no note.
    if (!GameStore.isRecording) noteResultRead(GameStore.getRid(), this.rank);
    this.hideBanner();
    tween(this.dialog).to(0.2, { scale: 0 }).start();
    tween(this.node)
      .to(0.2, { opacity: 0 })
      .call((node) => node.destroy())
      .start();
  }

  leave(): void {
    currentTable().quit();
  }
}
