/*
 * Lays out the popup that sells levels and wires its nodes to the BattlePassBuyLevelPopup
 * component. The texts, the reward list and the price stay blank here, because the component fills
 * them each time an offer is selected. A touch on an offer sends its index to onSelectToggle, and
 * the big button starts the purchase.
 */
import { prefab, Toggle, wire } from "engine";
import { LoopBox } from "client/Common/Blocks/lists";
import { FAINT, Text } from "client/Common/Blocks/text";
import { levelOffers } from "client/Scripts/BundleScripts/BattlePass/record";
import { PopupCell } from "../Blocks/popupCell";
import { PassPopup, Skinned, SkinnedButton, Styled } from "../Blocks/skinned";
import { BattlePassBuyLevelPopup, COLUMNS } from "../Scripts/Popups/BattlePassBuyLevelPopup";

const $ = wire(BattlePassBuyLevelPopup);

/**
 * The toggles join $.options in the order of levelOffers, and data carries the same index as a
 * string, so index i means the same offer on both sides. Offers stand 202 units apart around the
 * second one: indexes 0, 1 and 2 give x of -202, 0 and 202.
 */
export default prefab(
  BattlePassBuyLevelPopup,
  {},
  <PassPopup
    name="BattlePassBuyLevelPopup"
    size={[680, 880]}
    title={["购买等级", "buy_level_title", "title_level"]}
  >
    <Styled as="lab_toLevel" label={$.labToLevel} bold fontSize={34} y={344} />
    <Skinned as="buy_level_frame" y={110}>
      <LoopBox name="rewards" size={[560, 374]} columns={COLUMNS} ends={10} list={$.loopList} />
      <Skinned as="icon_empty" ref={$.iconEmpty} y={26}>
        <Text text="暂无可解锁的奖励" color={FAINT} y={-96} />
      </Skinned>
    </Skinned>
    <PopupCell ref={$.itemPrefab} />
    <Styled as="lab_toLevelUnlock" label={$.labToLevelUnlock} fontSize={26} y={-118} />
    {levelOffers.map(({ count }, index) => (
      <Skinned as="btn_chooseLevel" x={(index - 1) * 202} y={-202}>
        <Toggle ref={$.options} click={$.onSelectToggle} data={String(index)} />
        <Skinned as="btn_chooseLevelMask" ref={wire(Toggle).mark} />
        <Styled as="lab_chooseLevel" text={`买${count}级`} title fontSize={34} y={3} />
      </Skinned>
    ))}
    <SkinnedButton
      as="btn_big"
      ref={$.btnBuy}
      label={$.labMoney}
      style="lab_btn_buy"
      fontSize={40}
      y={-330}
      click={$.onTouchBuy}
    />
  </PassPopup>,
);
