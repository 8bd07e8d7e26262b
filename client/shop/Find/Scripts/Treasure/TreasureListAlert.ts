import { component, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { TreasureBox } from "client/Scripts/Service/routes/treasure";
import { Account } from "client/Scripts/Store/Account";
import { offeredHere } from "client/Scripts/Store/config/goods";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { offerKeys } from "./keys";
import { TreasureItem } from "./TreasureItem";

/** The boxes that keys open. */
@component("TreasureListAlert")
export class TreasureListAlert extends UIView {
  list!: List;
  private boxes: TreasureBox[] = [];

  override async start(): Promise<void> {
    const [error, state] = await Api.getTreasureState();
    if (error || !state.treasure_box?.length)
      return uiManager.toast(error?.getMessage() ?? "获取宝箱信息失败");
    Account.setKeyNum(state.box_key_num);
    if (!this.valid) return;
    this.boxes = offeredHere(state.treasure_box);
    this.list.numItems = this.boxes.length;
  }

  onListRender(row: Node, index: number): void {
    row.get(TreasureItem)!.setWorldItemMessage(this.boxes[index]!);
  }

  onAddKeyClick(): void {
    offerKeys();
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    TreasureAlert: TreasureListAlert;
  }
}
