import type { Component } from "engine";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { VipStore } from "client/Scripts/Store/VipStore";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import type { SpineUrls } from "./SpineProgressBar";

const SMALL_SKIN = 13006;

/** A countdown effect, which a `SpineProgressBar` shows in place of a seat's plain ring. */
export interface CountdownSkin {
  urls: SpineUrls;
  /** Its art is smaller than that of the others, so it needs a larger scale. */
  isSmall: boolean;
}

/** Null for an id that the catalogue lacks, or has without all three files. */
export function countdownSkin(id: number): CountdownSkin | null {
  const { spine_image_url, spine_skeleton_url, spine_atlas_url } =
    ConfigStore.getCountdownEffectConfig(id)?.extra ?? {};
  if (!spine_image_url || !spine_skeleton_url || !spine_atlas_url) return null;
  return { urls: { spine_image_url, spine_skeleton_url, spine_atlas_url }, isSmall: id === SMALL_SKIN };
}

/** Finds out for one ring which skin its player wears. The server is asked once for each player. */
export class WornCountdown {
  private readonly playerCountDownPropIdMap = new Map<number, Promise<number>>();
  private readonly latest: Latest;

  constructor(ring: Component) {
    this.latest = new Latest(ring);
  }

  /** Null when the player wears none, and when a newer call or `drop` came before the answer. */
  async of(uid: number): Promise<CountdownSkin | null> {
    const asked = this.playerCountDownPropIdMap;
    if (!asked.has(uid)) asked.set(uid, VipStore.getCountdownPrivilege(uid));
    const id = await this.latest.of(asked.get(uid)!);
    return id === GONE ? null : countdownSkin(id);
  }

  drop(): void {
    this.latest.drop();
  }
}
