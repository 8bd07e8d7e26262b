export interface PartyBackground {
  name: string;
  thumbnail: string;
  img: string;
}

/** The switches of the present sign-in. */
export interface ServerConfig {
  /** The account belongs to a reviewer of the host. */
  spu?: boolean;
  ws_hosts?: string[];
  rule_config?: { charm_reward_rule?: string[] };
  /** Seconds. */
  invite_act_time?: number;
  party_room?: { room_protocol?: string; party_bg_config?: PartyBackground[] };
}

export const defaultServerConfig: ServerConfig = {
  party_room: { room_protocol: "欢迎来到派对房" },
};
