import { BlockInput, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Ribbon, themed, type Theme } from "./poster";

/** The frame's lower edge lies so far below the screen. */
const OVERHANG = 60;

/** The root of what slides up over a poster. Its children count from its middle. */
export function PosterSheet({
  theme,
  title,
  height,
  children,
}: {
  theme: Theme;
  title: string;
  height: number;
  children?: Content;
}): Content {
  const top = height / 2;
  return (
    <node name="sheet" size={[750, height]}>
      <BlockInput />
      <Picture name="crest" frame={themed(theme, "crest")} y={top + 96} />
      <Picture
        name="frame"
        frame={themed(theme, "frame")}
        sliced
        size={[750, height + OVERHANG]}
        y={-OVERHANG / 2}
      />
      <Ribbon theme={theme} text={title} y={top - 8} />
      {children}
      <PictureButton
        name="close"
        frame="Common|Texture/close"
        x={325}
        y={top - 18}
        click={wire(UIView).close}
      />
    </node>
  );
}
