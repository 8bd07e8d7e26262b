/*
 * Shows what a treasure box may hold and draws from it once or ten times. The box comes in as the
 * route's params, and its currency decides the icon, the request and how the purse is updated.
 * Both ways of drawing give back a reward or nothing, so the click handler treats them alike and
 * opens the result only for a reward.
 */
import {
  component,
  type Label,
  type Prefab,
  type ScrollView,
  type Sprite,
  type SpriteFrame,
  type TouchEvent,
} from "engine";
import type { Price } from "client/Common/Scripts/Price";
import { Api } from "client/Scripts/Service/Api";
import { TreasureCurrencyType } from "client/Scripts/Service/Enums";
import type { TreasureBox } from "client/Scripts/Service/routes/treasure";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { offerKeys } from "./keys";
import { TreasurePreviewItem } from "./TreasurePreviewItem";

/**
 * Each entry is matched by index with a price in `costs`, so the two must stay equally long and in
 * the same order.
 */
export const DRAWS = [1, 10];

/** What a box may hold, and the buttons that open it once or ten times. */
@component("TreasurePreview")
export class TreasurePreview extends UIView<TreasureBox> {
  title!: Label;
  picture!: Sprite;
  chances!: ScrollView;
  rowPrefab!: Prefab;
  /** In the order of `DRAWS`. */
  costs: Price[] = [];
  keyIcon!: SpriteFrame;
  teamCoinIcon!: SpriteFrame;

  private get isTeamBox(): boolean {
    return this.route.params.currencyType === TreasureCurrencyType.TEAMCOIN;
  }

  override init({ name, image, box_key_num: cost, show = [] }: TreasureBox): void {
    this.title.text = name;
    ImageUtil.loadAvatar(this.picture, image);
    const icon = this.isTeamBox ? this.teamCoinIcon : this.keyIcon;
    // A box that costs 3 writes 3 on the first button and 30 on the second.
    for (const [index, count] of DRAWS.entries()) this.costs[index]!.write(String(cost * count), icon);
    for (const chance of show) {
      const row = this.rowPrefab.create();
      this.chances.content!.append(row);
      row.need(TreasurePreviewItem).setWorldItemMessage(chance);
    }
  }

  @noRepeat()
  async onLotteryClick(_touch: TouchEvent, count: string): Promise<void> {
    const draw = this.isTeamBox ? drawWithTeamCoins : drawWithKeys;
    // The button passes its count as text, while the request and the key sum need a number.
    const reward = await withSpinner(draw(this.route.params, Number(count)), 0);
    if (!reward) return;
    Account.refreshBalances();
    AudioUtil.playAudio(AudioName.ActLottery);
    await uiManager.openWhenFree(UI.TreasureResult, { reward });
  }
}

/**
 * Draws for keys and tells the player about a failure itself, so the caller only has to stop on
 * null.
 */
async function drawWithKeys({ id, box_key_num }: TreasureBox, count: number) {
  const [error, answer] = await Api.lotteryTreasure(id, count);
  if (error) {
    uiManager.toast(error.getMessage());
    // A busy server refuses with the same code.
    if (error.code === 500 && Account.getKeyNum() < box_key_num * count) offerKeys();
    return null;
  }
  // The server's count replaces the local one; nothing is subtracted here.
  Account.setKeyNum(answer.box_key_num);
  return answer.reward;
}

function drawWithTeamCoins({ id }: TreasureBox, count: number) {
  return granted(Api.lotteryTeamTreasure(id, count));
}
