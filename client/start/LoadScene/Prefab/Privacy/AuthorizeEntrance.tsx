/*
 * Puts UiAuthorizeEntrance on an empty node and gives it the AuthorizeView prefab.
 */
import { prefab } from "engine";
import { UiAuthorizeEntrance } from "client/Scripts/AuthorizePrivacy/UiAuthorizeEntrance";
import AuthorizeView from "./AuthorizeView";

export default prefab(UiAuthorizeEntrance, { AuthorizeView }, <node name="AuthorizeEntrance" />);
