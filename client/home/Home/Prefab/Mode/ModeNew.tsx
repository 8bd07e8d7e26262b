/*
 * Lays out the casual games page as a scrolling column of three cards. Each card is a button that
 * enters its game, with a smaller help button on top, and all the handlers belong to ModeNew. The
 * price on the last card is looked up with CASUAL_STAKE from the same script, so page and script
 * share one stake.
 */
import { ClipPlayer, prefab, Widget, wire, type Content } from "engine";
import { breathe } from "client/start/Animation";
import { PictureButton, type Click } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { GAME_RATE_COIN } from "client/Scripts/Service/GameConfig";
import { TipStrip } from "../../Blocks/tips";
import { CASUAL_STAKE, ModeNew } from "../../Scripts/Mode/ModeNew";

const $ = wire(ModeNew);

/**
 * Leaving out price means that the card shows no cost. A price of 0 isn't the same: it is compared
 * with undefined, so the coin and a "0" would still appear.
 */
interface GameProps {
  name: string;
  text: string;
  picture: string;
  enter: Click;
  help: Click;
  price?: number;
}

function Game({ name, text, picture, enter, help, price }: GameProps): Content {
  // The whole card takes the click for entering; the orange shape with the breathing clip is a
  // plain picture, not a button of its own. Without a price its caption is centred at x = 0. With
  // one, the caption moves to -70 to make room for the coin at 22 and the number at 88.
  return (
    <PictureButton name={name} frame={`Home|Texture/Mode/${picture}`} size={[702, 300]} click={enter}>
      <Text text={text} title fontSize={64} size={[300, 84]} x={120} y={66} />
      <Picture name="enter" frame="Common|Texture/button_orange" sliced size={[290, 92]} x={120} y={-48}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
        <Text text="进入" title fontSize={40} x={price === undefined ? 0 : -70} y={4} />
        {price !== undefined && (
          <>
            <Picture name="coin" frame="Common|Texture/coin" size={[46, 46]} x={22} y={4} />
            <Text name="price" text={String(price)} title fontSize={36} x={88} y={4} />
          </>
        )}
      </Picture>
      <PictureButton name="btn_tip" frame="Common|Texture/help" x={304} y={102} click={help} />
    </PictureButton>
  );
}

/**
 * Only the last card passes a price, despite the node name Item_coin on the second. The non-null
 * mark on the price relies on GAME_RATE_COIN having an entry for CASUAL_STAKE.
 */
export default prefab(
  ModeNew,
  {},
  <Page title="休闲模式" back={$.back} footer={<TipStrip />} footerHeight={90}>
    <ScrollBox name="games" size={[750, 1090]} gap={24} ends={[16, 16]} parts={<Widget top={0} bottom={0} />}>
      <Game
        name="Item_roduro"
        text={DisplayNames.RodUro}
        picture="rod_uro"
        enter={$.onTouchEnterRodUro}
        help={$.onTouchRodUroHelp}
      />
      <Game
        name="Item_coin"
        text={DisplayNames.DiziVive}
        picture="dizi_vive"
        enter={$.onTouchEnterDiziVive}
        help={$.onTouchDiziViveHelp}
      />
      <Game
        name="Item_angry"
        text={DisplayNames.Angry}
        picture="angry"
        enter={$.onTouchEnterAngry}
        help={$.onTouchAngryHelp}
        price={GAME_RATE_COIN[CASUAL_STAKE]!}
      />
    </ScrollBox>
  </Page>,
);
