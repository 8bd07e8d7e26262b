/**
 * Makes sample players by arithmetic, so the same index gives the same player each time.
 */
const names = [
  "小橘猫",
  "汪星人来也",
  "滚滚",
  "阿狸不吃鱼",
  "团子大人",
  "豆包",
  "年糕糕",
  "芝麻开门",
  "布丁",
];
const mottos = [
  "今晚八点开黑，缺一个会拆弹的",
  "别催，我在想怎么骗你",
  "上一把那张牌真不是我放的！",
  "谁有多余的拆除卡？我拿三张跳过跟你换，换不换？换的话快点，马上轮到我了。",
  "哈哈哈哈哈",
  "輸了請喝奶茶",
  "新手求带，不挂机，听指挥，输了也不甩锅，赢了请大家喝奶茶",
];
const faces = ["fox", "panda", "rabbit-face", "koala", "frog", "lion"];

export interface Player {
  uid: number;
  nickname: string;
  avatar: string;
  score: number;
  motto: string;
}

/** As many different players as a list may ask for. */
export function playerAt(index: number): Player {
  // Index 9 is past the nine names, so it becomes the first name followed by 9. Steps of 5 through
  // seven mottos reach them all before one repeats.
  return {
    uid: 10_000_001 + index,
    nickname: `${names[index % names.length]}${index >= names.length ? index : ""}`,
    avatar: `/files/avatar/${faces[index % faces.length]}.png`,
    score: 98_000 - index * 37,
    motto: mottos[(index * 5) % mottos.length]!,
  };
}
