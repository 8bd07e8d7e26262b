/*
 * Fills a banner with three pictures and shows the path of a tapped one as a toast. The swiper is
 * wired in by the prefab and has to be there before onLoad runs.
 */
import { component, Component, type NodeEvent } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { Swiper, type SwiperEntry } from "client/Scripts/Component/Swiper";

const pictures = ["party-popper", "wrapped-gift", "trophy"];

/** Pictures that turn by themselves; a tap tells which one it was. */
@component("BannersDemo")
export class BannersDemo extends Component {
  banner!: Swiper;

  override onLoad(): void {
    const entries = pictures.map((name, index) => ({
      img: `/files/avatar/${name}.png`,
      reddot: index,
      name,
    }));
    this.banner.setData(entries);
    // Listens on this component's own node, not on the swiper's; the event carries the entry that
    // was given to setData.
    this.node.on(Swiper.EventType.SwiperClicked, ({ data }: NodeEvent) =>
      services.uiUtil.toast((data as SwiperEntry).img),
    );
  }
}
