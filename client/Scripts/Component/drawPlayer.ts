import type { Label } from "engine";
import { UserCache } from "client/Scripts/Store/UserCache";
import { strClamp } from "client/Scripts/Utils/util/text";
import type { AvatarComp } from "./AvatarComp";
import { VipNickName } from "./VipNickName";

/**
 * Shows a player by uid. Inside `observe` or `Drawing` he is drawn again when his record comes or changes; until then he
 * has the default picture and no name. `width` shortens the name.
 */
export function drawPlayer(uid: number, avatar: AvatarComp, name?: Label | null, width = Infinity): void {
  const user = UserCache.getUserInfo(uid);
  avatar.init(user ?? { uid });
  if (name) VipNickName.of(name).setNickName(strClamp(user?.nickname, width), user?.vip_level);
}

/** The cover of a room is its owner's picture, without the frame. */
export function drawCover(owner: number, avatar: AvatarComp): void {
  avatar.init({ ...UserCache.getUserInfo(owner), avatar_box: 0 });
}
