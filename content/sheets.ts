// Many small pictures on one large one.
import { canvas, type Picture, place } from './brush/canvas';

export interface Sheet {
  readonly width: number;
  readonly height: number;
  readonly places: readonly {
    readonly name: string;
    readonly x: number;
    readonly y: number;
    readonly picture: Picture;
  }[];
}

type Named = readonly [name: string, picture: Picture];

/** The widths that are tried for a sheet, relative to the side of a square with the area of all its pictures. */
const WIDTHS = [0.9, 1, 1.1, 1.2, 1.3, 1.4, 1.5];
const WIDEST = 2048;

/**
 * Packs the pictures in rows, the highest first. Of several widths, the one that leaves the least space free is taken,
 * since a phone keeps the free space in memory too.
 */
export function arrange(pictures: readonly Named[]): Sheet {
  const side = Math.sqrt(pictures.reduce((sum, [, { w, h }]) => sum + (w + 2) * (h + 2), 0));
  const sorted = [...pictures].sort(([, a], [, b]) => b.h - a.h);
  const sheets = WIDTHS.map((share) => inRows(sorted, Math.min(WIDEST, Math.ceil(side * share))));
  return sheets.reduce((best, sheet) => (sheet.width * sheet.height < best.width * best.height ? sheet : best));
}

/**
 * The sheet is only as wide as its longest row. A free pixel between neighbours keeps their edges from mixing on the
 * screen.
 */
function inRows(pictures: readonly Named[], most: number): Sheet {
  let [x, y, shelf, width] = [1, 1, 0, 1];
  const places = pictures.map(([name, picture]) => {
    if (x > 1 && x + picture.w + 1 > most) {
      x = 1;
      y += shelf + 2;
      shelf = 0;
    }
    const spot = { name, picture, x, y };
    x += picture.w + 2;
    shelf = Math.max(shelf, picture.h);
    width = Math.max(width, x - 1);
    return spot;
  });
  return { width, height: y + shelf + 1, places };
}

export function drawSheet(sheet: Sheet) {
  const whole = canvas(sheet.width, sheet.height);
  const pen = whole.getContext('2d');
  for (const { picture, x, y } of sheet.places) place(pen, picture, x, y);
  return whole;
}
