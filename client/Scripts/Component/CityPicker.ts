import { component, Layout, stage, type Node } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { CITY, PROVINCE } from "./places";
import type { Wheel } from "./Wheel";

export { CITY, PROVINCE };

export interface Place {
  province: string;
  city: string;
}

export interface CityPickerParams extends Partial<Place> {
  onConfirm: (place: Place) => void;
}

/** Whether the screen is taller than the design's shape, which is taken to mean that it has a home bar. */
export function hasHomeBar(): boolean {
  return stage.size.height / stage.size.width > 1334 / 750;
}

/** Two wheels for where a player comes from: the provinces, and the cities of the chosen one. */
@component("CityPicker")
export class CityPicker extends UIView<CityPickerParams> {
  safeArea!: Node;
  provinces!: Wheel;
  cities!: Wheel;
  private onConfirm: CityPickerParams["onConfirm"] = () => {};

  override onLoad(): void {
    this.listen(stage.events, "resized", this.fit);
    this.provinces.node.on("picked", (row: number) => this.cities.show(CITY[row]!, 0, 0.2));
  }

  /** A place that is not in the tables starts at the first one. */
  override init({ province = "", city = "", onConfirm }: CityPickerParams): void {
    this.onConfirm = onConfirm;
    const row = Math.max(PROVINCE.indexOf(province), 0);
    this.provinces.show(PROVINCE, row);
    this.cities.show(CITY[row]!, Math.max(CITY[row]!.indexOf(city), 0));
    this.fit();
  }

  /** At once, since the sheet slides in and stands on the lower edge by its height. */
  private fit(): void {
    this.safeArea.active = hasHomeBar();
    this.node.need(Layout).arrange();
  }

  confirm(): void {
    const { index } = this.provinces;
    const place = { province: PROVINCE[index]!, city: CITY[index]![this.cities.index]! };
    this.close();
    this.onConfirm(place);
  }
}
