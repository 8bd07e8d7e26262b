/*
 * Builds the dialog for the rules of a game: three choosers, for rounds, winning coins and
 * starting base level, above the answer buttons. Each chooser registers in the popup's choosers
 * and knows by its setting key which value it stands for.
 */
import { BlockInput, Mask, prefab, wire, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { Answers } from "../../Blocks/controls";
import { VEzevSettingPopup, ITEM_HEIGHT, VEzevChooser } from "../../Scripts/Popup/VEzevSettingPopup";

const $ = wire(VEzevSettingPopup);

/**
 * The key serves as both the node's name and the component's setting. The list hangs from its top
 * edge, half an item above the row's centre, so at one item's height it is level with the title
 * and any extra height goes downwards.
 */
function Chooser({ of, title, y }: { of: VEzevChooser["setting"]; title: string; y: number }): Content {
  const $chooser = wire(VEzevChooser);
  // Shared by list, mask and item, so the mask as built shows one item. The dividing line lies
  // just below the item's lower edge.
  const size = [250, ITEM_HEIGHT] as const;
  return (
    <node name={of} y={y}>
      <VEzevChooser ref={$.choosers} setting={of} />
      <Text
        ref={$chooser.title}
        name="title"
        text={title}
        bold
        align="left"
        fontSize={32}
        size={[240, 48]}
        x={-132}
      />
      <Picture
        ref={$chooser.list}
        name="list"
        frame="Common|Texture/input"
        sliced
        size={size}
        anchor={[0.5, 1]}
        x={130}
        y={ITEM_HEIGHT / 2}
      >
        <Picture name="arrow" frame="DiziVive|Texture/Center/drop" x={94} y={-ITEM_HEIGHT / 2} />
        <node ref={$chooser.mask} name="mask" size={size} anchor={[0.5, 1]}>
          <Mask />
          <node name="item" size={size}>
            <Text name="lab" bold fontSize={30} />
            <Picture name="line" frame="Common|Texture/line" size={[210, 2]} y={-ITEM_HEIGHT / 2 - 1} />
          </node>
        </node>
      </Picture>
    </node>
  );
}

/**
 * The answers come before the choosers, so a list that opens downwards is drawn over them. The
 * input blocker starts inactive; its zIndex of 2 places it above siblings that keep the default
 * order, so a list in use must be raised higher.
 */
export default prefab(
  VEzevSettingPopup,
  {},
  <Popup name="VEzevSettingPopup" title="玩法设置" size={[640, 560]}>
    <Answers y={-184} confirm={$.onTouchConfirm} cancel={$.close} />
    <Chooser of="maxRound" title="回合数" y={150} />
    <Chooser of="maxCoin" title="获胜喵币数" y={56} />
    <Chooser of="baseLevel" title="初始基地等级" y={-38} />
    <node ref={$.blockInput} name="blockInput" size={[750, 1624]} zIndex={2} active={false}>
      <BlockInput />
    </node>
  </Popup>,
);
