export { Backpacks, type Backpack } from "./backpack";
export { balance, canPay, forfeit, gainXp, grant, pay } from "./books";
export { FOR_GOOD, goods } from "./rewards";
export { dressKind, Wardrobes, type Wardrobe } from "./wardrobe";
