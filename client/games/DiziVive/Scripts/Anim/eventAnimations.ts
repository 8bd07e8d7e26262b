/*
 * Plays two bomb events on the effect layer: a bomb gaining double damage, and a bomb flying from
 * its grid to a player. Positions are first converted to the effect layer, then pooled nodes are
 * moved there step by step and recycled. Moves are awaited through the layer's steps, whereas most
 * bursts run alongside. The real bomb or piece is updated last, so it changes only when the effect
 * has arrived.
 */
import { tween, type Point } from "engine";
import type { VEzevGamerIcon } from "../Board/VEzevGamerIcon";
import type { VEzevGridZado } from "../Board/VEzevGridZado";
import { BCLayerMgr, VEzevPools } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";

/**
 * The functions can be used before their definitions because function declarations are hoisted.
 */
export const VEzevAnimDoubleDamage = { play: playDoubleDamage };
export const VEzevAnimRamppage = { play: playRampage };

/** A fire comes down on a bomb, slips to its side and settles there as its mark. */
async function playDoubleDamage(bomb: VEzevGridZado): Promise<void> {
  const { effectLayer } = BCLayerMgr;
  const { steps } = effectLayer;
  const [icon, mark] = [effectLayer.positionOf(bomb.iconZado), effectLayer.positionOf(bomb.sprDoubleDamage)];
  const start = { x: icon.x - 6, y: icon.y };
  effectLayer.burst("VEzevSpineComeDown", start);
  // Nothing on the layer is changed; the tween serves only as a timer. The burst above is not
  // awaited, so this delay alone decides when the fire appears.
  await steps.move(tween(effectLayer).delay(1.1));
  const fire = VEzevPools.take("VEzevSpineFire", effectLayer.effectRoot);
  // The fire starts small and lying on its side, turned according to the side the bomb faces.
  Object.assign(fire.node, start, { angle: bomb.isRight ? -90 : 90, scale: 0.2 });
  fire.play("animation", true);
  // With the mark at (130, 40) the fire slides to (130, 35), is flattened upright at y 30, grows
  // back in 0.1 s, burns for 0.7 s, then swells and fades. The steps take 1.35 s in all.
  await steps.move(
    tween(fire.node)
      .to(0.25, { x: mark.x, y: mark.y - 5 }, { easing: "cubicIn" })
      .set({ angle: 0, scaleX: 0.5, scaleY: 0, y: mark.y - 10 })
      .to(0.1, { scaleY: 0.5 })
      .delay(0.7)
      .to(0.3, { scaleX: 0.9, scaleY: 1.1, opacity: 50 }),
  );
  VEzevPools.recycle("VEzevSpineFire", fire);
  // Set only after the moving fire is gone, so the two are not seen together.
  bomb.setDoubleDamage(true);
}

/** A bomb leaves its grid and flies onto its owner's piece. */
async function playRampage(bomb: VEzevGridZado, carrier: VEzevGamerIcon): Promise<void> {
  const { effectLayer, gridLayer } = BCLayerMgr;
  const { steps } = effectLayer;
  // Both points are read now because the bomb is shrunk and recycled before the flight begins.
  const [start, end] = [effectLayer.positionOf(bomb.iconZado), effectLayer.positionOf(carrier.iconZado)];
  // The data is kept for the same reason: it is needed until the last line, when the bomb may
  // already be in use elsewhere. The bomb's gridId must belong to an existing grid, as the
  // exclamation mark adds no check at run time.
  const [{ data }, grid] = [bomb, gridLayer.getGrid(bomb.gridId)!];
  playSound("rampage_1");
  grid.lift(bomb);
  await steps.move(tween(bomb.node).to(0.1, { scale: 1.25 }).to(0.15, { scale: 0 }));
  VEzevPools.recycle("VEzevGridZado", bomb);

  const flier = VEzevPools.take("VEzevSpineRampageFly", effectLayer.effectRoot);
  flier.node.place(start.x, start.y);
  // A pooled flier may keep its last state, so all three are set on every use. It waits upright
  // and without a trail during the start burst, with fire only for double damage.
  [flier.acting.angle, flier.fire.active, flier.tailing.active] = [0, data.doubleDamage, false];
  // Awaited, unlike the end burst, so that the flight starts when this one is over.
  await effectLayer.burst("VEzevSpineRampageStart", start);
  [flier.acting.angle, flier.tailing.active] = [getFrontAngle(start, end), true];
  grid.playZadoWidgetAnim();
  await steps.move(tween(flier.node).to(0.2, end));
  VEzevPools.recycle("VEzevSpineRampageFly", flier);

  playSound("rampage_2");
  effectLayer.burst("VEzevSpineRampageEnd", end);
  await carrier.playAddRampage(data);
}

/** The angle, in degrees, at which a picture that points upwards points from one point to the other. */
function getFrontAngle(from: Point, to: Point): number {
  // Subtracting 90 makes straight up zero: a target above gives 90 - 90 = 0, one to the right 0 -
  // 90 = -90, and one to the left 180 - 90 = 90.
  return (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI - 90;
}
