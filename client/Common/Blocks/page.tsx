import {
  Widget,
  wire,
  type Content,
  type Label,
  type NodeProps,
  type Sprite,
  type Wire,
  type Ref,
} from "engine";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { PictureButton, type Click } from "./buttons";
import { Picture } from "./picture";
import { Text } from "./text";

const $ = wire(PageLayout);

/** The widest centred title that stays clear of the host's menu button, in design units. */
const TITLE_WIDTH = 340;
/** Design units by which the title bar reaches below the host's menu button. */
const BAR_ROOM = 24;

interface PageProps extends NodeProps {
  title?: string;
  /** The field that takes the title's label. */
  label?: Ref<Label>;
  back?: Click;
  background?: string;
  /** One node to the left of the menu button: a help button, say. */
  aside?: Content;
  /** Stands on the lower edge of the screen, `footerHeight` high. */
  footer?: Content;
  footerHeight?: number;
  /** Lies over everything else of the page. */
  overlay?: Content;
  /** The field that takes the background, to set another one. */
  sky?: Wire<Sprite>;
  /** Further components of the background. */
  skyParts?: Content;
  /** Further components of the page itself. */
  parts?: Content;
  /** More room above and below the content. */
  top?: number;
  bottom?: number;
  /** Set on pages above the home scene's tab bar. */
  hasTabBar?: boolean;
  /** The field that takes the layout, to change its margins later. */
  layout?: Ref<PageLayout>;
  children?: Content;
}

/**
 * The frame of every full-screen page: background, title bar at the height of the menu button, and the content,
 * which reaches from there to the footer or the lower edge of the screen.
 */
export function Page({
  title,
  label,
  back,
  background = "Common|Texture/background",
  aside,
  footer,
  footerHeight = footer ? 130 : 0,
  overlay,
  sky,
  skyParts,
  parts,
  top = 0,
  bottom = 0,
  hasTabBar = false,
  layout,
  children,
  ...node
}: PageProps): Content {
  return (
    <node size={[750, 1334]} {...node}>
      <WidgetCanvas left={0} right={0} top={0} bottom={0} />
      {parts}
      <PageLayout
        ref={layout}
        adaptiveContentSize
        top={BAR_ROOM + top}
        bottom={footerHeight + bottom}
        hasTabBar={hasTabBar}
      />
      <Picture name="background" frame={background} size={[750, 1624]} sprite={sky}>
        <CoverScreen />
        {skyParts}
      </Picture>
      <node ref={$.content} name="content" size={[750, 1200]}>
        {children}
      </node>
      {footer && (
        <node ref={$.footer} name="footer" size={[750, footerHeight]}>
          {footer}
        </node>
      )}
      <node ref={$.header} name="header" size={[750, 0]}>
        <WidgetCanvas left={0} right={0} />
        {title !== undefined && (
          <Picture
            ref={$.title}
            name="ribbon"
            frame="Common|Texture/ribbon"
            sliced
            size={[TITLE_WIDTH, 84]}
            y={-6}
          >
            <Text
              name="title"
              text={title}
              title
              fontSize={38}
              size={[TITLE_WIDTH - 120, 60]}
              y={8}
              label={label}
            />
          </Picture>
        )}
        {back && (
          <PictureButton name="back" frame="Common|Texture/back" click={back}>
            <Widget left={20} />
          </PictureButton>
        )}
        {aside && (
          <node ref={$.capsuleAside} name="aside" size={[64, 64]}>
            {aside}
          </node>
        )}
      </node>
      {overlay}
    </node>
  );
}
