export { arrange, type Score } from "./band";
export { call, type Throat } from "./call";
export { atLevel, type Mixed } from "./levels";
export { sound, type Sound, type Sounds, type Voice } from "./synth";
export { run, tune, type Part } from "./tune";
