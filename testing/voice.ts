import type { LocalVoice } from "client/Scripts/Lib/gme/LocalVoice";
import { Rooms } from "server/features/party/rooms";
import type { Game } from "./Game";

/**
 * At rest, where channel, microphone, speaker and their buttons do not agree with each other or with the server. For
 * hosts without a voice service of their own.
 */
export async function voiceFaults(game: Game): Promise<string[]> {
  const { gmeUtil } = await import("client/Scripts/Lib/gme/GmeUtil");
  const { genVoipRid, VoipScene } = await import("client/Scripts/Utils/voipRid");
  const engine = gmeUtil["GMEInstance"] as LocalVoice | null;
  const { roomID = "", isMicOn = false, isSpeakerOn = false } = engine ?? {};
  const { party_info, team_info } = game.world.whereabouts(game.uid);
  const party = genVoipRid(party_info.rid, VoipScene.Party);
  const team = genVoipRid(team_info.tid, VoipScene.Game);
  const seat = game.world.part(Rooms).of(game.uid)?.seatOf(game.uid);
  const isOpen = (button: string) => (button.startsWith("Party/") ? roomID === party : !!roomID);

  const faults: string[] = [];
  const expect = (what: string, found: unknown, wanted: unknown) =>
    found !== wanted && faults.push(`${what}: ${found} instead of ${wanted}`);
  expect("the channel", roomID, game.services.voip.getCurrentRid() ?? "");
  // A table that offers no voice leaves the player in no channel.
  const isSilent = !roomID && !!party_info.rid && game.scene === "Home";
  if (isSilent || (roomID && ![party, team].includes(roomID))) faults.push(`the channel is "${roomID}"`);
  if (roomID === party && isMicOn && (!seat || seat.isForbidSpeak))
    faults.push("heard without a seat or in spite of a ban");
  const devices = { mic: isMicOn, ear: isSpeakerOn };
  const buttons = { mic: ["Party/mic_open", "Voice/MicNode"], ear: ["Party/ear_open", "Voice/EarNode"] };
  for (const device of ["mic", "ear"] as const) {
    for (const button of buttons[device].filter((name) => game.shows(name))) {
      const picture = game.find(button).get(game.engine.Sprite)?.frame?.address.split("/").at(-1);
      expect(button, !!picture?.startsWith(`${device}_on`), isOpen(button) && devices[device]);
    }
  }
  return faults;
}
