/*
 * Lays out the popup for sending a lantern: its picture and name, the field for the wish, the row
 * of rewards and the send button. Just one reward cell stands here; the script's `init` asks for
 * as many as there are rewards. Typing and tapping go straight to the script's methods.
 */
import { EditBox, Layout, prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { ChoiceGround, texture, theme } from "../Blocks/choice";
import { ActLunarYearPrayerSendLanternPopup } from "../Scripts/ActLunarYearPrayerSendLanternPopup";
import { KINDS } from "../Scripts/records";

const $ = wire(ActLunarYearPrayerSendLanternPopup);
/**
 * Shared by the row, the cell and its grounds, which have to stay equal in size.
 */
const CELL = [134, 166] as const;

/**
 * The field takes up to 20 characters, more than the placeholder allows, so the script's `isWish`
 * decides whether a wish will do. The frames follow `KINDS`, as the script reads them at `toggle -
 * 1`.
 */
export default prefab(
  ActLunarYearPrayerSendLanternPopup,
  { lanternFrames: KINDS.map((kind) => texture(`lantern_${kind}`)) },
  <PosterPopup theme={theme} title="放灯祈愿" height={760}>
    <Picture name="lantern" sprite={$.sprLantern} scale={0.85} x={-110} y={240} />
    <Text label={$.labLanternName} bold fontSize={42} x={66} y={244} />
    <Picture frame="Common|Texture/input" sliced size={[540, 84]} y={106}>
      <node name="wishBox" size={[490, 60]} color={INK}>
        <EditBox
          ref={$.editboxWords}
          fontSize={30}
          maxLength={20}
          align="center"
          placeholder="自定义，仅限4～10个文字"
          changed={$.refreshBtnSend}
        />
      </node>
    </Picture>
    <Text text="选择心愿奖励，祈愿后有机会获得" fontSize={25} color={FAINT} y={24} />
    <node ref={$.layoutReward} name="choices" size={CELL} y={-98}>
      <Layout gapX={10} fitContent />
      <node name="choice" size={CELL}>
        <ChoiceGround size={CELL} />
        <RewardCell size={100} ground={null} named y={26} />
      </node>
    </node>
    <TextButton
      ref={$.btnSend}
      name="btn_send"
      text="放飞花灯"
      size={[320, 96]}
      y={-272}
      click={$.onTouchSend}
    />
  </PosterPopup>,
);
