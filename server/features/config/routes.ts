import { createHash } from "node:crypto";
import type { Route, Routes } from "server/feature";
import { catalogue, icon } from "./catalogue";

/** A section travels only when the client's copy has another version. */
function versioned(section: unknown, wrap: (content: unknown) => object): Route {
  const version = versionOf(section);
  return ({ fields }) => {
    const known = fields.text("md5_version", "") === version;
    return { md5_version: version, ...(known ? {} : wrap(section)) };
  };
}

function versionOf(content: unknown): string {
  return createHash("md5").update(JSON.stringify(content)).digest("hex");
}

const plain = (content: unknown) => ({ config_info: content });
const scenes = versioned(catalogue.scenes, plain);

export const routes: Routes = {
  "/config_api/get_server_config": ({ host }) => ({
    spu: false,
    ws_hosts: [`ws://${host}/ws`],
    rule_config: { charm_reward_rule: ["每周一零点结算", "前三名获得专属头像框"] },
    invite_act_time: 0,
    party_room: {
      room_protocol: "文明聊天，友善相处。请勿发布广告、辱骂他人或泄露隐私。",
      party_bg_config: [
        { name: "星空", thumbnail: icon("milky-way"), img: icon("milky-way") },
        { name: "海滩", thumbnail: icon("beach-with-umbrella"), img: icon("beach-with-umbrella") },
      ],
    },
  }),
  "/config/get_config_version": () => ({ version: versionOf(catalogue) }),
  "/config/get_config": () => catalogue,
  "/config_api/get_gift_config": versioned(catalogue.gift, (gift) => ({ gift })),
  "/config_api/get_title_config": versioned(catalogue.title, (title) => ({ title })),
  "/config_api/get_ring_config": versioned(catalogue.ring, (ring) => ({ ring })),
  "/config_api/get_bubble_config": versioned(catalogue.chat_bubble, plain),
  "/config_api/get_party_anim_config": versioned(catalogue.party_entrance_effect, plain),
  "/config_api/get_timer_anim_config": versioned(catalogue.countdown_effect, plain),
  "/config_api/get_face_anim_config": versioned(Object.values(catalogue.emoji), plain),
  "/config_api/get_card_effect_config": versioned(catalogue.game_card, plain),
  "/config_api/get_resource_config": (call) => ({ game_bg_config: scenes(call) }),
};
