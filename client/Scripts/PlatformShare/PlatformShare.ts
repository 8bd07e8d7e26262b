/*
 * Builds the cards that players send to friends and hands them to the platform. Each class makes
 * its card in `getShareAppMessage`, apart from the sending, and most queries carry the inviter's
 * id for whoever opens the link. Shares that are judged by the player's time away go through
 * `sendTimed`, which notes the start in `LaunchUtil`; the others go straight to `send`.
 */
import { deviceNow } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { LaunchUtil } from "client/Scripts/Loading/LaunchUtil";
import type { SharedCard } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { cardQuery } from "client/Scripts/Store/room/shareCards";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { ROOM_CARD } from "client/Scripts/Whereabouts/links";

const { party, rodUro, players, challenge } = Settings.shareImages;

/** An invitation to the player's current party room. */
export class PartyShare {
  static readonly type = ROOM_CARD;

  static share(): void {
    // `this` is the class that the call names, so `PartyRodUroShare.share()` sends its own card
    // through this method.
    send(this.getShareAppMessage());
  }

  static getShareAppMessage(): SharedCard {
    const title = `我正在玩${DisplayNames.product}，快来和我一起玩吧！`;
    return { title, ...party, query: cardQuery(this.getInvitePayload()) };
  }

  /** For hosts that deliver invitations themselves. */
  static getInvitePayload() {
    // The room is read at the time of the call, so a payload kept for later may name a room the
    // player has left.
    return { type: this.type, inviter: Account.getUid(), rid: PartyStore.rid };
  }

  static getRodUroInvitePayload() {
    return { title: rodUroTitle, ...this.getInvitePayload() };
  }
}

/**
 * Built once when the module loads, unlike the titles that are put together for each card.
 */
const rodUroTitle = `我正在玩"${DisplayNames.RodUro}"，快来一起玩吧！`;

/**
 * Inherits the payload with `ROOM_CARD` as its type, so its links differ from a plain party
 * invitation in title and picture only.
 */
export class PartyRodUroShare extends PartyShare {
  static override getShareAppMessage(): SharedCard {
    return { title: rodUroTitle, ...rodUro, query: cardQuery(this.getInvitePayload()) };
  }
}

/** A share for an activity that rewards it. `LaunchUtil` judges its success when the player returns. */
export class ActShare {
  /**
   * Declared as `string`, since the literal type would not let `BattlePassShare` override it with
   * another value.
   */
  static readonly type: string = "act_share";

  static share(actId: number): void {
    // Set before sending, so that the id is in place whenever the player returns.
    LaunchUtil.act_id = actId;
    sendTimed(this.getShareAppMessage(actId));
  }

  static getShareAppMessage(actId: number): SharedCard {
    const title = `最近在玩“${DisplayNames.product}”桌游，你也来试试~`;
    // Names `ActShare` and not `this`, so cards of `BattlePassShare` carry "act_share" too.
    const query = cardQuery({ type: ActShare.type, inviter: Account.getUid(), act_id: actId });
    return { title, ...players, query };
  }
}

/** Leaves `LaunchUtil.act_id` unchanged: the pass's tasks count every share. */
export class BattlePassShare extends ActShare {
  static override readonly type = "battle_pass";

  static override share(actId: number): void {
    sendTimed(this.getShareAppMessage(actId));
  }
}

export class DailyShare {
  static readonly type = "daily_share";

  static share(): void {
    sendTimed(this.getShareAppMessage());
  }

  static getShareAppMessage(): SharedCard {
    return TeamStore.getDailyShareMsg();
  }

  /** Fetches the reward; rejects with the server's error. */
  static async onShareSuccess(): Promise<void> {
    // The activity is whichever `LaunchUtil` holds at this moment, so its id must be set before
    // the reward is fetched.
    const [error] = await Api.shareSendCoin(LaunchUtil.act_id);
    if (error) throw error;
    uiManager.toast("分享成功");
  }
}

export class ChallengeShare {
  static readonly type = "challenge_share";

  static share(): void {
    send(this.getShareAppMessage());
  }

  static getShareAppMessage(): SharedCard {
    const title = `恭喜${Account.getNickName()}挑战赛登顶啦！`;
    return { title, ...challenge, query: cardQuery({ inviter: Account.getUid() }) };
  }
}

function send(card: SharedCard): void {
  platform.shareAppMessage(card);
}

/** Hosts report no result of a share, so it counts as done if the player stays away long enough. */
function sendTimed(card: SharedCard): void {
  // Taken before the card is sent, so the whole absence counts. A new share overwrites the start
  // of the one before.
  LaunchUtil.shareStartTime = deviceNow();
  send(card);
}
