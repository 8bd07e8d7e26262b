/*
 * Lays out the sheet that offers to delete a friend, report a user or cancel, with each choice
 * bound to ReportOrDelete.
 */
import { Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Sheet } from "../Blocks/sheet";
import { ReportOrDelete } from "../Scripts/Friend/ReportOrDelete";

const $ = wire(ReportOrDelete);
const size = [640, 96] as const;

/**
 * The buttons have no y because the Layout stacks them. Three of 96, two gaps of 20 and padding of
 * 44 and 48 add up to the sheet's 420.
 */
export default prefab(
  ReportOrDelete,
  {},
  <Sheet name="ReportOrDelete" height={420}>
    <Layout kind="column" top={44} bottom={48} gapY={20} fitContent />
    <TextButton
      ref={$.deleteButton}
      name="delete"
      text="删除好友"
      color="red"
      size={size}
      click={$.onDeleteFriend}
    />
    <TextButton name="report" text="举报用户" size={size} click={$.onOpenReport} />
    <TextButton name="cancel" text="取消" color="grey" size={size} click={$.onClose} />
  </Sheet>,
);
