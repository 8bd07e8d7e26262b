import { request } from "./http";

/** An activity with an entry of its own on the home page. */
export interface ActivityEntry {
  act_id: number;
  entry_img: string;
  reddot_num: number;
}

interface ActOpenState {
  have_act: boolean;
  act_array?: number[];
  extra_entry?: ActivityEntry[];
}

interface GiftPackInfo {
  /** Seconds. */
  time_limit_pack?: { start_time_sec: number; end_time_sec: number };
}

/** The activities' part of the servers. */
export const ApiAct = {
  getActOpenState: () => request<ActOpenState>("/act_api/get_act_open_state"),
  getGiftPackInfo: () => request<GiftPackInfo>("/gift_pack/get_pack_info"),
};
