/*
 * Shows one uploaded proof as a thumbnail and passes taps on it to the report page as events. It
 * has to be given its proof before a tap, since both events carry it. The cell does not remove
 * itself; the page destroys it and updates the list.
 */
import { component, Component, type Node, type NodeEvent, type Sprite } from "engine";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

export interface Proof {
  url: string;
  type: "image" | "video";
  /** The address of its thumbnail. */
  poster: string;
}

/** The thumbnail of a proof. */
@component("ReportPreviewItem")
export class ReportPreviewItem extends Component {
  picture!: Sprite;
  videoMark!: Node;
  private proof!: Proof;

  init(proof: Proof): void {
    this.proof = proof;
    this.videoMark.active = proof.type === "video";
    AssetUtil.setRemoteSpriteFrame(this.picture, proof.poster);
  }

  onPreview(): void {
    this.node.dispatch("report-item-preview", this.proof);
  }

  onDelete(): void {
    this.node.dispatch("report-item-remove", this.proof);
  }
}

declare module "engine" {
  interface NodeEvents {
    "report-item-preview": [NodeEvent<Proof>];
    "report-item-remove": [NodeEvent<Proof>];
  }
}
