/*
 * Lays out the popup that lists blessings. Its list makes rows from the Blessing prefab and has
 * them filled by `onRenderBlessHistory`, while a notice that is wired separately stands for an
 * empty list.
 */
import { BlockInput, prefab, wire } from "engine";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { LoverBlessHistory, LoverBlessRecord } from "../Scripts/LoverBlessHistory";

/**
 * `$` belongs to the popup and `row` to a single record; each is used only in the prefab that
 * holds its component.
 */
const [$, row] = [wire(LoverBlessHistory), wire(LoverBlessRecord)];

/**
 * A row of 112 with a gap of 10 takes 122, so the list's 760 shows six rows and a strip of the
 * seventh.
 */
const Blessing = prefab(
  LoverBlessRecord,
  {},
  <Picture name="LoverBlessRecord" frame="Common|Texture/row" sliced size={[560, 112]}>
    <Avatar size={84} x={-220} avatar={row.avatar} />
    <Text
      name="nickname"
      label={row.nickname}
      bold
      fontSize={29}
      align="left"
      size={[350, 40]}
      x={15}
      y={20}
    />
    <Text name="time" label={row.time} fontSize={23} color={FAINT} anchor={[0, 0.5]} x={-160} y={-20} />
    <Picture frame="Lover|Texture/love_pink" size={[46, 45]} x={230} />
  </Picture>,
);

export default prefab(
  LoverBlessHistory,
  {},
  <node name="LoverBlessHistory" size={[640, 880]}>
    <Popup name="panel" title="祝福记录" size={[640, 880]} close={$.close}>
      <BlockInput />
      <ListBox
        name="records"
        size={[560, 760]}
        gap={10}
        y={-16}
        row={Blessing}
        list={$.list}
        render={$.onRenderBlessHistory}
      />
      <EmptyTip node={$.empty} picture="Lover|Texture/nobody" text="暂时没有祝福记录~" />
    </Popup>
  </node>,
);
