/*
 * Describes an announcement shown to everybody and builds the one for a player who has reached a
 * new VIP level. Gifts carry the same shape as JSON in their extra field, so the property names
 * must match what arrives there.
 */
import { Settings } from "client/FirstScene/scripts/Settings";

interface User {
  uid: number;
  avatar: string;
  nickname: string;
}

type Part = { type: "text"; content: string; color: string } | { type: "user"; user: User; color: string };

/** An announcement to everybody on the server. */
export interface Barrage {
  id: number;
  content: Part[];
  /** "Bundle/path" of a skeleton, or the address of a picture. */
  image?: string;
  imageType: string;
  show_wx: boolean;
  /** The highest goes first. */
  priority: number;
  platform: number;
  ad_platform: boolean;
  payment_platform: boolean;
  style: {
    bg: string[];
    bg_image_applet?: string;
    bg_text_effect_applet?: string;
    /** In ms. */
    duration: number;
  };
}

/**
 * Shared by all these announcements, whatever the player or level.
 */
const VIP_UPGRADE = 7001;
const white = "#ffffff";
/**
 * Levels with a badge and a background picture of their own. For others both properties are left
 * out, not set to undefined.
 */
const withBadge = [5, 6, 7, 8];

/**
 * Level 6 gives the badge path ending in "xz_v6" and puts 6 for "{level}" in the background
 * address; level 4 gets the text and text effect alone.
 */
export function vipUpgradeBarrage(user: User, level: number): Barrage {
  const { background, textEffect } = Settings.vipUpgrade;
  const decorated = withBadge.includes(level);
  return {
    id: VIP_UPGRADE,
    content: [
      { type: "text", content: "恭喜", color: white },
      { type: "user", user, color: white },
      { type: "text", content: `成为V${level}荣耀大明星! 撒花!`, color: white },
    ],
    ...(decorated && { image: `Preload/Spine/DynamicBadge/xz_v${level}` }),
    imageType: "spine",
    show_wx: true,
    priority: 1,
    platform: 0,
    ad_platform: false,
    payment_platform: true,
    style: {
      bg: ["#00FFFF", "#00FFFF"],
      ...(decorated && { bg_image_applet: background.replace("{level}", String(level)) }),
      bg_text_effect_applet: textEffect,
      duration: 8000,
    },
  };
}
