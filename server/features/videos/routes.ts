/*
 * Rewards a watched video through the entry of its kind in `videoRewards`. The video is reported
 * only after that entry returns, so a refused claim does not count.
 */
import type { VideoType } from "client/Scripts/Service/Enums";
import { Refusal, type Routes } from "server/feature";
import { videoRewards } from "./rewards";

export const routes: Routes = {
  "/user/video_reward": ({ world, uid, fields }) => {
    const reward = videoRewards[fields.whole("video_type") as VideoType];
    if (!reward) throw new Refusal(400, "参数错误: video_type");
    const granted = reward({ world, uid, propId: fields.whole("prop_id", 0) });
    world.report(uid, "watchedVideo", {});
    return granted;
  },
};
