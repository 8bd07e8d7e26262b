/*
 * Names the messages of the activities and declares in `ZozEvents` what each one carries. Apart
 * from a score and a prayer item they are bare signals, so a listener has to get the changed data
 * elsewhere.
 */
import type { ActLunarYearPrayerItem } from "client/activities/ActLunarYearPrayer/Scripts/records";

/**
 * The string identifies the event, so no two keys may share one. A new message needs an entry here
 * and another in `ZozEvents`.
 */
export const activityMessages = {
  UpdateActPlayPairsIntergral: "update_act_play_pairs_intergral",
  UpdateActCarnivalData: "update_act_carnival_data",
  UpdateActLoveCarnivalData: "update_act_love_carnival_data",
  UpdateActCoinSummerData: "update_act_coin_summer_data",
  UpdateActBattlePassData: "update_act_battle_pass_data",
  UpdateActNationalCarnivalData: "update_act_national_carnival_data",
  UpdateActNationalTravelData: "update_act_national_travel_data",
  UpdateActNationalTravelCityLayer: "update_act_national_travel_city_layer",
  UpdateActNationalTravelContentHeight: "update_act_national_travel_content_height",
  UpdateActHalloweenCarnivalData: "update_act_halloween_carnival_data",
  UpdateActWinterCarnivalData: "update_act_winter_carnival_data",
  UpdateActNewYearCarnivalData: "update_act_new_year_carnival_data",
  UpdateActNewYearMusicData: "update_act_new_year_music_data",
  UpdateActNewYearMusicContentHeight: "update_act_new_year_music_content_height",
  UpdateActLunarYearCarnivalData: "update_act_lunar_year_carnival_data",
  UpdateActLunarYearSpecialData: "update_act_lunar_year_special_data",
  PushActLunarYearPrayerData: "push_act_lunar_year_prayer_data",
} as const;

/**
 * This merges with the emitter's own interface and with the same declaration in other files; a key
 * declared twice must have the same type in both places.
 */
declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents {
    [activityMessages.UpdateActPlayPairsIntergral]: [score: number];
    [activityMessages.UpdateActCarnivalData]: [];
    [activityMessages.UpdateActLoveCarnivalData]: [];
    [activityMessages.UpdateActCoinSummerData]: [];
    [activityMessages.UpdateActBattlePassData]: [];
    [activityMessages.UpdateActNationalCarnivalData]: [];
    [activityMessages.UpdateActNationalTravelData]: [];
    [activityMessages.UpdateActNationalTravelCityLayer]: [];
    /**
     * The height itself is not passed along.
     */
    [activityMessages.UpdateActNationalTravelContentHeight]: [];
    [activityMessages.UpdateActHalloweenCarnivalData]: [];
    [activityMessages.UpdateActWinterCarnivalData]: [];
    [activityMessages.UpdateActNewYearCarnivalData]: [];
    [activityMessages.UpdateActNewYearMusicData]: [];
    [activityMessages.UpdateActNewYearMusicContentHeight]: [];
    [activityMessages.UpdateActLunarYearCarnivalData]: [];
    [activityMessages.UpdateActLunarYearSpecialData]: [];
    /**
     * Brings its item with it, so a listener can use the prayer without asking for it.
     */
    [activityMessages.PushActLunarYearPrayerData]: [prayer: ActLunarYearPrayerItem];
  }
}
