// The city's buildings as the pictures that the client asks for.
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import type { Draw } from '../brush/canvas';
import { CIVIL } from './buildings/civil';
import { MILITARY } from './buildings/military';
import { emptyPlot, ON_PLOTS } from './buildings/plots';
import type { Thing } from './kit/iso';
import { PLOT, SITES, type Site } from './layout';

type Made = readonly [w: number, h: number, draw: Draw];

const BUILDINGS: Record<number, Thing> = { ...CIVIL, ...MILITARY, ...ON_PLOTS };
const PLOT_REACH: Site['reach'] = [PLOT.x, PLOT.y, PLOT.w - PLOT.x, PLOT.h - PLOT.y];

const framed = (thing: Thing, [left, up, right, down]: Site['reach']): Made => [
  left + right,
  up + down,
  (g) => {
    g.translate(left, up);
    thing(g);
  },
];

export function buildingPicture(pic: number): Made {
  const known = pic in BUILDINGS ? pic : Id.MAINCITY;
  return framed(BUILDINGS[known], SITES[known]?.reach ?? PLOT_REACH);
}

export function buildingIcon(pic: number): Made {
  const [width, height, draw] = buildingPicture(pic);
  return [
    200,
    160,
    (g, w, h) => {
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
