import {
  component,
  Component,
  type ClipPlayer,
  type Label,
  type Mask,
  type Node,
  type Skeleton,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { starsOf } from "client/Common/Scripts/Ranking/StandingRow";
import { TOP_TIER, Zone } from "client/Scripts/Service/groupRules";
import type { Tier } from "client/Scripts/Service/routes/group";

export enum MedalChange {
  None,
  TierUp,
  TierDown,
  StarUp,
  StarDown,
}

/** The tiers and stars gained, indexed by `MedalChange`. */
const gains = [
  [0, 0],
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
] as const;
const FIRST_HIGH_TIER = 3;
const DELAY_SECONDS = 0.3;

/** A tier as a medal. It can show the tier before a change first, and turn into the new one. */
@component("RankMedal")
export class RankMedal extends Component {
  medalBg!: Sprite;
  /** By tier. */
  medalFrames: SpriteFrame[] = [];
  starContainer!: Node;
  starNumber!: Label;
  medalEffect!: ClipPlayer;
  effectMask!: Mask;
  circleMaskSpriteFrame!: SpriteFrame;
  hexMaskSpriteFrame!: SpriteFrame;
  /** The first emitter runs at every tier, the others from `FIRST_HIGH_TIER` on. */
  particleNodes: Node[] = [];
  levelUpAni!: Skeleton;
  animation!: ClipPlayer;

  private target: Tier = { mmr: 0, star_num: 0 };

  setup(mmr: number, stars: number, change = MedalChange.None): void {
    const [tiersGained, starsGained] = gains[change];
    this.target = { mmr, star_num: stars };
    this.stopTimer();
    this.animation.stop();
    this.levelUpAni.node.active = false;
    if (change === MedalChange.None) return this.qiehuan();
    this.show({ mmr: mmr - tiersGained, star_num: stars - starsGained });
    this.setEffectVisible(false);
    this.after(DELAY_SECONDS, () => this.turn(tiersGained + starsGained > 0));
  }

  /** Switches the medal to the new tier. The clips call it at their turning point. */
  qiehuan(): void {
    const isHigh = this.target.mmr >= FIRST_HIGH_TIER;
    this.show(this.target);
    this.effectMask.picture = isHigh ? this.hexMaskSpriteFrame : this.circleMaskSpriteFrame;
    for (const node of this.particleNodes.slice(1)) node.active = isHigh;
    this.setEffectVisible(true);
    this.medalEffect.play("MedalEffect");
  }

  setEffectVisible(visible: boolean): void {
    this.medalEffect.node.active = visible;
  }

  private show(tier: Tier): void {
    this.medalBg.frame = this.medalFrames[tier.mmr] ?? null;
    this.starNumber.text = starsOf(tier);
    this.starContainer.active = !!this.starNumber.text;
  }

  private turn(isRise: boolean): void {
    this.animation.play(isRise ? "RankMedalUp" : "RankMedalDown");
    this.levelUpAni.node.active = isRise;
    if (isRise) this.levelUpAni.play("animation", { loop: false });
  }
}

/** The medal's change for a week's result; the second argument is the tier after that week. */
export function changeOf(zone: Zone, { mmr, star_num }: Tier): MedalChange {
  if (zone === Zone.Up) return mmr === TOP_TIER && star_num > 0 ? MedalChange.StarUp : MedalChange.TierUp;
  if (zone === Zone.Down) return mmr === TOP_TIER ? MedalChange.StarDown : MedalChange.TierDown;
  return MedalChange.None;
}
