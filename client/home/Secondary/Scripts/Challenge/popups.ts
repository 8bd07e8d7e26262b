import { component, type Label, type Node, type ScrollView, type TouchEvent } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { NUMERALS } from "./ChallengeTrack";

/** Names the round in which the run was lost; the parameter `round` counts the cleared ones. */
@component("ChallengeFailed")
export class ChallengeFailed extends UIView<{ round: number }> {
  desc!: Label;

  override init({ round }: { round: number }): void {
    this.desc.text = `本次挑战止步第${NUMERALS[round]}轮`;
    AudioUtil.playAudio(AudioName.GameFail);
  }
}

/** The rules of the single contest (tab 0) and of the three-player contest (tab 1). */
@component("ChallengeSpecAlert")
export class ChallengeSpecAlert extends UIView<number | undefined> {
  tabs: Node[] = [];
  tabContents: Node[] = [];
  tabActiveIndicator!: Node;
  scrollView!: ScrollView;

  override init(chosen = 0): void {
    for (const [index, tab] of this.tabs.entries()) {
      tab.opacity = index === chosen ? 255 : 178;
      this.tabContents[index]!.active = index === chosen;
    }
    this.tabActiveIndicator.x = this.tabs[chosen]!.x;
    this.scrollView.scrollToTop();
  }

  onSetTab(_touch: TouchEvent, tab: string): void {
    this.init(Number(tab));
  }
}
