import { clip, ClipPlayer, Layout, RichText, wire, type Content, type NodeProps, type Wire } from "engine";
import { swing } from "client/Common/Blocks/loops";
import { Avatar } from "client/Common/Blocks/people";
import { Picture, type PictureProps } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { HeadCenter } from "../Scripts/Center/announcements";
import { VEzevZadoRow, ZadoListCenter } from "../Scripts/Center/bombLists";

/** The width of the field inside the road. */
export const FIELD = 324;
export const [WHITE, GOLD, NIGHT] = [0xffffff, 0xffe250, 0x1d1040];

const arrive = clip({
  duration: 0.25,
  tracks: {
    "": {
      scale: [
        [0, 0.6],
        [0.25, 1, "backOut"],
      ],
      opacity: [
        [0, 0],
        [0.1, 255],
      ],
    },
  },
});
export const pulse = swing("scale", { seconds: 1, from: 1, to: 1.06 });

/** Makes its parent node pop up when that is first shown. */
function PopsUp(): Content {
  return <ClipPlayer clips={{ arrive }} playOnLoad />;
}

/** What a center is about, in a soft light. */
export function Emblem({ children, ...picture }: PictureProps): Content {
  return (
    <node name={picture.name ?? "icon"} ref={picture.ref} y={picture.y ?? 62}>
      <PopsUp />
      <Picture frame="Common|Texture/glow" size={[230, 230]} opacity={70} />
      {picture.frame ? <Picture frame={picture.frame} /> : null}
      {children}
    </node>
  );
}

/** White letters on the field; `lines` is how many it has room for. */
export function Line({
  lines = 1,
  fontSize = 25,
  ...text
}: Parameters<typeof Text>[0] & { lines?: number }): Content {
  const lineHeight = fontSize + 7;
  return (
    <Text
      bold
      color={WHITE}
      fontSize={fontSize}
      lineHeight={lineHeight}
      size={[FIELD, lineHeight * lines + 4]}
      {...text}
    />
  );
}

interface RichProps extends NodeProps {
  text: Wire<RichText>;
  fontSize?: number;
  maxWidth?: number;
}

export function Rich({ text, fontSize = 25, maxWidth = FIELD - 8, ...node }: RichProps): Content {
  return (
    <node color={WHITE} {...node}>
      <RichText
        ref={text}
        fontSize={fontSize}
        lineHeight={fontSize + 8}
        maxWidth={maxWidth}
        align="center"
        images={["DiziVive|Texture/Game/icon_fire"]}
      />
    </node>
  );
}

/** Says that a partner repeats something. */
export function BindTag(node: NodeProps): Content {
  return (
    <Picture
      name="labBind"
      frame="Common|Texture/button_red"
      sliced
      size={[196, 64]}
      scale={0.66}
      y={146}
      {...node}
    >
      <Text text="祸福同享" title fontSize={34} y={3} />
    </Picture>
  );
}

export function SpecialBanner(): Content {
  return (
    <Picture name="banner" frame="Common|Texture/ribbon" sliced size={[400, 84]} scale={0.76} y={138}>
      <Text text="回合特殊事件" title fontSize={38} y={8} />
    </Picture>
  );
}

/** The parts of a `HeadCenter`. */
export function Head({ y, children }: { y: number; children?: Content }): Content {
  const $ = wire<HeadCenter<never>>(HeadCenter);
  return (
    <Emblem name="headNode" y={y}>
      <Picture name="frame" size={[140, 140]} sprite={$.sprFrame} />
      <Avatar size={116} avatar={$.avatarCom} click={null} />
      {children}
    </Emblem>
  );
}

/** The three rows of a `ZadoListCenter`, under its heading. The column stays in the middle however many show. */
export function BombList({
  heading,
  row,
  height,
  children,
}: {
  heading: Content;
  row: Content;
  height: number;
  children?: Content;
}): Content {
  const $ = wire<ZadoListCenter<never>>(ZadoListCenter);
  return (
    <node name="root" size={[FIELD, 0]}>
      <Layout kind="column" gapY={6} fitContent />
      <PopsUp />
      {heading}
      {[1, 2, 3].map(() => (
        <node name="row" size={[FIELD, height]}>
          <VEzevZadoRow ref={$.rows} />
          {row}
        </node>
      ))}
      {children}
    </node>
  );
}

/** Whose bomb it was and how strong, on a plate of the owner's colour. */
export function BombOwner({ height, y = 0 }: { height: number; y?: number }): Content {
  const $ = wire(VEzevZadoRow);
  return [
    <Picture
      ref={$.iconFrame}
      name="icon_frame"
      frame="DiziVive|Texture/Game/bubble"
      sliced
      size={[FIELD - 4, height]}
    />,
    <node name="owner" size={[0, 30]} y={y}>
      <Layout fitContent />
      <Text name="lab_nickname" bold color={WHITE} fontSize={23} label={$.labNickname} />
      <Rich name="lab_zado" fontSize={23} maxWidth={0} text={$.labZado} />
    </node>,
  ];
}
