import {
  BlockInput,
  ClipPlayer,
  Sprite,
  Toggle,
  ToggleGroup,
  Widget,
  wire,
  type Content,
  type Label,
  type Node,
  type NodeProps,
  type ScrollView,
  type Ref,
} from "engine";
import { swing } from "client/Common/Blocks/loops";
import { PictureButton, type Click } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { ActView } from "../Scripts/ActView";
import { PosterBar } from "../Scripts/PosterBar";

/** The name of a bundle whose art.ts has the pictures of `kit.poster`. */
export type Theme = string;

type PosterPicture =
  | "scene"
  | "hero"
  | "title"
  | "ground"
  | "pattern"
  | "bar"
  | "crest"
  | "frame"
  | "plate"
  | "ribbon"
  | "pill";

export function themed(theme: Theme, picture: PosterPicture): string {
  return `${theme}|Texture/Poster/${picture}`;
}

/** The page's tabs cover so much of the foot of every body, and the device's home bar a little more. */
export const DOCK_HEIGHT = 118;
const FOOT = DOCK_HEIGHT + 32;
const FOOTER_HEIGHT = 110;
/** What a footer hides of the page that scrolls under it, also where its ground rises for small print. */
const FOOTER_COVER = FOOTER_HEIGHT + 36;
/** Between the parts of a page. */
const GAP = 16;

const view = wire(ActView);

const float = swing("y", { seconds: 3.2, from: 0, to: 12 });

interface PosterProps extends NodeProps {
  theme: Theme;
  /** Takes the label under the slogan, for `periodText` or a countdown. */
  time?: Ref<Label>;
  hasRules?: boolean;
  /** Stays above the tabs while the rest scrolls; it holds the page's main button. */
  footer?: Content;
  /** False where only one tab has the footer: that tab ends in a `FooterRoom`. */
  hasFooterRoom?: boolean;
  /** The gap between the children, which stand in a column under the headline and need a size. */
  gap?: number;
  scrollView?: Ref<ScrollView>;
  /** Further components of the scroll view: a `LoopList`, whose rows follow the children. */
  parts?: Content;
  /** Further components of the poster itself. */
  root?: Content;
  /** Lies over the headline, which is 750 × 560. */
  headline?: Content;
  children?: Content;
}

/** The root of an `ActView`'s prefab. */
export function Poster({
  theme,
  time,
  hasRules = true,
  footer,
  hasFooterRoom = !!footer,
  gap = GAP,
  scrollView,
  parts,
  root,
  headline,
  children,
  ...node
}: PosterProps): Content {
  const layout = wire(PageLayout);
  const fill = <Widget left={0} right={0} top={0} bottom={0} />;
  return (
    <node name={theme} size={[750, 1334]} {...node}>
      {fill}
      {root}
      <PosterBar />
      <PageLayout hasTabBar tabBarHeight={DOCK_HEIGHT} footerBottom={6} />
      <Picture name="ground" frame={themed(theme, "ground")} sliced size={[750, 1334]}>
        {fill}
      </Picture>
      <node name="pattern" size={[750, 1334]}>
        {fill}
        <Sprite frame={themed(theme, "pattern")} kind="tiled" sizeMode="fixed" />
      </node>
      <ScrollBox
        ref={wire(PosterBar).scroller}
        name="scroll"
        size={[750, 1334]}
        gap={gap}
        ends={[0, FOOT + (hasFooterRoom ? FOOTER_COVER : 0)]}
        scrollView={scrollView}
        parts={
          <>
            {fill}
            {parts}
          </>
        }
      >
        <Picture name="headline" frame={themed(theme, "scene")}>
          <node name="hero" y={69}>
            <Picture frame={themed(theme, "hero")}>
              <ClipPlayer clips={{ float }} playOnLoad />
            </Picture>
          </node>
          <Picture ref={wire(PosterBar).headlineTitle} name="title" frame={themed(theme, "title")} y={-105} />
          {time && <Text name="time" label={time} bold fontSize={24} color={0xffffff} edge={3} y={-228} />}
          {hasRules && (
            <PictureButton
              name="rule"
              frame="Activity|Texture/rule"
              x={318}
              y={-196}
              click={view.onTouchRule}
            />
          )}
          {headline}
        </Picture>
        {children}
      </ScrollBox>
      {footer && (
        <node ref={layout.footer} name="footer" size={[750, FOOTER_HEIGHT]}>
          {footer}
        </node>
      )}
      <node ref={layout.header} name="header" size={[750, 0]}>
        <TitleBar theme={theme} />
        <PictureButton name="back" frame="Common|Texture/back" x={-315} click={view.onTouchClose} />
      </node>
    </node>
  );
}

/** Reaches from below the back button to beyond the upper edge of any screen. */
function TitleBar({ theme }: { theme: Theme }): Content {
  const $ = wire(PosterBar);
  return (
    <Picture
      ref={$.bar}
      name="titleBar"
      frame={themed(theme, "bar")}
      sliced
      size={[750, 320]}
      anchor={[0.5, 0]}
      y={-66}
      active={false}
    >
      <BlockInput />
      <Text label={$.title} title fontSize={42} size={[330, 60]} y={68} />
    </Picture>
  );
}

/** Stands last in the column of a tab. */
export function FooterRoom(): Content {
  return <node name="footerRoom" size={[714, FOOTER_COVER - GAP]} />;
}

/** Keeps a footer's buttons apart from what scrolls under them. `rise` makes room for small print above them. */
export function FooterGround({ theme, rise = 0 }: { theme: Theme; rise?: number }): Content {
  return (
    <Picture
      name="footerGround"
      frame={themed(theme, "bar")}
      sliced
      size={[750, 160 + rise]}
      y={rise / 2 - 14}
      angle={180}
    >
      <BlockInput />
    </Picture>
  );
}

interface PanelProps extends Omit<NodeProps, "size"> {
  theme: Theme;
  title?: string;
  /** The frame's height. The children's origin is its middle. */
  height: number;
  children?: Content;
}

/** How far the ribbon sticks out above a panel, in design units. */
const RIBBON_ROOM = 36;

/** One offer of a poster: a framed sheet, 650 wide inside, with its title on a ribbon. */
export function Panel({ theme, title, height, children, ...node }: PanelProps): Content {
  const above = title ? RIBBON_ROOM : 0;
  return (
    <node name="panel" size={[714, height + above]} {...node}>
      <Picture name="sheet" frame={themed(theme, "frame")} sliced size={[714, height]} y={-above / 2}>
        {title ? <Ribbon theme={theme} text={title} y={height / 2 - 8} /> : null}
        {children}
      </Picture>
    </node>
  );
}

export function Ribbon({
  theme,
  text,
  label,
  ...node
}: NodeProps & { theme: Theme; text: string; label?: Ref<Label> }): Content {
  return (
    <Picture
      name="ribbon"
      frame={themed(theme, "ribbon")}
      sliced
      size={[Math.max(340, text.length * 40 + 170), 84]}
      {...node}
    >
      <Text name="title" text={text} label={label} title fontSize={38} y={8} />
    </Picture>
  );
}

/** A count on a dark plate: chances left, points, money paid. */
export function Counter({
  label,
  width = 340,
  ...node
}: NodeProps & { label: Ref<Label>; width?: number }): Content {
  return (
    <Picture name="counter" frame="Common|Texture/pill" sliced size={[width, 52]} {...node}>
      <Text label={label} bold fontSize={27} color={0xffe9a0} size={[width - 36, 40]} y={-1} />
    </Picture>
  );
}

interface SwitchProps extends NodeProps {
  /** Called with the toggle that was turned on, which is named "toggle1", "toggle2" … */
  changed: Click;
  /** The first is on. `dot` takes a red dot, which begins hidden. */
  sides: readonly { text: string; dot?: Ref<Node> }[];
}

/** Tabs that switch between the parts of one poster. */
export function Switch({ changed, sides, ...node }: SwitchProps): Content {
  const size = [Math.min(300, 690 / sides.length), 84] as const;
  return (
    <node name="switch" size={[714, 104]} {...node}>
      <ToggleGroup changed={changed} />
      {sides.map(({ text, dot }, at) => (
        <Picture
          name={`toggle${at + 1}`}
          frame="Activity|Texture/switch_off"
          sliced
          size={size}
          x={(at - (sides.length - 1) / 2) * (size[0] + 12)}
        >
          <Toggle checked={at === 0} />
          <Picture
            ref={wire(Toggle).mark}
            name="on"
            frame="Common|Texture/button_orange"
            sliced
            size={size}
          />
          <Text text={text} title fontSize={36} y={3} />
          <Picture
            ref={dot}
            name="dot"
            frame="Common|Texture/dot"
            x={size[0] / 2 - 16}
            y={30}
            active={false}
          />
        </Picture>
      ))}
    </node>
  );
}
