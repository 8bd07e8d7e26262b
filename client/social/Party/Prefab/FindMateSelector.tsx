/*
 * Builds the popup in which a player picks a teammate from a row of candidates. `FindMateSelector`
 * owns the popup and its taps, and a `PartyMateItem` on each candidate holds that cell's avatar,
 * name, bid bubble and chosen frame.
 */
import { Layout, prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { Bid } from "../Blocks/bid";
import { FindMateSelector, PartyMateItem } from "../Scripts/FindMate/FindMateSelector";
import { CHOOSERS } from "../Scripts/FindMate/GameFindMate";

const [$, $cell] = [wire(FindMateSelector), wire(PartyMateItem)];

const button = { size: [260, 92], y: -162 } as const;

/**
 * Names count from one but `data` from zero: the first cell is `mate1` and sends "0", so the tap
 * handler gets a string to turn into an index. The avatar's `click` is null, leaving the tap to
 * the cell around it. Closing the popup and giving up the choice run different handlers, `close`
 * and `cancel`, and should not be merged.
 */
export default prefab(
  FindMateSelector,
  {},
  <Popup name="FindMateSelector" title="选择队友" size={[700, 520]} close={$.close}>
    <node name="candidates" size={[0, 240]} y={56}>
      <Layout gapX={10} fitContent />
      {Array.from({ length: CHOOSERS }, (_, index) => (
        <PictureButton
          name={`mate${index + 1}`}
          frame="Common|Texture/row"
          sliced
          size={[146, 236]}
          click={$.onCellTap}
          data={String(index)}
        >
          <PartyMateItem ref={$.cells} />
          <Avatar size={104} avatar={$cell.avatarComp} click={null} />
          <Text name="nickname" bold fontSize={24} size={[126, 34]} y={-76} label={$cell.nickname} />
          <Bid y={82} tooltip={$cell.tooltip} />
          <Picture ref={$cell.frame} name="chosen" frame="Party|Texture/FindMate/chosen" active={false} />
        </PictureButton>
      ))}
    </node>
    <TextButton name="cancel" text="放弃选择" color="grey" x={-150} click={$.cancel} {...button} />
    <TextButton name="confirm" text="确定" x={150} button={$.confirmBtn} click={$.confirm} {...button} />
  </Popup>,
);
