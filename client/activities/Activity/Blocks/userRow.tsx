/*
 * Lays out rows that show a user: `UserRow` has the avatar, state and name, and its children
 * complete it. `InviteeRow` is such a row with a description and an action button. Its
 * `ActInviteItem` lands on the same node as the `ActUserItem`, so two components share one row,
 * each with its own fields.
 */
import { wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ActInviteItem } from "../Scripts/People/ActInviteList";
import { ActUserItem } from "../Scripts/People/ActUserItem";

const $ = wire(ActUserItem);

/** 580 × 116. The children bring its second line, from x = -168, and its button, at x = 204. */
export function UserRow({ children }: { children?: Content }): Content {
  // The avatar ends at x = -228 + 45 = -183, so texts that start at -168 clear it by 15 units.
  return (
    <Picture name="user" frame="Common|Texture/row" sliced size={[580, 116]}>
      <ActUserItem />
      <Avatar avatar={$.avatarComp} size={90} x={-228} y={4} />
      <Picture name="state" sprite={$.userStateSprite} x={-228} y={-38} scale={0.8} />
      <Text label={$.nickNameLabel} bold fontSize={28} anchor={[0, 0.5]} x={-168} y={22} />
      {children}
    </Picture>
  );
}

/** A row of an `ActInviteList`. `scene` goes with its friend requests; `remind` is the picture of that button. */
export function InviteeRow({ scene = "招财纳福", remind = "Activity|Texture/State/remind" }): Content {
  // Linked to `ActInviteItem`, while the surrounding `UserRow` fills the fields of `ActUserItem`.
  // Only the first button picture can be replaced by the caller; the other two are fixed.
  const item = wire(ActInviteItem);
  return (
    <UserRow>
      <ActInviteItem
        scene={scene}
        btnSpriteFrames={[remind, "Activity|Texture/State/reminded", "Activity|Texture/State/add_friend"]}
      />
      <Text label={item.desc} fontSize={24} color={FAINT} anchor={[0, 0.5]} x={-168} y={-20} />
      <PictureButton
        name="action"
        sprite={item.btnSp}
        button={item.button}
        size={[148, 64]}
        x={204}
        y={2}
        click={item.onBtnClick}
      />
    </UserRow>
  );
}
