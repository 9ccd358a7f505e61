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

/**
 * Packs the pictures in rows, the highest first. A free pixel between neighbours keeps their edges from mixing on the
 * screen.
 */
export function arrange(pictures: readonly (readonly [name: string, picture: Picture])[]): Sheet {
  const area = pictures.reduce((sum, [, { w, h }]) => sum + (w + 2) * (h + 2), 0);
  const widest = Math.max(0, ...pictures.map(([, { w }]) => w + 2));
  const width = Math.max(widest, Math.min(2048, Math.ceil(Math.sqrt(area) * 1.1)));
  let [x, y, shelf] = [1, 1, 0];
  const places = [...pictures]
    .sort(([, a], [, b]) => b.h - a.h)
    .map(([name, picture]) => {
      if (x + picture.w + 1 > width) {
        x = 1;
        y += shelf + 2;
        shelf = 0;
      }
      const spot = { name, picture, x, y };
      x += picture.w + 2;
      shelf = Math.max(shelf, picture.h);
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
