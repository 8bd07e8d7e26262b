export { sound, type Sound, type Sounds, type Voice } from "./synth";
export { run, tune, type Part } from "./tune";
