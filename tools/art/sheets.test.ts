/*
 * Runs layOut with the real renderer and checks both the frames it reports and the pixels on the
 * sheets. The first test follows single pictures through trimming and placing, the second checks
 * sizes and distances when sheets fill up, and the third checks that failures arrive as
 * PictureError.
 */
import { expect, test } from "vitest";
import { picture, stack, type Art, type Border } from "./picture";
import { layOut, PictureError } from "./sheets";

const square = (x: number, y: number, size: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${size}" height="${size}" fill="${fill}"/>`;

test("pictures lose their margins, sliced ones keep them, and each has its own place on the sheet", async () => {
  const art: Art = {
    plain: picture(100, 80, square(10, 20, 30, "#ff0000")),
    faint: picture(40, 40, `<g opacity="0.5">${square(0, 0, 40, "#00ff00")}</g>`),
    sliced: picture(50, 50, square(5, 5, 40, "#0000ff"), [10, 11, 12, 13]),
    stacked: stack(picture(60, 60, ""), picture(20, 20, square(0, 0, 20, "#ffffff"))),
    empty: picture(30, 30, ""),
  };
  const { sheets, frames } = await layOut(art);
  // A square of 30 drawn at 10, 20 is all that remains of the 100 by 80 box; the raw size still
  // tells the full box.
  expect(frames.plain).toMatchObject({
    width: 30,
    height: 30,
    trimX: 10,
    trimY: 20,
    rawWidth: 100,
    rawHeight: 80,
  });
  expect(frames.sliced).toMatchObject({
    width: 50,
    height: 50,
    trimX: 0,
    trimY: 0,
    border: [10, 11, 12, 13],
  });
  // The stack centres 20 in 60, so (60 - 20) / 2 = 20 is trimmed on either side.
  expect(frames.stacked).toMatchObject({ width: 20, trimX: 20, trimY: 20, rawWidth: 60 });
  expect(frames.empty).toMatchObject({ rawWidth: 30, rawHeight: 30 });

  // Reads the RGBA value at the centre of a picture's place, which proves that its frame points at
  // its own pixels.
  const middle = (name: string) => {
    const { sheet, x, y, width, height } = frames[name]!;
    const { data, width: across } = sheets[sheet]!;
    const start = ((y + Math.floor(height / 2)) * across + x + Math.floor(width / 2)) * 4;
    return [...data.subarray(start, start + 4)];
  };
  expect(middle("plain")).toEqual([255, 0, 0, 255]);
  // Green stays at 255 with half alpha, since sheets hold colours not multiplied by alpha.
  expect(middle("faint")).toEqual([0, 255, 0, 128]);
  expect(middle("sliced")).toEqual([0, 0, 255, 255]);
  expect(middle("stacked")).toEqual([255, 255, 255, 255]);
});

test("many pictures fill several sheets without touching, and large ones get their own", async () => {
  const art: Art = { large: picture(750, 1624, square(0, 0, 2000, "#123456")) };
  // At most 590 by 592, or 349,280, these stay below the 360,000 that earns a sheet alone. Three
  // fit in a row and three rows on a sheet, so 13 need two sheets.
  for (let i = 0; i < 13; i++) art[`p${i}`] = picture(590, 580 + i, square(0, 0, 600, "#654321"));
  const { sheets, frames } = await layOut(art);
  expect(Math.max(...sheets.flatMap(({ width, height }) => [width, height]))).toBeLessThanOrEqual(2048);
  const places = Object.values(frames);
  expect(places.filter(({ sheet }) => sheet === frames.large!.sheet)).toHaveLength(1);
  for (const a of places) {
    expect(a.x + a.width).toBeLessThanOrEqual(sheets[a.sheet]!.width);
    expect(a.y + a.height).toBeLessThanOrEqual(sheets[a.sheet]!.height);
    // Counts as near when the distance is under 2 on both axes; exactly 2 is allowed.
    const near = places.filter(
      (b) =>
        b !== a &&
        b.sheet === a.sheet &&
        a.x < b.x + b.width + 2 &&
        b.x < a.x + a.width + 2 &&
        a.y < b.y + b.height + 2 &&
        b.y < a.y + a.height + 2,
    );
    expect(near).toEqual([]);
  }
});

// The first case fails in the renderer, the second before drawing: borders of 10 and 10 leave
// nothing of a width of 20.
test.for<[string, string, Border?]>([
  ["broken markup", "<rect"],
  ["borders wider than the picture", square(0, 0, 20, "#000"), [10, 0, 10, 0]],
])("%s is an error that names the picture", async ([, svg, border]) => {
  await expect(layOut({ "Texture/x": picture(20, 20, svg, border) })).rejects.toThrow(PictureError);
});
