/*
 * Builds the battle pass's pictures from one look, as SVG markup that is composed but not yet
 * drawn. The record is keyed by PictureName, so the type checker reports a key that is left out.
 * Buttons, plates and pills come straight from the kit, while the helpers below compose what needs
 * several layers. In a stack the first layer sets the size, later ones cover earlier ones, and
 * at() counts from the centre, so a new base size shifts what the offsets mean.
 */
import type { PictureName } from "client/activities/BattlePass/Scripts/RemoteConfig/keys";
import * as kit from "./kit";
import { airs, horizons } from "./kit/posterScenes";
import { box, glowing, circle, shaded } from "./kit/shapes";

const { at, button, icon, picture, resized, room, stack, turned, words } = kit;

export interface PassLook extends Pick<kit.PosterLook, "sky" | "ground" | "color" | "horizon" | "air"> {
  /** Flat emoji. */
  hero: string;
  /**
   * Name of a second icon, set beside the prize on both doors and on the left pack; the right pack
   * bears the hero.
   */
  trim: string;
  /** On the two doors: the first prize and the last. */
  doors: readonly [scene: kit.Picture, card: kit.Picture];
}

/** Every picture of the battle pass. A skin's pictures stretch only in their middle lines. */
export function passSkin(look: PassLook): Record<PictureName, kit.Picture> {
  const { color, hero, trim, doors } = look;
  // One ribbon serves three popup titles, and the next one both task headings, so a change to
  // either shows under each of those keys.
  const title = kit.ribbon(color, 420, 84);
  const heading = kit.ribbon(color, 280, 72);
  return {
    background: background(look),
    level_panel: kit.modePlate(color, 714, 210, landscape(look)),
    icon_battle: stack(room(190, 190), kit.glow(190), icon(hero, 150), at(62, -58, kit.twinkle(40))),
    progress_bg: kit.barGroove(466, 34),
    progress_bar: kit.barFill("yellow", 28),
    btn_buyLevel: button("orange", 170, 64),
    toggle_bg: kit.pill("dark", 540, 80),
    toggle_left: button("orange", 266, 76),
    toggle_right: button("orange", 266, 76),
    btn_big: button("orange", 420, 104),
    btn_small: button("orange", 270, 88),

    card_left: door(color, doors[0], "1级解锁", "限定场景", trim),
    card_right: door("orange", doors[1], "满级解锁", "限定卡牌", trim),
    item_bg: kit.panel("cream", 130, 120),
    item_bg2: kit.panel("yellow", 130, 120),
    item_cover: kit.well("white", 96, 96),
    item_mask: kit.shadePlate(0.45, 130, 120, 32),
    icon_level: kit.disc(color, 80),
    icon_free: tag("green", words("免费", 24)),
    icon_plus: tag("purple", words("高级", 24)),
    icon_lock: tag("dark", stack(room(90, 40), at(-28, 0, icon("locked", 30)), at(16, 0, words("高级", 24)))),
    icon_complete: kit.signButton("check", "green", 68),
    icon_permanent: stack(kit.pill("red", 72, 34), words("永久", 20)),

    task_background: kit.framed(color),
    daily_label: heading,
    week_label: heading,
    icon_integral: icon("star", 40),
    icon_coin: kit.coin(38),
    btn_claim: button("orange", 150, 68),
    btn_toFinish: button("blue", 150, 68),
    btn_waitFinish: button("grey", 150, 68),

    bg_popup: kit.framed(color),
    rule_title: title,
    buy_level_title: title,
    unlock_gift_title: title,
    item_small_bg: kit.well("white", 108, 108),
    item_small_cover: stack(room(108, 108), at(38, -38, kit.twinkle(20, kit.tones[color].light))),
    buy_level_frame: kit.well("cream", 590, 390, 28),
    icon_empty: kit.faded(0.7, kit.grey(icon("package", 130))),
    btn_chooseLevel: button(color, 184, 88),
    btn_chooseLevelMask: kit.shadePlate(0.5, 184, 88, 32),
    unlock_gift_frame_left: column("blue", icon(trim, 64)),
    unlock_gift_frame_right: column("purple", icon(hero, 64)),
    icon_pro: turned(18, icon("crown", 84)),
    icon_levelup_10: stack(room(88, 88), at(0, -4, icon("star", 76))),
  };
}

/** The page stretches it. It is drawn smaller, since it is soft and the skin's largest picture to upload. */
function background({ sky, ground, air }: PassLook): kit.Picture {
  // The scene keeps its coordinates of 750 by 1624, because resized only wraps it in a scale: 300
  // / 750 is 0.4, which gives a picture of 300 by 650.
  const fall = shaded([sky[0], ground, ground, ground, ground], (fill) => box(0, 0, 750, 1624, 0, fill));
  return resized(300, picture(750, 1624, `${fall}<g transform="translate(0 100)">${airs[air]()}</g>`));
}

/**
 * Gives bare markup, not a Picture, to be set into the level panel's plate. Its sky box repeats
 * that plate's 714 by 210, so the two sizes change together. Sky, glow and horizon are painted in
 * this order, each over the one before.
 */
function landscape({ sky, ground, horizon }: PassLook): string {
  return (
    shaded([...sky], (fill) => box(0, 0, 714, 210, 0, fill)) +
    glowing("#fff6c8", 0.8, (fill) => circle(610, 100, 170, fill)) +
    horizons[horizon](232, ground, 0)
  );
}

function door(color: kit.Color, prize: kit.Picture, when: string, what: string, trim: string): kit.Picture {
  // Scales the prize to a height of 160 whatever its shape: one of 200 by 100 becomes 320 by 160.
  // The icon and words are stacked after it and stay on top when it is wide.
  const shown = resized(Math.round((160 * prize.width) / prize.height), prize);
  return stack(
    kit.modePlate(color, 352, 220, kit.beams(100, 104, 300, 0.22)),
    at(-76, -6, turned(-6, shown)),
    at(80, -54, icon(trim, 52)),
    at(80, -2, words(what, 36)),
    at(80, 48, stack(kit.pill("dark", 140, 40), words(when, 23, "#ffe9a0", 0))),
  );
}

/**
 * The pill sets the size; content is merely centred on it and would spill over if it were larger
 * than 116 by 46.
 */
function tag(color: kit.Color, content: kit.Picture): kit.Picture {
  return stack(kit.pill(color, 116, 46), content);
}

/** One of the two packs, with room for its name beside the mark. */
function column(color: kit.Color, mark: kit.Picture): kit.Picture {
  // The well moves down 36 from the centre, which leaves 91 units above it for mark and name, and
  // 19 below. The mark's centre lies 55 from the left and 46 from the top.
  return stack(kit.panel(color, 322, 720), at(0, 36, kit.well("cream", 294, 610)), at(-106, -314, mark));
}
