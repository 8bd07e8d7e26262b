export { bundles } from "./plugin";
export { splitting } from "./splitting";
