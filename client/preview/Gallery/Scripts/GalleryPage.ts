import { component, Component, type Node, type ScrollView, type TouchEvent } from "engine";

/** One long page, and an index that leads to its sections. */
@component("GalleryPage")
export class GalleryPage extends Component {
  scrollView!: ScrollView;
  headings: Node[] = [];

  onIndex(event: TouchEvent, section: string): void {
    const heading = this.headings[Number(section)]!;
    this.scrollView.scrollTo({ y: 20 - heading.y - heading.height / 2 }, 0.4);
  }
}
