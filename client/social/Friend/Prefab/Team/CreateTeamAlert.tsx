/*
 * Lays out the form for a team's emblem, name and way of joining, with a submit button and its
 * cost in diamonds below. CreateTeamAlert holds the state: the controls report to its handlers,
 * and it can rewrite the title, the button's text and the cost through their labels.
 */
import { EditBox, prefab, Toggle, ToggleGroup, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ClanEmblem } from "client/Common/Blocks/clans";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { Dialog, fromLeft } from "../../Blocks/frames";
import { CreateTeamAlert } from "../../Scripts/Team/CreateTeamAlert";

const $ = wire(CreateTeamAlert);
/**
 * Maps each caption to its `y`, which repeats the `y` of the control beside it: 190 for the
 * emblem, 40 for the name box, -66 for the ways. Move both together.
 */
const captions = { "战队标志：": 190, "战队名称：": 40, "加入方式：": -66 };

/**
 * One option in the group of ways. The ticked picture comes after the empty box at the same `x`
 * and covers it, and as the Toggle's `mark` it shows which way is chosen.
 */
function Way({ name, text, x }: { name: string; text: string; x: number }): Content {
  return (
    <node name={name} size={[190, 70]} x={x}>
      <Toggle transition="none" />
      <Picture frame="Common|Texture/checkbox_off" x={-68} />
      <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/checkbox_on" x={-68} />
      <Text text={text} anchor={fromLeft} x={-34} />
    </node>
  );
}

/**
 * The two ways nearly touch: at 190 wide, the one at -20 ends at 75 and the one at 174 begins at
 * 79. In the emblem button, `vacancy` and the emblem share the middle, with the emblem later in
 * the order and so on top.
 */
export default prefab(
  CreateTeamAlert,
  {},
  <Dialog name="CreateTeamAlert" title="修改战队信息" label={$.title} size={[660, 720]} close={$.close}>
    {Object.entries(captions).map(([caption, y]) => (
      <Text text={caption} bold fontSize={30} anchor={fromLeft} x={-280} y={y} />
    ))}
    <PictureButton
      name="emblem"
      frame="Common|Texture/input"
      sliced
      size={[164, 164]}
      x={-32}
      y={190}
      click={$.onShowTeamIconAlert}
    >
      <Picture ref={$.vacancy} frame="Friend|Texture/vacancy" />
      <ClanEmblem size={132} plain still emblem={$.emblem} />
      <Picture frame="Friend|Texture/edit" x={76} y={-62} />
    </PictureButton>
    <Picture frame="Common|Texture/input" sliced size={[392, 80]} x={82} y={40}>
      <node name="nameBox" size={[348, 56]} color={INK}>
        <EditBox ref={$.nameBox} placeholder="请输入战队名" fontSize={30} changed={$.onTeamNameChanged} />
      </node>
    </Picture>
    <node name="ways" y={-66}>
      <ToggleGroup ref={$.ways} changed={$.onApplyTypeChange} />
      <Way name="check" text="需审核" x={-20} />
      <Way name="uncheck" text="无需审核" x={174} />
    </node>
    <TextButton name="submit" text="" size={[340, 100]} y={-200} label={$.buttonLabel} click={$.onBtnClick} />
    <Picture frame="Common|Texture/diamond" size={[40, 40]} x={-82} y={-282} />
    <Text fontSize={26} color={FAINT} anchor={fromLeft} x={-56} y={-282} label={$.costLabel} />
  </Dialog>,
);
