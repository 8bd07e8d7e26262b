/*
 * Builds this theme's rule popup from the shared carnival rules.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";
import { carnivalRules } from "client/activities/Carnival/Scripts/rules";

export default rulePopup("ActLunarYearCarnival", carnivalRules());
