/*
 * Makes a fox by taking the cat's recipe in a fox's coat and replacing the pictures of tail, paws,
 * ears and head. The body, the face's moods and the explosion's effects come from the cat as they
 * are. Since the movements are shared too, the limbs keep the cat's names, and a changed pose in
 * the cat changes the fox.
 */
import { ink } from "../art/kit/palette";
import { outlined, path, shaded } from "../art/kit/shapes";
import { picture, type Picture } from "../art/picture";
import { cat, mirrored, type Coat } from "./cat";
import { hinged, type Limb, type SkeletonRecipe } from "./recipe";

const red: Coat = { fur: ["#ffab4a", "#ff8a2a", "#e2601c"], pale: "#fffaf0" };
const line = 6;
const sock = "#5a2f22";

/** The fox of the title, fast as lightning: the cat's bones and moods under a fox's ears, cheeks and tail. */
export function fox(coat = red): SkeletonRecipe {
  const { limbs, movements } = cat(coat);
  const ear = drawEar(coat);
  // Keeps the cat's parent and place unless `more` overrides them. The pictures are replaced as a
  // whole, not merged.
  const worn = (name: string, pictures: Limb["pictures"], more: Limb = {}) => ({
    ...limbs[name],
    ...more,
    pictures: pictures!,
  });
  // A key that is overwritten after the spread keeps its old position, so the slots come in the
  // cat's order, whatever the order here.
  return {
    movements,
    limbs: {
      ...limbs,
      tail: worn("tail", { tail: hinged(34, 214, drawTail(coat)) }, { at: [52, 26] }),
      leftPaw: worn("leftPaw", { paw: drawPaw() }),
      rightPaw: worn("rightPaw", { paw: drawPaw() }),
      leftEar: worn("leftEar", { ear: hinged(56, 116, ear) }, { at: [-74, 112] }),
      rightEar: worn("rightEar", { ear: hinged(56, 116, mirrored(ear)) }, { at: [74, 112] }),
      head: worn("head", { head: hinged(150, 176, drawHead(coat)) }),
    },
  };
}

function drawTail({ fur, pale }: Coat): Picture {
  const brush =
    "M34 220C14 190 40 168 66 150C88 134 80 108 92 78C104 44 138 22 176 14C170 34 186 54 190 84C198 146 150 214 70 224Z";
  // The upper edge repeats the brush's curve from 92, 78 to 190, 84 point for point; change both,
  // or the pale tip leaves the brush. The rest is the zigzag where the fur begins.
  const tip = "M92 78C104 44 138 22 176 14C170 34 186 54 190 84L168 74L160 98L138 76L122 100L112 74Z";
  const svg = shaded([fur[0], fur[1], fur[2]], (fill) => path(brush, fill)) + path(tip, pale);
  return picture(204, 236, outlined(svg, line));
}

function drawPaw(): Picture {
  const toes = [30, 46].map(
    (x) => `<path d="M${x} 34v12" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>`,
  );
  const shape = `<ellipse cx="38" cy="30" rx="30" ry="22" fill="${sock}"/>`;
  const shine = `<ellipse cx="34" cy="20" rx="17" ry="7" fill="#7d4a36"/>`;
  // Only the toes lose the ink colour, which would hardly show on the dark sock; the outline is
  // joined separately and keeps it. The size equals the cat's paw, so the middle, which serves as
  // joint, stays the same.
  return picture(76, 60, outlined(shape, line) + shine + toes.join("").replaceAll(ink, "#2f1710"));
}

function drawEar({ fur, pale }: Coat): Picture {
  const outer = "M12 112C4 66 8 28 22 10C32 6 88 58 102 100L76 124Z";
  const tip = "M9 62C10 38 14 22 22 10C30 8 52 28 72 52C52 44 30 46 9 62Z";
  const inner = "M30 104C22 80 22 66 26 56C40 56 62 76 76 96Z";
  // The outline goes around the outer shape alone; the dark tip and the pale inside are laid over
  // it.
  return picture(114, 132, outlined(path(outer, fur[1]), line) + path(tip, sock) + path(inner, pale));
}

function drawHead({ fur, pale }: Coat): Picture {
  // Cheeks that end in tufts.
  const shape =
    "M150 12C220 12 262 52 268 96L294 122L270 134L278 158L246 160C222 182 190 192 150 192C110 192 78 182 54 160L22 158L30 134L6 122L32 96C38 52 80 12 150 12Z";
  // Drawn for a head 300 wide with its joint at 150, 176. That is the cat's joint height, so the
  // borrowed eyes and mouth land at y 100 and 140 here too.
  const mask =
    "M150 112C168 92 204 84 232 100C250 110 262 118 284 124L268 133L274 155L244 157C220 178 188 187 150 187C112 187 80 178 56 157L26 155L32 133L16 124C38 118 50 110 68 100C96 84 132 92 150 112Z";
  const bolt = "M158 14L132 46H147L139 74L170 36H154L166 14Z";
  const nose = path("M137 120Q150 113 163 120Q160 134 150 136Q140 134 137 120Z", ink);
  const blushes = [56, 244].map(
    (x) => `<ellipse cx="${x}" cy="140" rx="18" ry="10" fill="#ff8f7a" opacity="0.55"/>`,
  );
  // The bolt has a thinner outline in the darkest fur colour, which the head's own shading does
  // not use.
  const mark = outlined(path(bolt, "#ffe14a"), 3, fur[2]);
  const head = shaded([fur[0], fur[1], fur[1]], (fill) => path(shape, fill));
  return picture(300, 204, outlined(head, line) + path(mask, pale) + mark + blushes.join("") + nose);
}
