/*
 * Feeds two swipers from one list of pictures and shows the path of a tapped one as a toast. The
 * prefab has to wire at least two swipers, as both are filled without a check.
 */
import { component, Component, type NodeEvent } from "engine";
import { Swiper, type SwiperEntry } from "client/Scripts/Component/Swiper";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

const pictures = ["party-popper", "wrapped-gift", "trophy"];

/** Pictures that turn by themselves; one alone rests. A tap tells which one it was. */
@component("BannersDemo")
export class BannersDemo extends Component {
  banners: Swiper[] = [];

  override onLoad(): void {
    const entries = pictures.map((name, index) => ({
      img: `/files/avatar/${name}.png`,
      reddot: index,
      name,
    }));
    this.banners[0]!.setData(entries);
    // The slice from 1 to 2 holds a single entry, the gift, for the case of one picture alone.
    this.banners[1]!.setData(entries.slice(1, 2));
    this.node.on(Swiper.EventType.SwiperClicked, ({ data }: NodeEvent) =>
      UIUtil.getInstance().toast((data as SwiperEntry).img),
    );
  }
}
