import { Settings } from "client/FirstScene/scripts/Settings";

const media = (path: string) => Settings.mediaBaseUrl + path;

/** Files of a folder by their names. */
function files<const N extends string>(folder: string, names: readonly N[]): Record<N, string> {
  return Object.fromEntries(names.map((name) => [name, `${folder}${name}.mp3`])) as Record<N, string>;
}

/** Sounds of the classic game, of screens and activities. Paths without a host lie on the asset server. */
export const AudioName = {
  Diru: "audio/zado.mp3",
  GetZado: media("audio/quarrow/get_zado.mp3"),
  DefZado: "audio/defbomb.mp3",
  Transfer: "audio/be_transfer.mp3",
  TakeCard: "audio/take_card.mp3",
  PlayCard: "audio/take_card.mp3",
  Skip: "audio/skip.mp3",
  Perspect: "audio/perspect.mp3",
  Shuffle: "audio/shuffle.mp3",
  Prediction: "audio/prediction.mp3",
  Reverse: "audio/reverse.mp3",
  Click: "audio/button.mp3",
  Fail: "audio/fail.mp3",
  GameOver: "audio/gameover.mp3",
  ...Settings.uploadedSounds,
};

/** What players of the classic game call out when they use a card, and when one hits them. */
export const VoiceLines = files("audio/", [
  ...(["male_use_0", "male_use_1", "male_use_2", "male_be_use_0", "male_be_use_1", "male_be_use_2"] as const),
  ...(["female_use_0", "female_use_1", "female_use_2"] as const),
  ...(["female_be_use_0", "female_be_use_1", "female_be_use_2"] as const),
]);

export const VEzevAudioName = {
  ...files(media("audio/dizivive/"), [
    ...["dice", "gun_up", "gun_down", "fire", "upgrade_zado", "dismantle_zado", "bind_card", "icon_move"],
    ...["gain_coin", "fly_coin", "card_together", "deal_card", "upgrade_base", "trigger_zado", "zado"],
    ...["gameover", "draw_finish", "draw_single", "gamestart", "double_damage", "rampage_1", "rampage_2"],
  ]),
  ...files("audio/", [
    ...["male_use_0", "male_use_1", "male_use_2", "female_use_0", "female_use_1", "female_use_2"],
  ]),
};

export const RodUroAudioList = files(media("audio/roduro/"), [
  ...(["zado_countdown", "click", "cut", "deal_card", "game_over"] as const),
  ...(["game_start", "pending_cut", "play_card", "query", "show_card"] as const),
]);

/** The music tracks. */
export const EAudioBgmName = {
  MainBgm: "audio/main_bgm.mp3",
  GameBgm: "audio/game_bgm.mp3",
  RodUroBgm: media("audio/roduro/bgm.mp3"),
  ZozSpeedUpBgm: media("zoz/audio/bgm_speedUp.mp3"),
  ZozNormalBgm: media("zoz/audio/bgm_normal.mp3"),
};
