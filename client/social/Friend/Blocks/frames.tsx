import { BlockInput, Widget, wire, type Content, type NodeProps, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { TeamPowerLevel } from "../Scripts/Team/power";

export const fromLeft = [0, 0.5] as const;

/** A popup that brings its own shade. */
export function Dialog({ name, children, ...popup }: Parameters<typeof Popup>[0]): Content {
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

/** A list on a sheet that fills a page's content. */
export function SheetList({ children, ...list }: Omit<Parameters<typeof ListBox>[0], "size">): Content {
  return (
    <Picture name="sheet" frame="Common|Texture/panel" sliced size={[710, 1000]}>
      <Widget top={0} bottom={8} />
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
    </Picture>
  );
}

export function Torch({ torch, ...node }: NodeProps & { torch: Wire<TeamPowerLevel> }): Content {
  return (
    <PictureButton name="torch" size={[64, 76]} click={wire(TeamPowerLevel).onShowLevelDesc} {...node}>
      <TeamPowerLevel ref={torch} />
    </PictureButton>
  );
}
