/*
 * Lays out the small music card, a single button that opens the music list. It shows a record with
 * an avatar at its centre, and below them either the song's name or a note that there is none.
 */
import { Mask, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PartyMusicWidget } from "../Scripts/Music/PartyMusicWidget";

const $ = wire(PartyMusicWidget);

const caption = { fontSize: 20, color: 0xffffff } as const;

/**
 * The avatar is the record's sibling, so turning CDNode leaves the face upright. The Mask cuts
 * names longer than 112, and the left anchor keeps their beginning in view. The title and the
 * empty note share y -39, so only one should be active at a time.
 */
export default prefab(
  PartyMusicWidget,
  {},
  <node name="PartyMusicWidget">
    <PictureButton
      ref={$.widget}
      name="card"
      frame="Party|Texture/line"
      sliced
      size={[136, 116]}
      x={293}
      click={$.onOpenMusicList}
    >
      <Picture ref={$.CDNode} name="record" frame="Party|Texture/PartyMusic/record" size={[76, 76]} y={14} />
      <Avatar size={42} y={14} avatar={$.avatarComp} click={null} />
      <node ref={$.titleFrame} name="title" size={[112, 32]} anchor={[0, 0.5]} x={-56} y={-39}>
        <Mask />
        <Text name="name" anchor={[0, 0.5]} label={$.musicName} {...caption} />
      </node>
      <Text ref={$.emptyPlaceholder} name="empty" text="暂无歌曲" y={-39} opacity={190} {...caption} />
    </PictureButton>
  </node>,
);
