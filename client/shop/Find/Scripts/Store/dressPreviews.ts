import { Node, Sprite, tween, type Prefab } from "engine";
import { SCENE_PREVIEW } from "client/Common/Scripts/Reward/rewardIcon";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { countdownSkin } from "client/Scripts/Component/countdownSkins";
import { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { DressType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { Goods } from "client/Scripts/Store/ConfigStore";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { createSprite, createSvga, PropUtil } from "client/Scripts/Utils/PropUtil";

/** Where the previews go, and how an avatar is made there. */
export interface Showcase {
  area: Node;
  avatarPrefab: Prefab<AvatarComp>;
}

/** Previews show the pieces at this scale, since they are drawn for seats and lists. */
const ZOOM = 2;
const COUNTDOWN_SECONDS = 3;
const COUNTDOWN_AVATAR = 106;

/** Each kind as the player would see it worn. Card skins have a panel of their own. */
export const dressPreviews: { [type in DressType]?: (dress: Goods, showcase: Showcase) => unknown } = {
  [DressType.AvatarBox]: ({ id }, { area, avatarPrefab }) => {
    const avatar = avatarPrefab.create();
    area.append(avatar);
    // With uid 0 the avatar keeps this frame and does not switch to the one that the player wears.
    return avatar
      .get(avatarPrefab.type)!
      .init({ ...Account.getUserInfo(), uid: 0, avatar_box: id, isTransition: true });
  },
  [DressType.Title]: async ({ id }, { area }) => enlarge(area, await PropUtil.renderTitle(id)),
  [DressType.Scene]: ({ preview_pic }, { area }) => area.append(createSprite(preview_pic, SCENE_PREVIEW)),
  [DressType.ChatBubble]: ({ pic }, { area }) => area.append(createSprite(pic)),
  [DressType.EnterEffect]: async ({ svga }, { area }) => enlarge(area, await createSvga(svga)),
  [DressType.CountDown]: showCountdown,
};

function enlarge(area: Node, preview: Node | undefined): void {
  if (!preview || !area.valid) return preview?.destroy();
  area.scale = ZOOM;
  area.append(preview);
}

async function showCountdown({ id }: Goods, { area }: Showcase): Promise<void> {
  const prefab = await AssetsHandler.loadPrefab("Dress", "Prefab/CountDown", area);
  if (!prefab || !area.valid) return;
  const [countdown, avatar] = [prefab.create(), new Node("Avatar")];
  const skin = countdownSkin(id);
  countdown.scale = skin?.isSmall ? 1 : 0.8;
  avatar.resize(COUNTDOWN_AVATAR, COUNTDOWN_AVATAR);
  const picture = avatar.add(Sprite);
  picture.kind = "round";
  ImageUtil.loadAvatar(picture, Account.getAvatar());
  enlarge(area, avatar);
  area.append(countdown);

  const ring = countdown.need(SpineProgressBar);
  if (skin) ring.updateSpineDatas(skin.urls);
  tween(ring)
    .set({ progress: 1 })
    .to(COUNTDOWN_SECONDS, { progress: 0 })
    .forever()
    .onStep(() => ring.updateProgress(ring.progress))
    .start();
}
