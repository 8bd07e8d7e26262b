/*
 * Blocks for lists of players: a row whose parts are wired to FriendListItem, and a notice for an
 * empty list. The caller decides the width and the buttons; all other positions follow from the
 * width, so the same row fits lists of different size.
 */
import { Button, Layout, wire, type Content, type Node, type Wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { FriendListItem } from "../Scripts/Friend/FriendListItem";

const $ = wire(FriendListItem);
/**
 * The line lies at half of this, y 64, which is the top edge: it parts a row from the one above.
 */
const HEIGHT = 128;

export interface FriendRowProps {
  width: number;
  /** Of the line between two rows. */
  lineWidth: number;
  /** Buttons, from the right end on. */
  children: Content;
}

/** A player in a list: picture, name, charm and tier. A tap opens the profile. */
export function FriendRow({ width, lineWidth, children }: FriendRowProps): Content {
  // Positions count from the centre, so the left parts are set off from this edge. With a width of
  // 660 it is -330, the avatar's centre is at -266 and the name starts at -200. The buttons' node
  // covers the right half, from 0 to 330, and is filled from the right.
  const left = -width / 2;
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
        y={HEIGHT / 2}
      />
      <Avatar size={96} x={left + 64} avatar={$.avatar} click={null} />
      <Text bold align="left" fontSize={32} anchor={[0, 0.5]} x={left + 130} y={24} label={$.nickname} />
      <Picture name="charm" size={[42, 40]} x={left + 151} y={-26} sprite={$.charmIcon} />
      <Picture name="medal" size={[50, 50]} x={left + 208} y={-25} sprite={$.medalIcon} />
      <Text
        align="left"
        fontSize={26}
        anchor={[0, 0.5]}
        x={left + 238}
        y={-26}
        color={0x9a7b66}
        label={$.tierLabel}
      />
      <node name="buttons" size={[width / 2, 80]} x={width / 4}>
        <Layout rightToLeft right={20} gapX={14} />
        {children}
      </node>
    </node>
  );
}

/** In place of a list without rows. */
export function NobodyThere({ node, text }: { node: Wire<Node | Node[]>; text: string }): Content {
  // Starts hidden; the script that owns the wired node must switch it on when there are no rows.
  return (
    <node ref={node} name="empty" active={false}>
      <Picture name="face" frame="Home|Texture/Tab/Friend/empty" y={40} />
      <Text text={text} fontSize={30} color={0x9a7b66} y={-70} />
    </node>
  );
}
