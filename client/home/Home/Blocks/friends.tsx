/*
 * Builds one row of a player list, with its texts, pictures and tap wired to the `FriendListItem`
 * on the row's own node. Positions follow from the given width: picture and texts are measured
 * from the left end, buttons from the right. The tier stands with the buttons, or beside the charm
 * in a compact row.
 */
import { Button, Layout, wire, type Content } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { FriendListItem } from "../Scripts/Friend/FriendListItem";

const $ = wire(FriendListItem);
const HEIGHT = 128;

interface FriendRowProps {
  width: number;
  /** Puts the tier beside the charm, to leave room for buttons. */
  compact?: boolean;
  /** Buttons, from the right end on. */
  children: Content;
}

/** A player in a list: picture, name, charm and tier. A tap opens the profile. */
export function FriendRow({ width, compact = false, children }: FriendRowProps): Content {
  // x counts from the row's middle. A width of 700 gives `left` -350 and `textLeft` -220, and the
  // line runs from there to 16 before the right end: 350 - 16 + 220 = 554.
  const left = -width / 2;
  const textLeft = left + 130;
  const lineWidth = width / 2 - 16 - textLeft;
  // The right half is laid out from right to left, so the buttons given as children take the end
  // and a full-size tier comes to their left.
  return (
    <node name="FriendListItem" size={[width, HEIGHT]}>
      <FriendListItem />
      <Button click={$.onShowUserDetail} />
      <Picture
        ref={$.line}
        name="line"
        frame="Common|Texture/line"
        sliced
        size={[lineWidth, 2]}
        x={textLeft + lineWidth / 2}
        y={HEIGHT / 2}
      />
      <Avatar size={96} x={left + 64} avatar={$.avatar} click={null} />
      <Text bold align="left" fontSize={32} anchor={[0, 0.5]} x={textLeft} y={24} label={$.nickname} />
      <Picture name="charm" size={[48, 45]} x={left + 154} y={-26} sprite={$.charmIcon} />
      {compact && <Tier size={50} x={left + 208} y={-25} textX={50} textY={-1} />}
      <node name="right" size={[width / 2, HEIGHT]} x={width / 4}>
        <Layout rightToLeft right={20} gapX={24} />
        {children}
        {!compact && (
          <node name="tier" size={[96, HEIGHT]}>
            <Tier size={84} y={14} textX={0} textY={-50} />
          </node>
        )}
      </node>
    </node>
  );
}

interface TierProps {
  size: number;
  x?: number;
  y: number;
  textX: number;
  textY: number;
}

/**
 * A row builds this in just one of its two places, so medal and label are wired once. The text's
 * place is relative to the medal: 50 below it in a full row, 50 to its right in a compact one.
 */
function Tier({ size, textX, textY, ...node }: TierProps): Content {
  return (
    <Picture name="medal" size={[size, size]} sprite={$.medalIcon} {...node}>
      <Text fontSize={24} color={FAINT} x={textX} y={textY} label={$.tierLabel} />
    </Picture>
  );
}
