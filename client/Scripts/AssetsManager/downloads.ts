import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

/** Folders of the player's files with nothing but what can be downloaded again. */
const FOLDERS = ["game_scene", "battle_pass"];

/** Hosts keep only so many megabytes for a player. True if there is more room now. */
export function dropDownloads(): boolean {
  const paths = FOLDERS.map((name) => `${platform.getUserDataPath()}/${name}`);
  return paths.filter((path) => platform.access(path) && platform.removeDir(path)).length > 0;
}
