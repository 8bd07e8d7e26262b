/*
 * Fills one privilege cell. setData looks the privilege up by id and keeps it; onPreview and the
 * subclass's setProgress both rely on it, so setData has to come first.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import { VipPrivileges, type PrivilegeId } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

/** A privilege on the VIP page; a tap previews it. */
@component("VipBasePrivilegeItem")
export class VipBasePrivilegeItem extends Component {
  icon!: Sprite;
  nameLabel!: Label;
  protected privilege!: (typeof VipPrivileges)[number];

  /**
   * `active` chooses between the coloured and the inactive icon. It doesn't affect the tap: a
   * privilege that isn't granted can still be previewed.
   */
  setData(id: PrivilegeId, { active = false } = {}): void {
    this.privilege = VipPrivileges.find((row) => row.id === id)!;
    const { name, iconActive, iconInactive } = this.privilege;
    this.nameLabel.text = name;
    AssetUtil.setSpriteFrame(
      this.icon,
      `Textures/PrivilegeIcon/${active ? iconActive : iconInactive}`,
      "Vip",
    );
  }

  onPreview(): void {
    uiManager.open(this.privilege.previewPageId);
  }
}

/** A privilege that also requires enough diamonds spent in the past 30 days. */
@component("VipPlusPrivilegeItem")
export class VipPlusPrivilegeItem extends VipBasePrivilegeItem {
  statusPlate!: Node;
  statusLabel!: Label;

  /**
   * Compares the diamonds of the period with the privilege's threshold, which itself counts as
   * reached. With 7000 of 8000 the plate is red and reads "未激活 7000/8000"; at 8000 it turns gold.
   * A privilege without a threshold counts as 0 and is active from the start.
   */
  setProgress(period: number, visible = true): void {
    const threshold = this.privilege.diamondThreshold ?? 0;
    const isActive = period >= threshold;
    this.statusPlate.active = visible;
    this.statusPlate.color = isActive ? 0xf1b668 : 0xff524b;
    this.statusLabel.text = isActive ? "已激活" : `未激活 ${period}/${threshold}`;
  }
}
