import { component, Component, Label, Sprite, type Node, type Prefab, type SpriteFrame } from "engine";
import { EDGE } from "client/Common/Blocks/text";

/** The letters of a plain tab, then those of the selected one. */
const LETTERS = [
  { color: 0x86879f, outline: null },
  { color: 0xffffff, outline: { color: EDGE, width: 3 } },
];

/** The tabs of the card. A tab's content is made when it is first selected, and kept. */
@component("ProfileTabs")
export class ProfileTabs extends Component {
  /** The first child of each is its label. */
  tabs: Node[] = [];
  contentSlot!: Node;
  /** Null for a content that is part of the card. */
  tabContents: (Prefab | null)[] = [];
  tabContentNodes: Node[] = [];
  tabBgFrames: SpriteFrame[] = [];
  currentTab = -1;

  override onLoad(): void {
    for (const [index, tab] of this.tabs.entries()) this.listen(tab, "click", () => this.setActiveTab(index));
    this.listen(this.contentSlot, "resized", () => this.updateTabContent(this.currentTab));
  }

  setActiveTab(index = 0): void {
    if (index === this.currentTab) return;
    this.currentTab = index;
    for (const [at, tab] of this.tabs.entries()) {
      const look = Number(at === index);
      tab.need(Sprite).frame = this.tabBgFrames[look]!;
      const { color, outline } = LETTERS[look]!;
      const label = tab.children[0]!.need(Label);
      label.node.color = color;
      label.outline = outline;
      const content = this.tabContentNodes[at];
      if (content) content.active = at === index;
    }
    this.updateTabContent(index);
  }

  private updateTabContent(index: number): void {
    if (index < 0) return;
    const content = this.tabContentNodes[index] ?? this.tabContents[index]!.create();
    this.tabContentNodes[index] = content;
    content.height = this.contentSlot.height;
    if (!content.parent) this.contentSlot.append(content);
  }
}
