// Frames that come in numbers: a rule for each family, first match wins.
import type { Draw } from '../brush/canvas';
import { QUALITIES, quality, TONES } from '../brush/colours';
import { camp, emblem, flag, money } from './goods';
import * as mark from './marks';
import * as panel from './panels';

type Made = readonly [w: number, h: number, draw: Draw];
export type Family = readonly [pattern: RegExp, make: (found: RegExpExecArray) => Made];

const last = (found: RegExpExecArray) => Number(found[1] ?? 0);

export const FAMILIES: readonly Family[] = [
  [/\.skin_item_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'item', !last(m))]],
  [/\.skin_equip_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'equip', !last(m))]],
  [/\.skin_treasure_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'treasure', !last(m))]],
  [/\.moneyIcon_(\d+)$/, (m) => [44, 44, money(last(m))]],
  [/\.hero_campIcon_(\d+)$/, (m) => [40, 40, emblem(last(m))]],
  [/\.hero_bigCampIcon_(\d+)$/, (m) => [76, 76, emblem(last(m))]],
  [
    /\.(?:mainUI_(?:merge_)?camp|roleMessage_(?:merge_|zhengba_)?|campSolid_|camp_)(\d+)$/,
    (m) => [48, 48, emblem(last(m))],
  ],
  [/(?:[Ff]lag_?)(\d+)$/, (m) => [56, 64, flag(camp(last(m)).name, camp(last(m)).tone)]],
  [/\.skin_bg_\d+$/, () => [300, 100, panel.card({ corner: 8 })]],
  [/\.skin_icon_god_equip_star_(\d+)$/, (m) => [30, 30, mark.badge(`${last(m)}`, QUALITIES[last(m) % 8]!)]],
  [/\.skin_line_\d+$/, () => [430, 8, panel.line()]],
  [/\.skin_button_\d+$/, () => [120, 50, (g, w, h) => mark.badge('', TONES.ink)(g, w, h)]],
];
