/*
 * Draws one ring with an optional name and count, and reports a click as an event that carries the
 * ring's id. What a click means is up to the listener; LoverManage, for one, opens a preview.
 */
import { Button, component, Component, NodeEvent, type Label, type Node, type Sprite } from "engine";
import type { OwnedRing } from "client/Scripts/Store/account/backpack";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { liningOf } from "client/Scripts/Utils/PropUtil";
import { Util } from "client/Scripts/Utils/Util";

export type RingClick = NodeEvent<{ ring_id: number }>;

/** A ring in its box. */
@component("LoverRing")
export class LoverRing extends Component {
  /**
   * The string has to match the key declared in NodeEvents below.
   */
  static readonly EventType = { RingClick: "ring_click" } as const;

  box!: Node;
  picture!: Sprite;
  nameLabel!: Label;
  /** Its parent is the badge behind it. */
  count!: Label;
  highlight!: Node;
  private ringId = 0;

  setData({ ring_id, count }: OwnedRing, { showRingCount = true, showRingName = true } = {}): void {
    // Stored before the lookup, so a click carries the new id even when the ring has no config and
    // drawing stops.
    this.ringId = ring_id;
    const ring = ConfigStore.getRingConfig(ring_id);
    if (!ring) return;
    AssetUtil.setRemoteSpriteFrame(this.picture, ring.pic, { objectFit: "fit-width" });
    this.nameLabel.text = showRingName ? Util.strClamp(ring.name, 5) : "";
    this.count.text = showRingCount ? String(count) : "";
    // Switches the whole badge, so that no empty one remains, and brings it back when a count is
    // shown again.
    this.count.node.parent!.active = showRingCount;
    this.box.color = liningOf(ring_id);
  }

  setActive(isChosen: boolean): void {
    this.highlight.active = isChosen;
    // A chosen ring takes no clicks until it is no longer the choice.
    this.node.need(Button).interactable = !isChosen;
  }

  onClick(): void {
    this.node.dispatch(new NodeEvent(LoverRing.EventType.RingClick, { ring_id: this.ringId }));
  }
}

/**
 * Merges the event into the engine's types, so that its name and data are known to the compiler.
 */
declare module "engine" {
  interface NodeEvents {
    ring_click: [RingClick];
  }
}
