import { Settings } from "client/FirstScene/scripts/Settings";
import { AdType } from "client/Scripts/Service/Constant";

/** The host's id for each place of an ad. A place without one of its own shows the common video. */
export function adUnitIds(): Record<AdType, string> {
  const { banner, video, videos } = Settings.adUnits;
  return {
    [AdType.Banner]: banner,
    [AdType.Sign]: videos.sign ?? video,
    [AdType.FlipCard]: videos.flipCard ?? video,
    [AdType.Task]: videos.flipCard ?? video,
    [AdType.FreePoint]: videos.freePoint ?? video,
    [AdType.Strength]: videos.strength ?? video,
    [AdType.FreeProp]: videos.freeProp ?? video,
  };
}

/** An agreement with the present name of the company. In one pass, since a new name may hold an old one. */
export function withPresentCompany(text: string): string {
  const { oldName, newName, oldShortName, newShortName } = Settings.company;
  const parts = oldName ? text.split(oldName) : [text];
  return parts
    .map((part) => (oldShortName ? part.split(oldShortName).join(newShortName) : part))
    .join(newName);
}
