import { component, type Label, type Node, type Prefab, type Size, type SoundClip } from "engine";
import type { LevelPrize } from "client/Scripts/Service/freeRewards";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { RewardItem } from "../Reward/RewardItem";

/** One tile for each prize, in place of those that were there. */
export function showTiles(row: Node, tile: Prefab, prizes: readonly LevelPrize[], size?: Size): void {
  row.destroyChildren();
  for (const prize of prizes) {
    const node = tile.create();
    row.append(node);
    node.need(RewardItem).init({ ...prize, ...size });
  }
}

/** What a level has given. */
@component("LevelRewardAlert")
export class LevelRewardAlert extends UIView<LevelPrize[]> {
  tiles!: Node;
  tilePrefab!: Prefab;
  fanfare!: SoundClip;

  override init(prizes: LevelPrize[]): void {
    showTiles(this.tiles, this.tilePrefab, prizes, { width: 110, height: 110 });
    AudioUtil.playAudio(this.fanfare);
  }
}

/** Opens in place of the list once every level is claimed. */
@component("LevelRewardFinishAlert")
export class LevelRewardFinishAlert extends UIView {
  place!: Label;

  override init(): void {
    this.place.text = `第${Account.getUserLevelRewardInfo()?.complete_rank ?? 0}位`;
  }
}
