import { Enviroment } from "client/FirstScene/scripts/Enviroment";

/** The two kinds of voice room: a party room's and a match team's. */
export const VoipScene = { Party: "party", Game: "game" } as const;
export type VoipScene = (typeof VoipScene)[keyof typeof VoipScene];

/** `id` is the party room's `rid` or the team's `tid`. */
export function genVoipRid(id: number, scene: VoipScene): string {
  return [Enviroment.dev ? "dev" : "prod", scene, id].join("_");
}

export function getVoipSceneFromVoipRid(rid: string): VoipScene {
  return rid.split("_")[1] === VoipScene.Party ? VoipScene.Party : VoipScene.Game;
}
