// All pictures of a bundle with their names, as one PNG: node tools/art/contact-sheet.mjs Common shots/Common.png
import { load } from "../dev/load.mjs";

const [bundle = "Common", out = `shots/${bundle}.png`] = process.argv.slice(2);
const { writeContactSheet } = await load("tools/art/contactSheet.ts");
await writeContactSheet(bundle, out);
console.log(out);
