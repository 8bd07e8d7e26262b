/*
 * Lays out the two packs side by side, each with its rewards and its own buy button. Both lists
 * take their cells from the one $.loopPrefab, while the two extra cells on the right belong to the
 * dearer pack and are filled directly. The component supplies all rewards, but titles and prices
 * are fixed texts here, so a price change must be made by hand.
 */
import { prefab, wire } from "engine";
import { LoopBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PopupCell } from "../Blocks/popupCell";
import { PassPopup, Skinned, SkinnedButton } from "../Blocks/skinned";
import { BattlePassUnlockGiftPopup } from "../Scripts/Popups/BattlePassUnlockGiftPopup";

const $ = wire(BattlePassUnlockGiftPopup);
/**
 * Shared by both buy buttons. Their frames both stand at y 82, so the same -414 puts the buttons
 * level with each other.
 */
const buy = { as: "btn_small", style: "lab_btn_buy", fontSize: 36, y: -414 } as const;

export default prefab(
  BattlePassUnlockGiftPopup,
  {},
  <PassPopup
    name="BattlePassUnlockGiftPopup"
    size={[730, 1000]}
    title={["解锁高级奖励", "unlock_gift_title", "title_gift"]}
  >
    <Skinned as="unlock_gift_frame_left" x={-168} y={82}>
      <Text text="高级礼包" title fontSize={38} x={24} y={312} />
      <LoopBox name="rewards" size={[280, 594]} y={-37} columns={2} ends={8} list={$.loopListLeft} />
      <SkinnedButton {...buy} text="¥30购买" click={$.onTouchBuy30} />
    </Skinned>
    <Skinned as="unlock_gift_frame_right" x={168} y={82}>
      <Text text="限定礼包" title fontSize={38} x={24} y={312} />
      <Skinned as="icon_pro" x={136} y={346} />
      <LoopBox name="rewards" size={[280, 362]} y={79} columns={2} ends={8} list={$.loopListRight} />
      <Picture name="plus" frame="Common|Texture/row_yellow" sliced size={[280, 226]} y={-221}>
        <Text text="额外立即获得" title fontSize={26} y={88} />
        <PopupCell cell={$.plusItem1} x={-68} y={-20} />
        <PopupCell cell={$.plusItem2} forPoints x={68} y={-20} />
      </Picture>
      <SkinnedButton {...buy} text="¥68购买" click={$.onTouchBuy60} />
    </Skinned>
    <PopupCell ref={$.loopPrefab} />
    <Text text="解锁的高级奖励需达到对应等级才可领取" fontSize={26} y={-420} />
  </PassPopup>,
);
