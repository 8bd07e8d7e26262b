import { component, type Label } from "engine";
import { tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { react } from "client/Scripts/Utils/observe";

interface Answers {
  onConfirm?: () => unknown;
  onCancel?: () => unknown;
}

/** A question that only its two buttons close. */
@component("PartyConfirm")
export class PartyConfirm<Params extends Answers = Answers> extends UIView<Params> {
  title!: Label;

  onConfirm(): void {
    this.route.params.onConfirm?.();
    this.close();
  }

  onCancel(): void {
    this.route.params.onCancel?.();
    this.close();
  }
}

/** Asks before a player of the room's game stands up. It goes with the game. */
@component("PartyUnsitConfirm")
export class PartyUnsitConfirm extends PartyConfirm {
  override onLoad(): void {
    react(this, () => PartyStore.isPlaying, this.close, { atOnce: false });
  }
}

/** Asks before the room changes its type, and with it its game. */
@component("PartySwitchConfirm")
export class PartySwitchConfirm extends PartyConfirm<Answers & { roomType: number }> {
  override init({ roomType }: { roomType: number }): void {
    this.title.text = `确定要切换到${tmproomTypeName[roomType]}吗？`;
  }
}
