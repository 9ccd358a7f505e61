/*
 * Draws the frames that show where fighting power comes from: tip bands, titles, a banner and
 * round source icons. Small helpers pair a pictogram with a fixed size, so icons of one group
 * match. Tips and the plain band share one background drawing.
 */
import type { Made } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import type { Pictures } from '../../features';
import { glaive, slips, tiger } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import * as p from '../../pictures/pictograms';
import { medallion } from '../science/medallion';
import { DUSK, thing, vista } from '../sweep/vista';

const band = panel.strip('#5a120c', GOLD);
const source = (what: p.Pictogram): Made => [62, 62, medallion(what, TONES.red)];
const tip = (what: p.Pictogram, text: string): Made => [
  460,
  84,
  (g, w, h) => {
    // The band lies under the icon and the title. Both are centred in the height of 84: 12 + 60 +
    // 12 for the icon, 16 + 52 + 16 for the title. The icon ends at 104, just before the title at
    // 106.
    band(g, w, h);
    drawAt(g, thing(what), 44, 12, 60);
    drawAt(g, mark.title(text), 106, 16, 160, 52);
  },
];

export default {
  frames: {
    fightPowerTips: {
      mainUI_building_fighting_power: tip(p.gate, '建筑战力'),
      mainUI_technology_fighting_power: tip(slips, '科技战力'),
      rise_band: [600, 84, band],
      rise_hero: [170, 56, mark.title('武将战力')],
      rise_weapon: [170, 56, mark.title('神兵战力')],
      power_banner: vista(530, 144, DUSK, 'power', [
        [thing(p.all(p.swords, p.put(p.helmet, 0, 0.62, 0, 4))), 76, 132, 120],
      ]),
      source_building: source(p.gate),
      source_talent: source(p.star),
      source_science: source(slips),
      source_hero: source(p.helmet),
      source_weapon: source(glaive),
      source_pet: source(tiger),
    },
  },
} satisfies Pictures;
