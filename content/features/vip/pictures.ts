/*
 * Paints the vip page: its buttons, marks, service signs and backdrops. The level icons have no
 * fixed entries; a pattern takes the level out of the frame name, and emblem builds the shield for
 * it.
 */
import type { Draw, Made } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import { inkPaper } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { arrowHead, knob } from '../../pictures/buttons';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import * as p from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';
import { medallion } from '../science/medallion';
import { DUSK, thing, vista } from '../sweep/vista';

const HOSTESS = 1008;
/**
 * Shield colours for four levels each: 0 to 3 are jade, 4 to 7 blue, 8 to 11 purple. From 12 on
 * they are red, since emblem caps the index at the last entry.
 */
const PAINTS: readonly p.Paint[] = ['jade', 'blue', 'purple', 'red'];

/** A crowned shield; the level is written on it. */
const emblem = (level: number) =>
  p.all(
    p.shape('gold', 'M14 36H86V66Q84 88 50 97Q16 88 14 66z'),
    p.shape(PAINTS[Math.min(PAINTS.length - 1, Math.floor(level / 4))], 'M22 44H78V66Q76 82 50 89Q24 82 22 66z'),
    p.put(p.crown, 0, 0.56, 0, -22),
  );

const reception: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 4 });
  // vista returns width, height and drawing, and index 2 takes the drawing alone so that it can be
  // placed inside this picture.
  drawAt(g, vista(w, 330, DUSK, 'reception', [])[2], 0, 0, w, 330);
  g.save();
  g.beginPath();
  g.rect(0, 0, w, 328);
  // The clip cuts the hostess off at 328, just above the lower edge of the backdrop. It has to be
  // lifted before the frame is drawn round the whole page.
  g.clip();
  drawAt(g, halfFigure(personOf(HOSTESS)), 300, 14, 290, 314);
  g.restore();
  drawAt(g, mark.title('至尊贵族'), 24, 84, 300, 84);
  drawAt(g, mark.title('专属客服'), 74, 178, 200, 52);
  panel.frame(7)(g, w, h);
};

const service = (what: p.Pictogram): Made => [68, 68, medallion(what, TONES.red)];

export default {
  frames: {
    skin_vip: {
      page_left: [64, 64, knob(TONES.red, arrowHead(Math.PI))],
      page_right: [64, 64, knob(TONES.red, arrowHead(0))],
      vip_gold: [36, 36, thing(p.ingot)],
      vip_discount: [76, 76, medallion(p.all(), TONES.red)],
      vip_bought: [150, 90, mark.seal('已购买')],
      vip_service_0: service(p.talk('客')),
      vip_service_1: service(p.envelope),
      vip_service_2: service(p.gift('jade')),
      vip_service_3: service(p.hourglass),
    },
  },
  families: [[/^skin_vip\.skin_vip_icon(\d+)$/, ([, level]) => [120, 120, thing(emblem(Number(level)))]]],
  addresses: [
    [/pay\/vipBg$/, () => vista(616, 240, DUSK, 'vip', [])],
    [/pay\/bulletIcon$/, () => [20, 20, thing(p.shape('gold', 'M50 10l40 40l-40 40l-40-40z'))]],
    [/superVipMainBg$/, () => [600, 950, reception]],
  ],
} satisfies Pictures;
