/*
 * Lays out the player search popup, a single input above a search button. Both the keyboard's
 * return key and the button lead to onBtnClick in SearchAlert, so either way of submitting runs
 * the same code.
 */
import { BlockInput, EditBox, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { INK } from "client/Common/Blocks/text";
import { SearchAlert } from "../../Scripts/Friend/SearchAlert";

const $ = wire(SearchAlert);

/**
 * The input takes at most 16 characters. The title is also wired as a label, which lets the script
 * replace the text given here.
 */
export default prefab(
  SearchAlert,
  {},
  <node name="SearchAlert" size={[600, 420]}>
    <Popup name="panel" title="搜索玩家" label={$.title} size={[600, 420]} close={$.close}>
      <BlockInput />
      <Picture name="ground" frame="Common|Texture/input" sliced size={[470, 92]} y={48}>
        <node name="box" size={[420, 64]} color={INK}>
          <EditBox ref={$.input} fontSize={34} maxLength={16} returnKind="search" returned={$.onBtnClick} />
        </node>
      </Picture>
      <TextButton name="search" text="搜索" fontSize={40} size={[300, 100]} y={-92} click={$.onBtnClick} />
    </Popup>
  </node>,
);
