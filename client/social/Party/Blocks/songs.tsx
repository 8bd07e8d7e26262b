/*
 * Provides the rows of the two song lists and the notice for an empty one. Both rows wrap
 * `SongRow`, whose title, singer, playing mark and heart are wired through `PartyMusicItem`, while
 * each prefab wires its extra buttons through its own component. The shared wires therefore have
 * to resolve on either row component.
 */
import { ClipPlayer, prefab, wire, type Content, type Node, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { spin } from "client/Common/Blocks/loops";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PartyMusicCheckItem, PartyMusicChooseItem, PartyMusicItem } from "../Scripts/Music/PartyMusicItem";

const [$, $choose, $check] = [wire(PartyMusicItem), wire(PartyMusicChooseItem), wire(PartyMusicCheckItem)];

/** A white plate with round corners, to be tinted. */
export const plate = { frame: "Party|Texture/PartyMusic/plate", sliced: true } as const;

/** What both kinds of row have. The mark of the playing song stands at `markX`. */
function SongRow({ markX, children }: { markX: number; children?: Content }): Content {
  // Both texts start at x -236, clear of the 72 wide picture that each row puts at x -288 and that
  // ends at -252.
  const line = { align: "left", anchor: [0, 0.5], x: -236, color: 0xffffff } as const;
  return (
    <node name="song" size={[686, 104]}>
      <Picture name="ground" {...plate} size={[686, 104]} opacity={16} />
      <Text name="name" bold fontSize={30} size={[320, 42]} y={18} label={$.musicName} {...line} />
      <Text
        name="singer"
        fontSize={22}
        size={[320, 32]}
        y={-22}
        opacity={170}
        label={$.musicAuthor}
        {...line}
      />
      <Picture ref={$.playIcon} name="playing" frame="Party|Texture/PartyMusic/playing" x={markX} />
      {children}
    </node>
  );
}

/**
 * Only the place differs between the rows; the sprite and the tap belong to the shared
 * `PartyMusicItem`.
 */
function Heart({ x }: { x: number }): Content {
  return (
    <PictureButton
      name="fav"
      frame="Party|Texture/PartyMusic/love"
      x={x}
      sprite={$.btnFav}
      click={$.toggleFav}
    />
  );
}

/**
 * The button is 76 high but its painted plate only 58, which gives the finger some room above and
 * below. Plate and label are wired separately, so the component can change colour and wording.
 */
export const ChooseRow = prefab(
  PartyMusicChooseItem,
  {},
  <SongRow markX={96}>
    <Picture name="record" frame="Party|Texture/PartyMusic/record" size={[72, 72]} x={-288} />
    <Heart x={162} />
    <PictureButton name="choose" size={[116, 76]} x={268} click={$choose.toggleChoose}>
      <Picture ref={$choose.btnChooseBg} name="ground" {...plate} size={[116, 58]} />
      <Text name="text" bold fontSize={26} label={$choose.btnChooseLabel} />
    </PictureButton>
  </SongRow>,
);

/**
 * The playing mark and the move-to-top button both stand at x 136, so they would overlap if shown
 * together. Both are wired, which lets the component choose between them.
 */
export const CheckRow = prefab(
  PartyMusicCheckItem,
  {},
  <SongRow markX={136}>
    <Avatar size={72} x={-288} avatar={$check.avatarComp} />
    <PictureButton
      ref={$check.btnMoveToTop}
      name="top"
      frame="Party|Texture/PartyMusic/top"
      x={136}
      click={$check.onMoveToTop}
    />
    <Heart x={214} />
    <PictureButton
      name="delete"
      frame="Party|Texture/PartyMusic/delete"
      x={292}
      click={$check.onRemoveSong}
    />
  </SongRow>,
);

export function NoSongs({ node }: { node: Wire<Node> }): Content {
  // Starts hidden; the owner shows it through the `node` wire when its list is empty. The record
  // turns by itself, as its clip plays on load.
  return (
    <node ref={node} name="empty" y={-20} active={false}>
      <Picture frame="Party|Texture/PartyMusic/record" size={[200, 200]} y={90}>
        <ClipPlayer clips={{ spin: spin(6) }} playOnLoad />
      </Picture>
      <Text text="暂无歌曲" bold fontSize={32} color={0xbbbbc3} y={-54} />
    </node>
  );
}
