// What the pictures look like, with their names and sizes:
//   npm run pictures -- SHEET [WORD]      the frames of a sheet
//   npm run pictures -- ADDRESS...        pictures by address, and the frames of clips
// writes .build/pictures/NAME.png.
import { mkdirSync, writeFileSync } from 'node:fs';
import { canvas, type Picture, rendered } from './brush/canvas';
import { collect } from './names';
import { addressRecipe, clipRecipe, frameRecipe, isClip } from './recipes';

const [first = 'skin_button', ...rest] = process.argv.slice(2);
const { sheets } = collect();
/**
 * A source file that mentions several sheets puts its frames on all of them. Here a frame is shown only with the sheet
 * that it is named after.
 */
const isOfAnother = (frame: string) =>
  !frame.startsWith(`${first}_`) && [...sheets.keys()].some((sheet) => frame.startsWith(`${sheet}_`));
function framesAt(address: string): (readonly [string, Picture])[] {
  if (!isClip(address)) return [[address.split('/').slice(-2).join('/'), addressRecipe(address).made]];
  const { places } = clipRecipe(address.replace(/\.\w+$/, '')).made.sheet;
  return places.map(({ name, picture }) => [name, picture]);
}

const pictures: (readonly [string, Picture])[] = first.includes('/')
  ? [first, ...rest].flatMap(framesAt)
  : [...(sheets.get(first) ?? [])]
      .filter((name) => !isOfAnother(name) && rest.every((word) => name.includes(word)))
      .map((name) => [name.replace(/_png$/, ''), frameRecipe(name, first).made] as const);

const width = 1400;
let [x, y, shelf] = [10, 10, 0];
const spots = pictures.map(([name, picture]) => {
  const w = Math.max(picture.w, 90);
  if (x + w > width) {
    x = 10;
    y += shelf + 34;
    shelf = 0;
  }
  const spot = { name, picture, x, y };
  x += w + 14;
  shelf = Math.max(shelf, picture.h);
  return spot;
});
const sheet = canvas(width, y + shelf + 40);
const pen = sheet.getContext('2d');
pen.fillStyle = '#6b6459';
pen.fillRect(0, 0, sheet.width, sheet.height);
pen.font = '11px Song';
for (const spot of spots) {
  pen.drawImage(rendered(spot.picture), spot.x, spot.y);
  pen.fillStyle = '#ffffff';
  pen.fillText(spot.name.slice(-20), spot.x, spot.y + spot.picture.h + 12);
  pen.fillText(`${spot.picture.w} × ${spot.picture.h}`, spot.x, spot.y + spot.picture.h + 24);
}
mkdirSync('.build/pictures', { recursive: true });
const file = `.build/pictures/${first.split('/').at(-1)?.replace(/\W/g, '_')}.png`;
writeFileSync(file, sheet.toBuffer('image/png'));
console.log(file);
