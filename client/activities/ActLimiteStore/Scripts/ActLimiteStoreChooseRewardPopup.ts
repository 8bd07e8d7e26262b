/*
 * Lets the player choose the core reward of the draws and sends the choice to the server. Opening
 * sets the toggles from the bound option and fills the reward cells; confirming sends the chosen
 * option's uniqueId and closes. The choice is not stored: it is read from the toggles by index
 * each time it is needed.
 */
import { component, type Node, type Toggle } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { COIN_OPTION, LOTTERY_AVATAR, type StoreItem } from "./record";

/**
 * Gives [3057, 3053, 1]. The coins must stay last, because init reaches their toggle with at(-1).
 */
export const OPTION_IDS = [...LOTTERY_AVATAR, COIN_OPTION.id];

/** Whether the player owns both frames permanently. */
export function hasAllAvatars(): boolean {
  return LOTTERY_AVATAR.every((id) => {
    const frame = Account.findUserTargetAvatarBox(id);
    // The first of the two fields that is neither missing nor 0 decides, and it must be -1. With 0
    // and 7 the result is 7, so the frame is temporary; with both missing it counts as permanent.
    return !!frame && (frame.expire || frame.expire_time || -1) === -1;
  });
}

/** Binds the reward that the draws lead up to. */
@component("ActLimiteStoreChooseRewardPopup")
export class ActLimiteStoreChooseRewardPopup extends UIView<{ actConfig: StoreItem }> {
  /** In the order of `OPTION_IDS`. */
  toggles: Toggle[] = [];
  options: ActRewardItem[] = [];
  btnConfirm!: Node;

  override init({ actConfig }: { actConfig: StoreItem }): void {
    const bound = actConfig.special_act.cur_choose_reward?.id;
    // The coins can be picked only by a player who has no frame left to win.
    this.toggles.at(-1)!.node.active = hasAllAvatars();
    for (const [at, toggle] of this.toggles.entries()) toggle.checked = OPTION_IDS[at] === bound;
    // An option whose id is not in OPTION_IDS gets the index -1, finds no cell there and is
    // skipped.
    for (const option of actConfig.special_act.choose_rewards)
      this.options[OPTION_IDS.indexOf(option.id)]?.render(option);
    // Sets the confirm button for the opening state as well, which is disabled while nothing is
    // bound.
    this.onToggleChange();
  }

  onToggleChange(): void {
    GrayUtil.changeGrayEffect(this.btnConfirm, !this.chosenId, true);
  }

  @noRepeat()
  async onTouchConfirm(): Promise<void> {
    const { act_id, special_act } = this.route.params.actConfig;
    const option = special_act.choose_rewards.find(({ id }) => id === this.chosenId);
    // Confirming the option that is already bound sends nothing and just closes the popup.
    if (option && option.id !== special_act.cur_choose_reward?.id)
      await granted(ApiAct.setLotteryReward(act_id, option.uniqueId));
    // The page refetches when this closes, which may have been before the answer.
    if (this.valid) this.close();
    else uiManager.tellTop();
  }

  private get chosenId(): number | undefined {
    // With no toggle checked, findIndex gives -1 and the lookup gives undefined, which callers
    // read as no choice.
    return OPTION_IDS[this.toggles.findIndex(({ checked }) => checked)];
  }
}
