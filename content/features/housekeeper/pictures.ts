/*
 * Paints a round portrait and its shade, three medallions and an evening courtyard. The small
 * pictures are frames with fixed sizes, while the courtyard is found by its address. Portrait and
 * courtyard take their figure from the same STEWARD id, so a change there shows in both.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Draw } from '../../brush/canvas';
import { GOLD, INK, TONES } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import { clear, disc, fade, goldRim, hills, notched } from '../../brush/shapes';
import { buildingIcon } from '../../city/pictures';
import type { Pictures } from '../../features';
import { slips } from '../../pictures/items/things';
import { banner, hammer, put } from '../../pictures/pictograms';
import { halfFigure, personOf, roundHead } from '../hero/people/views';
import { medallion } from '../science/medallion';

const STEWARD = 1010;

const head: Draw = (g, w, h) => {
  drawAt(g, roundHead(personOf(STEWARD)), 5, 5, w - 10);
  // Both strokes below use this one path. The ink line is 6 wide and the gold one 3.5, so 1.25 of
  // ink stays visible on either side of the gold.
  disc(g, w / 2, h / 2, w / 2 - 5);
  g.strokeStyle = INK;
  g.lineWidth = 6;
  g.stroke();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 3.5;
  g.stroke();
};

const shade: Draw = (g, w, h) => {
  // At 76 pixels the radius is 35, which covers the portrait's circle of 33 and most of its rim,
  // which reaches 36.
  disc(g, w / 2, h / 2, w / 2 - 3);
  g.fillStyle = clear(INK, 0.6);
  g.fill();
};

/** The housekeeper stands before the city's roofs in the evening. His words go onto the plate at the left. */
const courtyard: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#2c4a50', '#8a9478', '#e0b070', '#6a5430']);
  g.fillRect(0, 0, w, h);
  hills(g, w, h * 0.66, h * 0.5, '#48645c', 'steward far', 6);
  hills(g, w, h * 0.8, h * 0.3, '#2a4038', 'steward near', 4);
  const halls = [MainCityMapId.STORE, MainCityMapId.SCIENCE, MainCityMapId.MAINCITY];
  // The buildings start at x 50, 175 and 300. They are 160 wide, so each later one covers 35
  // pixels of its neighbour.
  for (const [i, id] of halls.entries()) drawAt(g, buildingIcon(id)[2], 50 + i * 125, 186, 160, 128);
  drawAt(g, halfFigure(personOf(STEWARD)), 356, 6, 280, 304);
  // The plate spans x 24 to 340 and so ends 16 pixels before the figure, which starts at 356. One
  // path serves both its fill and its outline.
  notched(g, 24, 52, 316, 140, 12);
  g.fillStyle = clear(INK, 0.78);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
  g.fillStyle = GOLD;
  g.fillRect(0, h - 2, w, 2);
};

export default {
  frames: {
    housekeeper: {
      housekeeper_head: [76, 76, head],
      housekeeper_shade: [76, 76, shade],
      housekeeper_build: [136, 136, medallion(put(hammer, 35), TONES.gold)],
      housekeeper_research: [136, 136, medallion(slips, TONES.jade)],
      housekeeper_recruit: [136, 136, medallion(banner('募', 'blue'), TONES.red)],
    },
  },
  addresses: [[/\/housekeeper\/courtyard$/, () => [626, 300, courtyard]]],
} satisfies Pictures;
