/*
 * Lists two frames and four titles with their ids, names, colours and pictures; a frame here is
 * made from two pictures, a title from one.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  frames: [
    prize.frame(3240, "玉兔望月", "purple", "rabbit-face", "full-moon"),
    prize.frame(3241, "金色圣诞", "yellow", "bell", "christmas-tree"),
  ],
  titles: [
    prize.title(10240, "月饼品鉴官", "orange", "moon-cake"),
    prize.title(10241, "花好月圆", "purple", "full-moon"),
    prize.title(10242, "冬日雪人", "blue", "snowman-without-snow"),
    prize.title(10243, "新年欧皇", "red", "crown"),
  ],
};
