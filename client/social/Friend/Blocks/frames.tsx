/*
 * Supplies the shared frames of this folder's pages and popups: a shaded dialog, a list on a sheet
 * and a tappable torch. Fixed props stand before the spread of the caller's props, so where both
 * name the same prop the caller's value wins.
 */
import { BlockInput, Widget, wire, type Content, type NodeProps, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox, ListPanel } from "client/Common/Blocks/lists";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { TeamPowerLevel } from "../Scripts/Team/power";

/**
 * Anchor at the middle of the left edge: `x` then places a text's left end, and a longer text
 * grows to the right.
 */
export const fromLeft = [0, 0.5] as const;

/** A popup that brings its own shade. */
export function Dialog({ name, children, ...popup }: Parameters<typeof Popup>[0]): Content {
  // `name` is taken out of `popup`, so it names the outer node while the inner one stays `panel`.
  // A `ref` given to Dialog travels on to Popup, not to the outer node.
  return (
    <node name={name} size={popup.size}>
      <Shade />
      <Popup name="panel" {...popup}>
        <BlockInput />
        {children}
      </Popup>
    </node>
  );
}

/**
 * `size` is left out because `{...list}` comes after the fixed 680 by 970 and would replace it.
 */
interface SheetListProps extends Omit<Parameters<typeof ListBox>[0], "size"> {
  /** Lies over the rows: an `EmptyTip`, or a bar at the panel's foot. */
  overlay?: Content;
}

/** A list on the panel of a page. */
export function SheetList({ overlay, children, ...list }: SheetListProps): Content {
  return (
    <ListPanel name="sheet" size={[710, 1000]} bottom={8}>
      <ListBox
        name="rows"
        size={[680, 970]}
        gap={12}
        ends={14}
        parts={<Widget top={8} bottom={16} />}
        {...list}
      >
        {children}
      </ListBox>
      {overlay}
    </ListPanel>
  );
}

export function Torch({ torch, ...node }: NodeProps & { torch: Wire<TeamPowerLevel> }): Content {
  return (
    <PictureButton name="torch" size={[64, 76]} click={wire(TeamPowerLevel).onShowLevelDesc} {...node}>
      <TeamPowerLevel ref={torch} />
    </PictureButton>
  );
}
