import { component, Component, type Node, type Sprite, type SpriteFrame } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import SVGAUtil from "client/Scripts/Lib/SVGASupport/SVGAUtil";
import { Api } from "client/Scripts/Service/Api";
import { MatchType } from "client/Scripts/Service/Constant";
import { CONTEST_CHANGES, contestWindows } from "client/Scripts/Service/contestRules";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { Result } from "client/Scripts/Service/http";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { nextStrike, ServerDate } from "client/Scripts/Service/serverTime";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";

type Contests = AnswerOf<"/challenge_api/get_challenge_info">;

/** The home page's contest button. It lights up during contest hours, with a tag for a clan contest or a free one. */
@component("ChallengeMode")
export class ChallengeMode extends Component {
  challengeSprite!: Sprite;
  /** The button's picture during contest hours. */
  openFrame!: SpriteFrame;
  closedFrame!: SpriteFrame;
  challengeOpenTag!: Node;
  challengeClanOpenTag!: Node;
  private readonly contests = new Need(this, () => this.fetch(), this.showContests, {
    changesAt: () => nextStrike(CONTEST_CHANGES),
  });

  override start(): void {
    this.listen(Emitter, CustomMessage.HomeShow, () => this.contests.ask());
  }

  /** Only while it is contest time does it matter which contests there are. */
  private async fetch(): Promise<Result<Contests>> {
    const { isContestTime, isClanTime } = contestWindows(new ServerDate());
    this.challengeSprite.frame = isContestTime || isClanTime ? this.openFrame : this.closedFrame;
    this.challengeClanOpenTag.active = isClanTime;
    if (isContestTime && !isClanTime) return Api.getChallengeInfo();
    return [null, {}];
  }

  private async showContests({ challenge_infos = [] }: Contests): Promise<void> {
    const isFree = challenge_infos.some(
      ({ sign_up_coin, match_type }) => !(sign_up_coin > 0) && match_type !== MatchType.Clan3v3,
    );
    this.challengeOpenTag.active = isFree;
    if (isFree && !StorageUtil.getItem(StorageType.ChallengeShinedToday)) await this.shine();
  }

  /** Plays the tag's shine, once on each device. The still tag shows until the animation has loaded. */
  private async shine(): Promise<void> {
    const [error, animation] = await SVGAUtil.preload(Settings.contestShine);
    if (error || !this.valid) return;
    const show = (shining: boolean) => {
      this.challengeOpenTag.find("Sprite")!.active = !shining;
      this.challengeOpenTag.find("Svga")!.active = shining;
    };
    show(true);
    StorageUtil.setItem(StorageType.ChallengeShinedToday, true);
    this.challengeOpenTag
      .find("Svga")!
      .need(SVGARender)
      .init(animation, { loop: 1, destroyAfterStop: false, onComplete: () => show(false) });
  }
}
