import type { Node, PrefabAsset } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { AssetsHub } from "client/Scripts/AssetsManager/AssetsHub";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Singleton } from "client/Scripts/Utils/Singleton";

const { RoomType } = tmproom;

const mainViews: Record<number, [bundle: string, path: string]> = {
  [RoomType.RT_Undefined]: ["Party", "Prefab/PartySeatList"],
  [RoomType.Chat]: ["Party", "Prefab/PartySeatList"],
  [RoomType.FindMate]: ["Party", "Prefab/GameFindMate"],
  [RoomType.DiziVive]: ["DiziVive", "Prefab/VEzevGameView"],
  [RoomType.RodUro]: ["RodUro", "Prefab/RodUroGameView"],
};

/** Loads the main view of each room type: the seats or the game above the messages. */
export class PartyLoader extends Singleton<PartyLoader>() {
  /** Null when the prefab does not load; the asset loader has logged the failure. */
  async preload(roomType: number): Promise<PrefabAsset | null> {
    const address = mainViews[roomType];
    return address ? await AssetsHandler.loadPrefab(...address).catch(() => null) : null;
  }

  /** The new node keeps its prefab loaded until it is destroyed. */
  async instantiateMainUi(roomType: number): Promise<Node | null> {
    const prefab = await this.preload(roomType);
    if (!prefab) return null;
    const node = prefab.create();
    (node.get(AssetsHub) ?? node.add(AssetsHub)).appendAsset(prefab.address, prefab);
    return node;
  }
}
