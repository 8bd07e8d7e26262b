import { request } from "./http";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/challenge_api/get_my_clan_3v3_info": { answer: { round: number } };
  }
}

/** The contest of the clans' teams of three. */
export const ApiClanChallenge = {
  getClan3v3Info: () => request("/challenge_api/get_my_clan_3v3_info"),
};
