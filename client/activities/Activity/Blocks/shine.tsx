import { ClipPlayer, wire, type Content } from "engine";
import { spin } from "client/Common/Blocks/loops";
import { Picture } from "client/Common/Blocks/picture";
import { ActMidAutumnShine } from "../Scripts/ActMidAutumnShine";

const $ = wire(ActMidAutumnShine);

const turn = spin(6);

/** Makes the node that it stands in an `ActMidAutumnShine`. It comes before the cell's pictures, and begins dark. */
export function Shine({ size }: { size: number }): Content {
  return (
    <>
      <ActMidAutumnShine />
      <Picture
        ref={$.animNodes}
        name="shine"
        frame="Activity|Texture/shine"
        size={[size, size]}
        active={false}
      >
        <ClipPlayer ref={$.anim} clips={{ turn }} />
      </Picture>
    </>
  );
}
