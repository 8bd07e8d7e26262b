import { SkeletonFiles, type Node } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { Singleton } from "client/Scripts/Utils/Singleton";
import { Util } from "client/Scripts/Utils/Util";
import { SKIN_IDS } from "../Define/RodUroEnum";
import { allLines, linesOf, type ERodUroSkinAudioType } from "../Define/RodUroSkinAudioEnum";

/** The cats' skeletons, each from a bundle of its own. */
export class RodUroSkinMgr extends Singleton<RodUroSkinMgr>() {
  private readonly skinMap = new Map<number, SkeletonFiles>();

  /** The skins stay in memory as long as `holder` lives. One that does not load is left out. */
  async preload(holder: Node): Promise<void> {
    const load = async (id: number) => {
      const skin = await AssetsHandler.loadAssets(
        `RodUroSkin_${id}`,
        String(id),
        SkeletonFiles,
        holder,
      ).catch((error: unknown) => console.warn(`Another cat stands in for ${id}:`, error));
      if (skin && holder.valid) this.skinMap.set(id, skin);
    };
    await Promise.all(SKIN_IDS.map(load));
  }

  getSkin(id: number): SkeletonFiles | undefined {
    return this.skinMap.get(id) ?? this.skinMap.get(SKIN_IDS[0]!);
  }

  clear(): void {
    this.skinMap.clear();
  }
}

/** The cats' voices, under the game's sound switch. */
export class RodUroSkinAudioMgr extends Singleton<RodUroSkinAudioMgr>() {
  /** False while the table is rebuilt, so that a cat that is already out does not cry out again. */
  canPlay = true;

  /** Plays a random line of that cat and type. */
  playAudio(skinId: number, type: ERodUroSkinAudioType): void {
    const lines = linesOf(skinId, type);
    if (this.canPlay && lines.length)
      RodUroAudioMgr.ins.playAudio(lines[Util.getRandomInt(0, lines.length - 1)]!);
  }

  async preloadAudioEffect(): Promise<void> {
    if (RodUroAudioMgr.ins.isOpenVoice) await AudioUtil.preloadAudio(allLines());
  }

  releaseAudioEffect(): void {
    AudioUtil.releaseAudioAssets(allLines());
  }
}
