/*
 * Lays out the sheet of actions on one seat, bound to PartySeatManage.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Sheet } from "../Blocks/sheet";
import { PartySeatManage } from "../Scripts/Seat/PartySeatManage";

const $ = wire(PartySeatManage);
const size = [640, 96] as const;

/**
 * The mic and seat buttons expose their labels as well as their clicks, so the script can reword
 * each one to fit the seat's state. Cancel only closes the sheet.
 */
export default prefab(
  PartySeatManage,
  {},
  <Sheet name="PartySeatManage" height={440}>
    <TextButton
      name="mic"
      text="禁麦"
      color="blue"
      size={size}
      y={128}
      label={$.micLabel}
      click={$.onToggleMic}
    />
    <TextButton name="seat" text="封禁座位" size={size} y={14} label={$.seatLabel} click={$.onToggleSeat} />
    <TextButton name="cancel" text="取消" color="grey" size={size} y={-120} click={$.close} />
  </Sheet>,
);
