/*
 * Draws the reward cell, its label for new things, coin heaps and two store pictures.
 */
import * as kit from "tools/art/kit";

/**
 * The number in a heap's name is not its coin count: coin_400 draws 5.
 */
export default {
  "Texture/Reward/cell": kit.panel("cream", 72, 72, 22),
  "Texture/Reward/new": kit.stack(kit.pill("red", 56, 32), kit.words("新", 21, "#fff", 2)),
  "Texture/Coin/coin_200": kit.heap(kit.coin, 2),
  "Texture/Coin/coin_300": kit.heap(kit.coin, 3),
  "Texture/Coin/coin_400": kit.heap(kit.coin, 5),
  "Texture/Coin/coin_500": kit.heap(kit.coin, 6),
  "Texture/Coin/coin_600": kit.heap(kit.coin, 8),
  "Texture/Store/teamcoin": kit.coin(64, "purple"),
  "Texture/Store/key": kit.icon("key", 128),
} satisfies kit.Art;
