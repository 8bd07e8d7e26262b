/*
 * Binds the shared Shelf to LoverRingChoose and adds a help button to the title's line, wired so
 * that the component can reach it.
 */
import { prefab, wire } from "engine";
import { HelpButton } from "client/Common/Blocks/buttons";
import { Shelf } from "../Blocks/rings";
import { LoverRingChoose } from "../Scripts/LoverRingChoose";

const $ = wire(LoverRingChoose);

export default prefab(
  LoverRingChoose,
  { chime: "Lover|Sound/ring" },
  <Shelf name="LoverRingChoose" kind={LoverRingChoose} action="使用">
    <HelpButton ref={$.help} x={310} click={$.onOpenLoverExplain} />
  </Shelf>,
);
