/*
 * Builds the view for a drawn bomb: a burning bomb with the seconds left, then the choice to
 * defuse it, then the choice of where in the pile to put it back. The defuse block and the place
 * selector share the lower part of the screen, and only the first starts active, so ZadoView has
 * to switch from one to the other. SecondsLeft writes the clock by itself through its own label.
 * Each place button sends its choice to the same handler, told apart by its data.
 */
import { Button, clip, ClipPlayer, Layout, prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { BombPlace } from "client/Scripts/Service/Constant";
import { fadeIn, LitBomb, pop, Rays, through } from "../../Blocks/motion";
import { SecondsLeft } from "../../Scripts/Views/SecondsLeft";
import { BOTTOM, ZadoView } from "../../Scripts/Views/ZadoView";

const $ = wire(ZadoView);

/**
 * The event sits on the last moment of the clip and calls ZadoView by class and method name, so a
 * rename there must be repeated in this string. If the duration changes, the event time should
 * move with it.
 */
const enter = clip({
  duration: 0.4,
  tracks: { mask: fadeIn(0, 0.12, 205), danger: pop(0, 0.35), ribbon: pop(0.1) },
  events: [[0.4, "ZadoView.onEnterAnimationCompleted"]],
});

/**
 * Moves only children of "danger", while the entrance pops "danger" itself, so the two clips don't
 * write to the same node. Each track ends on the value it starts with, and the fox shakes around
 * its resting x of -200, so the loop has no visible seam.
 */
const zado_cx = clip({
  duration: 0.6,
  loop: true,
  tracks: {
    "danger/glow": { scale: through(0, 0.6, 1, 1.2, 1) },
    "danger/bomb": { scale: through(0, 0.6, 1, 1.08, 1), angle: through(0, 0.6, 0, 4, 0, -4, 0) },
    "danger/fox": { x: through(0, 0.6, -200, -196, -203, -196, -203, -196, -200) },
  },
});

/**
 * The mate tip, the note about having no defuse card and the give-up button all start active, so
 * the script must hide those that don't apply. Place data is passed as text, "1" to "5" or the
 * string form of BOTTOM and BombPlace.Anywhere, so the handler has to convert it before comparing
 * with numbers. The five cards take 5 × 104 + 4 × 12 = 568 across. The last node covers the screen
 * and closes the view on a tap, but only after it has been activated.
 */
export default prefab(
  ZadoView,
  {},
  <node name="ZadoSelf">
    <ClipPlayer playOnLoad clips={{ enter, zado_cx }} />
    <Shade />
    <node name="danger" y={190}>
      <Picture name="glow" frame="Common|Texture/glow" size={[760, 760]} color={0xff4028} />
      <Rays reach={380} color={0xff8a50} />
      <LitBomb x={20}>
        <node name="clock" x={-20} y={-22}>
          <SecondsLeft />
          <Text name="seconds" title fontSize={116} label={wire(SecondsLeft).label} />
        </node>
      </LitBomb>
      <Picture
        name="fox"
        frame="Game|Texture/Effect/fox_shocked"
        size={[210, 189]}
        x={-200}
        y={-100}
        angle={12}
      />
    </node>
    <Picture name="ribbon" frame="Common|Texture/ribbon" sliced size={[580, 104]} y={440}>
      <Text name="title" title fontSize={50} y={8} label={$.title} />
    </Picture>
    <node ref={$.disarmNode} name="DisarmZado">
      <Text
        ref={$.mateGetZadoTips}
        name="MateTips"
        title
        text="队友摸到炸弹，是否帮他拆除？"
        fontSize={38}
        y={-76}
      />
      <node name="btn" y={-190}>
        <PictureButton
          name="拆除@2x"
          frame="Common|Texture/button_green"
          sliced
          size={[340, 112]}
          click={$.onDisarmZado}
          button={$.disarmBtn}
        >
          <Button greyed />
          <Picture name="emblem" frame="Common|Texture/CardEmblem/defbomb" size={[76, 76]} x={-84} y={4} />
          <Text name="text" title text="拆除" fontSize={54} x={36} y={4} />
        </PictureButton>
      </node>
      <Text
        ref={$.noDefuseTips}
        name="NoDefuse"
        title
        text="你没有拆除牌"
        color={0xffd0c0}
        fontSize={32}
        y={-280}
      />
      <TextButton
        ref={$.mateGetZadoGiveUpBtn}
        name="GiveUp"
        text="放弃"
        color="red"
        y={-366}
        click={$.onGiveUpSaveMate}
      />
    </node>
    <node ref={$.orderSelector} name="OrderSelector" active={false}>
      <Text name="hint" title text="从牌堆顶往下数，第1张最先被摸到" fontSize={30} y={-70} />
      <node name="New Layout" size={[0, 146]} y={-190}>
        <Layout fitContent gapX={12} />
        {[1, 2, 3, 4, 5].map((place) => (
          <PictureButton
            ref={$.orderCards}
            name={`${place}@2x`}
            frame="Common|Texture/panel_orange"
            sliced
            size={[104, 140]}
            click={$.onSelectOrder}
            data={`${place}`}
          >
            <Text name="place" title text={`${place}`} fontSize={72} y={6} />
          </PictureButton>
        ))}
      </node>
      <TextButton
        name="Bottom"
        text="最底下"
        color="blue"
        size={[278, 92]}
        x={-145}
        y={-326}
        click={$.onSelectOrder}
        data={`${BOTTOM}`}
      />
      <TextButton
        name="Random"
        text="随机"
        color="green"
        size={[278, 92]}
        x={145}
        y={-326}
        click={$.onSelectOrder}
        data={`${BombPlace.Anywhere}`}
      />
    </node>
    <node ref={$.blockInputNode} name="BlockInput" size={[3000, 3000]} active={false}>
      <Button click={$.hide} transition="none" />
    </node>
  </node>,
);
