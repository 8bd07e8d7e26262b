/*
 * Leads from three buttons into the casual games and from three more to their rules. Angry checks
 * the coins and creates a team straight away at a fixed stake. The other two go through one
 * helper, which picks either the match view or the guide. Each tap to enter is tracked first, so
 * one that ends in a refusal or in a guide is counted too.
 */
import { component } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import { GAME_RATE_COIN } from "client/Scripts/Service/GameConfig";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { createTeam } from "client/Scripts/Store/teamLobby";
import { tooLittle } from "client/Scripts/UI2/tooLittle";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { tapsOn } from "../track";

const track = tapsOn("休闲模式");

/** The stake of every Duver Izu match that this page starts. */
export const CASUAL_STAKE = BetLevel.Level2;

/** The three casual games. */
@component("ModeNew")
export class ModeNew extends UIView {
  @noRepeat()
  async onTouchEnterAngry(): Promise<void> {
    track(ReportNames.Angry);
    // Coins that are not known count as 0. Only fewer coins than the rate are refused; exactly the
    // rate is enough.
    if ((Account.getCoin() ?? 0) < GAME_RATE_COIN[CASUAL_STAKE]!) return tooLittle("金币");
    await createTeam(GamePlayType.Angry, MatchType.Single, CASUAL_STAKE);
  }

  onTouchEnterDiziVive(): void {
    track(ReportNames.DiziVive);
    enterLobby(tmproom.RoomType.DiziVive, StorageType.VEzevModeGuidePopup, UI.VEzevGuidePopup);
  }

  onTouchEnterRodUro(): void {
    track(ReportNames.RodUro);
    enterLobby(tmproom.RoomType.RodUro, StorageType.RodUroModeGuidePopup, UI.RodUroGuidePopup);
  }

  onTouchAngryHelp(): void {
    uiManager.open(UI.Tutorial, { gameType: GamePlayType.Angry, matchType: MatchType.Single });
  }

  /**
   * The help buttons open the guide whatever the stored mark says, so the rules can be read again
   * at will.
   */
  onTouchDiziViveHelp(): void {
    uiManager.open(UI.VEzevGuidePopup);
  }

  onTouchRodUroHelp(): void {
    uiManager.open(UI.RodUroGuidePopup);
  }
}

/** The rules come first, once on each device; the guide itself remembers that it was shown. */
function enterLobby(roomType: tmproom.RoomType, guideShown: string, guide: UINameFor): void {
  // The mark is only read here, so the guide has to set it; until it does, each tap leads to the
  // guide again. On that path the match view is not opened from here.
  if (StorageUtil.getItem(guideShown)) uiManager.open(UI.VEzevMatch, { roomType });
  else uiManager.open(guide);
}
