/** Scene changes and pictures in sprites, as `AssetUtil.switchScene("Home")`. */
export * as AssetUtil from "./asset/index";
