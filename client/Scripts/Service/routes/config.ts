/*
 * Fetches the game's settings, either whole or one section at a time. A section call reads the
 * version stored under its own `StorageType` key and sends it with the player's and client's
 * fields, so the answer can leave out content that the client already holds. Nothing here stores
 * the version or content of an answer; that falls to whoever makes the call.
 */
import { StorageType } from "client/FirstScene/scripts/StorageType";
import type { ConfigInfo, EmojiConfig } from "client/Scripts/Store/config/ConfigInfo";
import type { ServerConfig } from "client/Scripts/Store/config/ServerConfig";
import { request } from "../http";
import { client, versioned } from "./client";

/** The content is absent while the client's copy has this version. */
export type Versioned<Content> = { md5_version: string } & Partial<Content>;

/**
 * `null` is allowed for a client with no stored version. The uid, platform and app version that
 * `versioned` also sends are not listed here.
 */
interface SectionRoute<Answer> {
  fields: { md5_version: string | null };
  answer: Answer;
}
/**
 * The content comes under the section's own name: `Named<"gift">` is `{ md5_version: string;
 * gift?: ConfigInfo["gift"] }`.
 */
type Named<Name extends keyof ConfigInfo> = Versioned<Pick<ConfigInfo, Name>>;
/**
 * The content comes under `config_info` whatever the section, so `Plain<"game_card">` has its
 * cards at `config_info`, not at `game_card`.
 */
type Plain<Name extends keyof ConfigInfo> = Versioned<{ config_info: ConfigInfo[Name] }>;

/**
 * Merges into the one `RouteTable` that the other route files extend too. A path declared twice
 * with different types does not compile.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/config/get_config": { answer: Partial<ConfigInfo> };
    "/config/get_config_version": { answer: { version: string } };
    "/config_api/get_server_config": { answer: ServerConfig };
    "/config_api/get_gift_config": SectionRoute<Named<"gift">>;
    "/config_api/get_title_config": SectionRoute<Named<"title">>;
    "/config_api/get_ring_config": SectionRoute<Named<"ring">>;
    "/config_api/get_bubble_config": SectionRoute<Plain<"chat_bubble">>;
    "/config_api/get_party_anim_config": SectionRoute<Plain<"party_entrance_effect">>;
    "/config_api/get_timer_anim_config": SectionRoute<Plain<"countdown_effect">>;
    "/config_api/get_face_anim_config": SectionRoute<Versioned<{ config_info: EmojiConfig[] }>>;
    "/config_api/get_card_effect_config": SectionRoute<Plain<"game_card">>;
    "/config_api/get_resource_config": SectionRoute<{ game_bg_config?: Plain<"scenes"> }>;
  }
}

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
  // The scenes lie one level deeper than other sections: both `md5_version` and `config_info` are
  // inside `game_bg_config`, which may be absent altogether.
  getResourcesConfig: () => request("/config_api/get_resource_config", versioned(StorageType.SceneVersion)),
};
