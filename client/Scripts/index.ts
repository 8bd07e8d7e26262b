/** What has to run before the first view: each of these puts itself among the services. */
import "./AssetsManager/GameSceneUtil";
import "./BundleScripts/Party/PartyMatchMgr";
import "./BundleScripts/Party/PushParty";
import "./MiniPlatform/PlatformApi";
import "./Store/Account";
import "./Store/AppContext";
import "./UI2/UIManager2";
import "./Utils/showReceived";
import "./Utils/speakers";
import "./Utils/VoipSteps";
import "./exposed";
import "./boots";
