/*
 * Holds the sections below the head of a player's profile, as functions that a prefab can place
 * one by one. Seat actions, clan and win rates each put their own component on their node and hand
 * it to `ProfileInfo` through a wire; the bio does the same with `ProfileFacts`. The standing has
 * no component of its own, and its labels and buttons bind to `ProfileFacts` directly.
 */
import { Button, Layout, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ClanEmblem } from "client/Common/Blocks/clans";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { ProfileClan } from "../Scripts/Profile/ProfileClan";
import { ProfileFacts } from "../Scripts/Profile/ProfileFacts";
import { ProfileInfo } from "../Scripts/Profile/ProfileInfo";
import { ProfileSeat } from "../Scripts/Profile/ProfileSeat";
import { ProfileWinRates } from "../Scripts/Profile/ProfileWinRates";
import { TextFolder } from "../Scripts/Profile/TextFolder";
import { Line } from "./profileHead";

/**
 * No section here places `ProfileInfo` or `ProfileFacts`, so the prefab that uses the sections has
 * to hold both.
 */
const info = wire(ProfileInfo);
const facts = wire(ProfileFacts);

export const WIDTH = 702;
/**
 * Sliced, so one frame serves cards from 76 to 220 high.
 */
const row = { frame: "Common|Texture/row", sliced: true } as const;

/**
 * Starts inactive, as the actions make sense only for certain seats. `selfView` lies in the
 * middle, across the inner ends of the two owner buttons, so the two views must not show together.
 */
export function SeatActions(): Content {
  const $ = wire(ProfileSeat);
  // With 230 in width and centres at -130 and 130, the owner's buttons leave a gap of 30.
  const size = [230, 72] as const;
  return (
    <node name="seatActions" size={[WIDTH, 72]} active={false}>
      <ProfileSeat ref={info.seat} />
      <node ref={$.ownerView} name="ownerView">
        <TextButton
          text="禁麦"
          color="blue"
          size={size}
          x={-130}
          label={$.forbidLabel}
          click={$.onForbidSeatSpeak}
        />
        <TextButton text="强制站起" color="red" size={size} x={130} click={$.onForceUnSit} />
      </node>
      <TextButton ref={$.selfView} text="站起围观" color="blue" size={size} click={$.onUnSit} />
    </node>
  );
}

/** The tier, and to its right the cards and the pass that the player holds. */
export function Standing(): Content {
  // The second line is anchored at its right end, so it stays at the card's right edge and grows
  // to the left. Both card buttons share one handler, which tells them apart by `data`, "supreme"
  // or "normal".
  return (
    <Picture name="rank" {...row} size={[WIDTH, 80]}>
      <Line x={-335}>
        <Picture name="medal" size={[70, 70]} sprite={facts.medal} />
        <Text bold fontSize={30} label={facts.tier} />
        <Picture ref={facts.starIcon} frame="Common|Texture/star" size={[34, 34]} />
        <Text bold fontSize={26} color={ACCENT} label={facts.stars} />
      </Line>
      <Line x={331} anchor={[1, 0.5]}>
        <PictureButton
          ref={facts.supremeCard}
          name="supremeCard"
          frame="MainAb|Texture/Profile/supreme"
          click={facts.onMonthlyCardClick}
          data="supreme"
        />
        <PictureButton
          ref={facts.monthlyCard}
          name="monthlyCard"
          frame="MainAb|Texture/Profile/monthly"
          click={facts.onMonthlyCardClick}
          data="normal"
        />
        <Picture ref={facts.passMark} name="pass" frame="MainAb|Texture/Profile/pass">
          <Text bold fontSize={22} size={[44, 30]} x={13} label={facts.passLevel} />
        </Picture>
      </Line>
    </Picture>
  );
}

/**
 * Anchored at its top, so the card grows downwards when the text unfolds. The layout adds 12 above
 * and 16 below: two lines of 38 make 12 + 76 + 16 = 104. The button covers the card itself, so a
 * tap beside the arrow folds it too.
 */
export function Bio(): Content {
  const $ = wire(TextFolder);
  // The arrow is a child of the text, whose anchor is at the top, so y = -19 keeps it level with
  // the first line of 38 however many lines follow. Its centre lies at -19 + 334 = 315, past the
  // text's right edge at 289.
  return (
    <Picture name="bio" {...row} size={[WIDTH, 76]} anchor={[0.5, 1]}>
      <Layout kind="column" top={12} bottom={16} fitContent />
      <TextFolder ref={facts.bio} />
      <Button transition="none" click={$.onToggleFold} />
      <Text
        fontSize={26}
        lineHeight={38}
        align="left"
        overflow="grow"
        size={[616, 38]}
        anchor={[0.5, 1]}
        x={-19}
        label={$.label}
      >
        <Picture ref={$.arrow} name="arrow" frame="MainAb|Texture/Profile/down" x={334} y={-19} />
      </Text>
    </Picture>
  );
}

/**
 * Starts inactive, so a player without a clan shows no empty row unless the component turns it on.
 */
export function Clan(): Content {
  const $ = wire(ProfileClan);
  // The emblem ends at -297 + 35 = -262, and the name begins 18 further right. Name and role share
  // a line, so the role follows the name's length.
  return (
    <Picture name="clan" {...row} size={[WIDTH, 92]} active={false}>
      <ProfileClan ref={info.clan} />
      <Button transition="none" click={$.onOpenClanInfo} />
      <ClanEmblem size={70} x={-297} y={5} still emblem={$.emblem} />
      <Line x={-244} gap={12}>
        <Text bold fontSize={30} label={$.nameLabel} />
        <Picture name="role" sprite={$.role} />
      </Line>
      <Text text="战队" fontSize={24} color={FAINT} x={270} />
      <Picture frame="MainAb|Texture/Profile/next" x={316} />
    </Picture>
  );
}

export function WinRates(): Content {
  // The columns bind their labels to the same two wires, `rates` and `counts`, so nothing but
  // their order tells them apart.
  const $ = wire(ProfileWinRates);
  // The dashes stand until the component writes real numbers.
  const column = (text: string, x: number) => (
    <node name="column" x={x}>
      <Text text={text} fontSize={24} color={FAINT} y={30} />
      <Text text="--" bold fontSize={36} color={ACCENT} y={-16} label={$.rates} />
      <Text text="--" bold fontSize={26} y={-66} label={$.counts} />
    </node>
  );
  // Width and place must cover the columns beneath. The first heading spans -254 to 170, over the
  // columns at -182, -42 and 98; the second spans 182 to 338, over the one at 260.
  const heading = (text: string, x: number, width: number) => (
    <Picture frame="Common|Texture/row_cream" sliced size={[width, 46]} x={x} y={76}>
      <Text text={text} bold fontSize={26} y={2} />
    </Picture>
  );
  // Keep the columns in this order: the three of the first game, then the single one of the
  // second. Two of them have the same title, so a swap would be hard to notice.
  return (
    <Picture name="winRates" {...row} size={[WIDTH, 220]}>
      <ProfileWinRates ref={info.winRates} />
      {heading(DisplayNames.Diru, -42, 424)}
      {heading(DisplayNames.Angry, 260, 156)}
      <Text text="胜率" fontSize={24} color={FAINT} x={-300} y={-16} />
      <Text text="局数" fontSize={24} color={FAINT} x={-300} y={-66} />
      {[column("个人赛", -182), column("双人赛", -42), column("三人赛", 98), column("个人赛", 260)]}
    </Picture>
  );
}
