import { StorageType } from "client/FirstScene/scripts/StorageType";
import { request } from "../http";
import { client, versioned } from "./client";

export const configRoutes = {
  getConfigInfo: () => request("/config/get_config"),
  getConfigVersion: () => request("/config/get_config_version"),
  getConfig: () => request("/config_api/get_server_config", client()),
  getGiftConfig: () => request("/config_api/get_gift_config", versioned(StorageType.GiftVersion)),
  getTitleConfig: () => request("/config_api/get_title_config", versioned(StorageType.TitleVersion)),
  getRingConfig: () => request("/config_api/get_ring_config", versioned(StorageType.RingVersion)),
  getChatBubbleConfig: () =>
    request("/config_api/get_bubble_config", versioned(StorageType.ChatBubbleVersion)),
  getPartyEntranceEffectConfig: () =>
    request("/config_api/get_party_anim_config", versioned(StorageType.PartyEntranceEffectVersion)),
  getCountdownEffectConfig: () =>
    request("/config_api/get_timer_anim_config", versioned(StorageType.CountdownEffectVersion)),
  getEmojiConfig: () => request("/config_api/get_face_anim_config", versioned(StorageType.EmojiVersion)),
  getGameCardConfig: () =>
    request("/config_api/get_card_effect_config", versioned(StorageType.GameCardVersion)),
  getResourcesConfig: () => request("/config_api/get_resource_config", versioned(StorageType.SceneVersion)),
};
