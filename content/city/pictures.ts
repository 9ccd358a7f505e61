// The city's buildings as the pictures that the client asks for.
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import type { Made } from '../brush/canvas';
import { CIVIL } from './buildings/civil';
import { gatehouse, MILITARY } from './buildings/military';
import { emptyPlot, ON_PLOTS } from './buildings/plots';
import { group, type Thing } from './kit/iso';
import { mat } from './kit/props';
import { PLOT_REACH, SITES, type Site } from './layout';

const BUILDINGS: Record<number, Thing> = { ...CIVIL, ...MILITARY, ...ON_PLOTS };

/**
 * Shifts the origin so that the thing's own (0, 0) lies `left` and `up` inside the picture.
 * `PLOT_REACH` gives 256 by 200 with the origin at (128, 132).
 */
const framed = (thing: Thing, [left, up, right, down]: Site['reach']): Made => [
  left + right,
  up + down,
  (g) => {
    g.translate(left, up);
    thing(g);
  },
];

export function buildingPicture(pic: number, thing?: Thing): Made {
  // An unknown number falls back to the main city, frame included. A known building without a site
  // takes the plot's frame.
  const known = pic in BUILDINGS ? pic : Id.MAINCITY;
  return framed(thing ?? BUILDINGS[known], SITES[known]?.reach ?? PLOT_REACH);
}

const FLOORS = { stone: '#d9cfb4', sand: '#dcc896', lawn: '#b4c488' };

/** A building as windows show it. It stands on a piece of ground of its own, since the map's ground isn't there. */
function alone(pic: number): Thing | undefined {
  if (pic === Id.WALL) return gatehouse;
  const site = SITES[pic];
  // Without a floor the result is undefined, and `buildingPicture` then draws the bare building.
  if (!site?.floor) return undefined;
  // A square of this half size spreads twice as far sideways as downwards in the scene, so the
  // left reach is halved. The market's 168 and 88 give 84.
  const half = Math.min(site.reach[0] / 2, site.reach[3]);
  return group(mat(half, half, FLOORS[site.floor]), BUILDINGS[pic]);
}

export function buildingIcon(pic: number): Made {
  const [width, height, draw] = buildingPicture(pic, alone(pic));
  return [
    200,
    160,
    (g, w, h) => {
      // One scale for both axes keeps the proportions. The main city's 484 by 400 shrinks by 0.4
      // to 193.6 by 160, with 3.2 free at either side.
      const scale = Math.min(w / width, h / height);
      g.translate((w - width * scale) / 2, (h - height * scale) / 2);
      g.scale(scale, scale);
      draw(g, width, height);
    },
  ];
}

export const PLOT_FRAMES: Record<string, Made> = {
  splitBuild_bg: framed(emptyPlot, PLOT_REACH),
  ...Object.fromEntries(Object.keys(ON_PLOTS).map((kind) => [`splitBuild_${kind}`, buildingPicture(Number(kind))])),
};
