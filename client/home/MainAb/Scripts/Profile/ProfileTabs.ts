import { component, Component, Sprite, type Node, type Prefab, type SpriteFrame } from "engine";

/** The label colour of a plain tab, then that of the selected one. */
const LABEL_COLORS = [0x86879f, 0xffffff];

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
  }

  setActiveTab(index = 0): void {
    if (index === this.currentTab) return;
    this.currentTab = index;
    for (const [at, tab] of this.tabs.entries()) {
      const look = Number(at === index);
      tab.get(Sprite)!.frame = this.tabBgFrames[look]!;
      tab.children[0]!.color = LABEL_COLORS[look]!;
      const content = this.tabContentNodes[at];
      if (content) content.active = at === index;
    }
    this.updateTabContent(index);
  }

  private updateTabContent(index: number): void {
    const content = this.tabContentNodes[index] ?? this.tabContents[index]!.create();
    this.tabContentNodes[index] = content;
    content.height = this.contentSlot.height;
    if (!content.parent) this.contentSlot.append(content);
  }
}
