/*
 * Paints the entry button of the feature notices, the frame around a chosen one and an icon for
 * each feature. The icon's address carries the feature's id, which picks pictogram and tone from
 * one table.
 */
import { SystemIconID as Id } from '#core/const/SystemIconID';
import type { Draw } from '../../brush/canvas';
import { GOLD_LIGHT, type Tone } from '../../brush/colours';
import { notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { halberd, horse, lamp, slips, tiger } from '../../pictures/items/things';
import * as p from '../../pictures/pictograms';
import { AMBER, BLUE, JADE, medallion, PLUM, RED } from '../task/emblems';

/**
 * An id without a row here is still painted, as a blue star, so a feature added to the notices
 * needs a row to get its own icon.
 */
const LOOKS: Readonly<Record<number, readonly [p.Pictogram, Tone]>> = {
  [Id.CITY_BATTLE]: [p.swords, RED],
  [Id.SCIENCE]: [slips, JADE],
  [Id.MAIN_CITY_FORGE]: [p.hammer, AMBER],
  [Id.MAIN_CITY_ALTER]: [lamp, PLUM],
  [Id.MAIN_WAR_WORLD]: [p.gate, BLUE],
  [Id.AFFAIR]: [p.stamp, RED],
  [Id.EXPEDITION]: [horse('red'), JADE],
  [Id.BEAUTYHOME]: [p.lotus, PLUM],
  [Id.GOD_WEAPON]: [halberd, RED],
  [Id.PET_BUILDING]: [tiger, JADE],
  [Id.DRAGON_SOUL]: [p.dragon, BLUE],
  [Id.GOD_EQUIP]: [p.helmet, AMBER],
};

const chosen: Draw = (g, w, h) => {
  // The line of 4 reaches 2 outwards, so an inset of 2.5 keeps it whole within the picture.
  notched(g, 2.5, 2.5, w - 5, h - 5, 8);
  g.fillStyle = '#ffd88a1c';
  g.fill();
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 4;
  g.stroke();
};

export default {
  frames: {
    mainUI: { function_notice_entry: [70, 74, medallion(p.scroll('新'), AMBER, '预告')] },
    functionNotice: { chosen: [147, 228, chosen] },
  },
  addresses: [
    [/guide\/functionIcon\/(\d+)$/, ([, id]) => [104, 104, medallion(...(LOOKS[Number(id)] ?? [p.star, BLUE]))]],
  ],
} satisfies Pictures;
