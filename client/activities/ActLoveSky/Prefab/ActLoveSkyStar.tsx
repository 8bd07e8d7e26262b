/*
 * Wraps Star as the prefab that ActLoveSkyWide creates and pools.
 */
import { prefab } from "engine";
import { Star } from "../Blocks/star";
import { ActLoveSkyStar } from "../Scripts/ActLoveSkyStar";

export default prefab(ActLoveSkyStar, {}, <Star />);
