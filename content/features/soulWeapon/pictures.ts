/*
 * Paints the icon of each soul weapon and the shrine behind them. For an icon, the weapon is first
 * drawn alone on a spare canvas, so that its height can be measured from the pixels; then it is
 * scaled, tilted and copied over a glow.
 */
import { canvas, type Draw } from '../../brush/canvas';
import type { Pictures } from '../../features';
import { altar, framed, light, night, trigrams } from '../artery/sanctum';
import { lookOf } from '../hero/looks';
import { WEAPONS } from '../hero/people/weapons';

const ROOM = 800;
/** Of a polearm only the head is shown. */
const POLEARM = { from: 400, head: 200 };

/** What the hero holds in his picture, aglow. */
const weapon =
  (heroId: number): Draw =>
  (g, w, h) => {
    const look = lookOf(heroId);
    const sheet = canvas(ROOM, ROOM);
    const pen = sheet.getContext('2d');
    pen.translate(ROOM / 2, ROOM / 2);
    WEAPONS[look.weapon](pen, look);
    const { data } = pen.getImageData(0, 0, ROOM, ROOM);
    // Each pixel takes four bytes, row after row, so byte 640000 is pixel 160000 and lies in row
    // 200.
    const rowOf = (byte: number) => Math.floor(byte / 4 / ROOM);
    const top = rowOf(data.findIndex(Boolean));
    const whole = rowOf(data.findLastIndex(Boolean)) - top;
    // A weapon 560 high is cut to its top 200 rows; one of 300 is shown whole.
    const length = whole > POLEARM.from ? POLEARM.head : whole;
    light(g, w / 2, h / 2, w / 2, '#ff9a50', 0.8);
    g.translate(w / 2, h / 2);
    g.rotate(0.6);
    // The shown part fills 92 percent of the height: 200 rows in an icon of 80 are scaled by
    // 0.368.
    g.scale((0.92 * h) / length, (0.92 * h) / length);
    g.drawImage(sheet, 0, top, ROOM, length, -ROOM / 2, -length / 2, ROOM, length);
  };

const shrine: Draw = (g, w, h) => {
  night(g, w, h, ['#160c22', '#3c1c40', '#8c3c48']);
  trigrams(g, w / 2, 134, 124, '#ffb070');
  altar(g, w / 2, 252, 270, '#b8687c');
  framed(g, w, h);
};

export default {
  addresses: [
    [/\/prop\/7613(\d{4})$/, ([, id]) => [80, 80, weapon(Number(id))]],
    [/\/soulWeaponBg$/, () => [556, 310, shrine]],
  ],
} satisfies Pictures;
