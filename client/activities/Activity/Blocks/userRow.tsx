import { wire, type Content } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActUserItem } from "../Scripts/People/ActUserItem";

const $ = wire(ActUserItem);

/** 580 × 116. The children bring its second line, from x = -168, and its button, at x = 204. */
export function UserRow({ children }: { children?: Content }): Content {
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
