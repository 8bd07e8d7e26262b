/*
 * Makes the winter rebate's rule popup from the shared rebate rules.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";
import { rebateRules } from "client/activities/Rebate/Scripts/rules";

export default rulePopup("ActWinterRebate", rebateRules);
