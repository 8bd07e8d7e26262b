/*
 * Makes the prefab in which the player answers a demand for a card, in a plain and a super form.
 * Wires hand the card list, give area, paw and tips label to AskForView, and the button calls its
 * onGive. The entrance clip plays on load.
 */
import { clip, ClipPlayer, prefab, wire, type Prefab } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import CardPrefab from "../Prefab/Hand/CardPrefab";
import { AskForView } from "../Scripts/Views/AskForView";
import { AnswerClock } from "./clock";
import { fadeIn, pop, Rays } from "./motion";

const $ = wire(AskForView);

/**
 * Track keys are paths of node names, so a renamed node needs its key renamed too. The button's
 * pop runs from 0.2 to 0.2 + 0.25 = 0.45, exactly the clip's end; a later start would be cut off.
 */
const enter = clip({
  duration: 0.45,
  tracks: {
    mask: fadeIn(0, 0.15, 190),
    "paw/arm": {
      y: [
        [0, 700],
        [0.45, 0, "backOut"],
      ],
    },
    title: pop(0.1),
    give: pop(0.2),
  },
});

/** The give-a-card view. The paw lies over the discard pile, which is where a dragged card counts as given. */
export function askFor(name: string, isSuper: boolean): Prefab<AskForView> {
  // The super form changes the rays and adds the crown. The give area is a child of the arm, so it
  // slides in with it and reaches its place at 0.45 s.
  return prefab(
    AskForView,
    { cardPrefab: CardPrefab },
    <node name={name}>
      <ClipPlayer playOnLoad clips={{ enter }} />
      <Shade />
      <Rays reach={340} y={120} color={isSuper ? 0xc9a0ff : 0xffffff} opacity={isSuper ? 230 : 110} />
      <node ref={$.catPaw} name="paw" y={120}>
        <node name="arm">
          <Picture
            name="fur"
            frame="Game|Texture/Effect/arm"
            sliced
            size={[300, 1100]}
            anchor={[0.5, 0]}
            y={-150}
          />
          {isSuper && <Picture name="crown" frame="Common|Texture/CardEmblem/super_demand" y={290} />}
          <node ref={$.giveCardArea} name="CardPutArea" />
        </node>
      </node>
      <Picture name="title" frame="Common|Texture/pill_cream" sliced size={[660, 72]} y={-84} zIndex={2}>
        <Text name="text" bold fontSize={32} size={[610, 52]} label={$.askForUserTips} />
      </Picture>
      <TextButton name="give" text="给Ta" y={-184} zIndex={2} click={$.onGive} />
      <AnswerClock x={220} y={-184} zIndex={2} />
      <node ref={$.cardListLayout} name="CardList" y={-426} zIndex={2} />
    </node>,
  );
}
