import { slots } from "client/Scripts/hooks";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";

slots.isRodUroMusicOn = () => RodUroAudioMgr.ins.isOpenMusic;
