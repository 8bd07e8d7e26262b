import { readColor, type Node } from "engine";
import { loadBubble, type BubbleAssets } from "client/Scripts/Component/IMChatBubble";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";

export interface BubbleLook extends BubbleAssets {
  textColor: number;
  /** The colour of a gift's second line. */
  extTextColor: number;
}

const PLAIN_BUBBLE: BubbleLook = { corners: [], textColor: 0x333333, extTextColor: 0xfe606d };

/** Loads each bubble once. Their pictures stay in memory as long as `holder` lives. */
export class BubbleCache {
  private readonly looks = new Map<number, Promise<BubbleLook>>();
  private readonly loaded = new Map<number, BubbleLook>();

  constructor(private readonly holder: Node) {}

  /** Plain for a bubble that the catalogue lacks, and for one that does not load. */
  getBubbleAssets(id: number): Promise<BubbleLook> {
    if (!this.looks.has(id)) this.looks.set(id, this.load(id));
    return this.looks.get(id)!;
  }

  /** Plain until the bubble has loaded. It starts no load. */
  getBubbleAssetsSync(id: number): BubbleLook {
    return this.loaded.get(id) ?? PLAIN_BUBBLE;
  }

  clear(): void {
    this.looks.clear();
    this.loaded.clear();
  }

  private async load(id: number): Promise<BubbleLook> {
    const config = ConfigStore.getChatBubbleConfig(id);
    if (!config) return PLAIN_BUBBLE;
    try {
      const look = {
        ...(await loadBubble(config, this.holder)),
        textColor: readColor(config.extra?.text_color) ?? PLAIN_BUBBLE.textColor,
        extTextColor: readColor(config.extra?.ext_text_color) ?? PLAIN_BUBBLE.extTextColor,
      };
      this.loaded.set(id, look);
      return look;
    } catch (error) {
      console.warn(`Bubble ${id} did not load:`, error);
      this.looks.delete(id);
      return PLAIN_BUBBLE;
    }
  }
}
