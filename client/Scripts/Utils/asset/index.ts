export * from "./pictures";
export * from "./scenes";
