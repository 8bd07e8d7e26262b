/*
 * Shows a timed offer to swap the hand, with its price or a free tip. On load it starts the
 * countdown first and only then waits for the price, so a slow answer does not delay the clock.
 * The price comes from the config by bet level or, in challenge mode, by round, which is read from
 * storage or requested. Accepting sends the request and closes the view if it succeeds.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import { ApiClanChallenge } from "client/Scripts/Service/ApiClanChallenge";
import {
  BetLevel,
  GamePlayType,
  MatchType,
  PrivilegeId,
  ReplaceHandCardCostConfig,
} from "client/Scripts/Service/Constant";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { VipStore } from "client/Scripts/Store/VipStore";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { reqReplaceHandCard } from "../zado_req";

/** Offers another starting hand, until the first turn begins. The server charges the price. */
@component("ReplaceHandCard")
export class ReplaceHandCard extends Component {
  currencySprite!: Sprite;
  coinFrame!: SpriteFrame;
  diamondFrame!: SpriteFrame;
  tipsLabel!: Label;
  countDownLabel!: Label;
  freeTip!: Node;

  override async onLoad(): Promise<void> {
    let left = GameStore.getLastTime();
    this.countDownLabel.text = `（${left}）`;
    // The remaining time is read once and then counted down here; a start of 1 shows 0 after one
    // second and closes the view in the same tick.
    this.every(1, () => {
      this.countDownLabel.text = `（${--left}）`;
      if (left <= 0) this.node.destroy();
    });
    const price = await priceOfHand();
    // The countdown may have destroyed the view during the wait, so its parts must not be touched
    // before this check. Without a price the texts stay as they were.
    if (!price || !this.valid) return;
    this.freeTip.active = VipStore.hasPrivilege(PrivilegeId.ShuffleFree);
    if (this.freeTip.active) return;
    this.tipsLabel.text = `是否更换手牌？ ${price.amount}`;
    this.currencySprite.frame =
      price.currency_type === CurrencyType.Coin ? this.coinFrame : this.diamondFrame;
    this.currencySprite.node.active = true;
  }

  @noRepeat()
  async onChangeCardClicked(): Promise<void> {
    // The node goes only when the request succeeds; a rejection goes to `showRefusal` and leaves
    // the offer open.
    await reqReplaceHandCard().then(() => this.node.destroy(), showRefusal);
  }
}

async function priceOfHand() {
  const { normal, challenge } = ReplaceHandCardCostConfig;
  if (GameStore.isChallengeMode()) {
    const round = await challengeRound(GameStore.getMatchType());
    // The entry used is one past the round: round 2 reads `challenge[3]`.
    return round === undefined ? undefined : challenge[round + 1];
  }
  // A room with bet level 0, like any mode that is neither match nor room, pays the price of
  // `Level1`.
  const goesByStake = GameStore.isMatchMode() || (GameStore.isRoomMode() && GameStore.getBetLevel() > 0);
  return normal[goesByStake ? GameStore.getBetLevel() : BetLevel.Level1];
}

/** As the challenge's lobby stored it, else from the server. */
async function challengeRound(match_type: MatchType): Promise<number | undefined> {
  const key = `${StorageType.ChallengeRound}_${match_type}`;
  const stored = StorageUtil.getItem<number>(key);
  // A stored 0 counts as absent and leads to a request.
  if (stored) return stored;
  const [error, status] = await (match_type === MatchType.Clan3v3
    ? ApiClanChallenge.getClan3v3Info()
    : Api.getChallengeStatus({ match_type, game_type: GamePlayType.Diru }));
  if (error) return undefined;
  StorageUtil.setItem(key, status.round);
  return status.round;
}
