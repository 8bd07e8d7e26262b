/*
 * Builds the view telling that a bomb went back into the pile, and where. Reveal plays the
 * entrance, then the loop, and gets hide as its way to close. The title has a default frame and
 * two others that MatePutBackZado can put in its place.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { pop, Rays, through } from "../../Blocks/motion";
import { Reveal } from "../../Blocks/reveal";
import { MatePutBackZado } from "../../Scripts/Views/MatePutBackZado";

const $ = wire(MatePutBackZado);

/**
 * The bomb is drawn between the two card backs because of its place among the siblings. It slides
 * from x 300 to 90, and the loop starts and ends at 90, so the change from one to the other
 * doesn't jump.
 */
export default prefab(
  MatePutBackZado,
  {
    mateHelpDefbombSpriteFrame: "Game|Texture/Title/mate_saved_you",
    selfDefbombSpriteFrame: "Game|Texture/Title/you_put_back",
  },
  <node name="MatePutBackZado">
    <Reveal
      view="MatePutBackZado"
      enter={{
        title: pop(),
        pile: pop(0.05),
        position: pop(0.35),
        "pile/bomb": {
          x: [
            [0.15, 300],
            [0.6, 90, "backOut"],
          ],
        },
      }}
      loop={["putBackZadoLoop", { "pile/bomb": { x: through(0, 2, 90, 60, 90, 60, 90) } }]}
      close={$.hide}
    />
    <Rays reach={400} y={80} />
    <Picture name="title" frame="Game|Texture/Title/mate_put_back" y={340} sprite={$.titleSprite} />
    <node name="pile" x={-40} y={90}>
      <Picture name="under" frame="Common|Texture/Card/back" y={-14} sprite={$.backs} />
      <Picture name="bomb" frame="Common|Texture/Card/zado" angle={-14} />
      <Picture name="over" frame="Common|Texture/Card/back" x={-10} y={10} angle={4} sprite={$.backs} />
    </node>
    <Text name="position" title text="第1张" color={0xffe95c} fontSize={96} y={-160} label={$.label1} />
  </node>,
);
