/*
 * Answers the client's requests for configuration, from server settings to the sections of the
 * catalogue. Most sections go through `versioned`, which compares the client's hash with its own
 * and leaves the content out when they agree. The whole catalogue has a separate route for its
 * version and is itself sent without a comparison.
 */
import { md5 } from "@noble/hashes/legacy.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";
import type { Versioned } from "client/Scripts/Service/routes/config";
import type { Call, Routes } from "server/feature";
import { Programme } from "server/features/activities/programme";
import { backdrops } from "server/features/party/backdrops";
import { REVIEWER } from "server/features/party/bans";
import { CHARM_RULES } from "server/features/leaderboards/prizes";
import type { World } from "server/world";
import { catalogue } from "./catalogue";

/** A section travels only when the client's copy has another version. */
function versioned<Content extends object>(content: Content) {
  // Hashed once, when the handler is made. Content changed after that would keep its old version,
  // and clients that hold this version would not receive the change.
  const md5_version = versionOf(content);
  return ({ fields }: Call<"md5_version">): Versioned<Content> => {
    const changed: Partial<Content> = fields.text("md5_version", "") === md5_version ? {} : content;
    return { md5_version, ...changed };
  };
}

function versionOf(content: unknown): string {
  // The order of keys counts: the same entries in another order give another version, and clients
  // fetch them again.
  return bytesToHex(md5(utf8ToBytes(JSON.stringify(content))));
}

/** In seconds. Until then the client shows the plain invitation page, as it does throughout the season `may`. */
function inviteEventStart(world: World): number {
  const { season, period } = world.part(Programme);
  // During `may` this is the end of the period, a time still ahead; in other seasons it is 0,
  // which has long passed.
  return season === "may" ? period.end_time_sec : 0;
}

/**
 * Made once like the other handlers, but kept apart because its route nests the answer, version
 * included, under `game_bg_config`.
 */
const scenes = versioned({ config_info: catalogue.scenes });

export const routes: Routes = {
  "/config_api/get_server_config": ({ world, host, uid }) => ({
    spu: uid === REVIEWER,
    ws_hosts: [`ws://${host}/ws`],
    rule_config: { charm_reward_rule: CHARM_RULES },
    invite_act_time: inviteEventStart(world),
    party_room: {
      room_protocol: "文明聊天，友善相处。请勿发布广告、辱骂他人或泄露隐私。",
      party_bg_config: backdrops,
    },
  }),
  "/config/get_config_version": () => ({ version: versionOf(catalogue) }),
  "/config/get_config": () => catalogue,
  "/config_api/get_gift_config": versioned({ gift: catalogue.gift }),
  "/config_api/get_title_config": versioned({ title: catalogue.title }),
  "/config_api/get_ring_config": versioned({ ring: catalogue.ring }),
  "/config_api/get_bubble_config": versioned({ config_info: catalogue.chat_bubble }),
  "/config_api/get_party_anim_config": versioned({ config_info: catalogue.party_entrance_effect }),
  "/config_api/get_timer_anim_config": versioned({ config_info: catalogue.countdown_effect }),
  "/config_api/get_face_anim_config": versioned({ config_info: Object.values(catalogue.emoji) }),
  "/config_api/get_card_effect_config": versioned({ config_info: catalogue.game_card }),
  "/config_api/get_resource_config": (call) => ({ game_bg_config: scenes(call) }),
};
