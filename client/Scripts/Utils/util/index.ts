export * from "./control";
export * from "./nodes";
export * from "./numbers";
export * from "./rewards";
export * from "./text";
export * from "./time";
