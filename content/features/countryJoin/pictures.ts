/*
 * Paints a nation's land in its own tone, at the address that ends in its camp number.
 */
import type { Draw } from '../../brush/canvas';
import { clear, fade, hills } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { nation } from '../../pictures/goods';
import { motes, shine, sunburst } from '../heroParty/splendour';

const land =
  (camp: number): Draw =>
  (g, w, h) => {
    const { light, base, dark } = nation(camp).tone;
    g.fillStyle = fade(g, h, [dark, base, light]);
    g.fillRect(0, 0, w, h);
    sunburst(g, w / 2, h * 0.4, w, '#fff0c8', 0.2);
    shine(g, w / 2, h * 0.4, 220, '#fff0c8', 0.6);
    // The far hills are taller but translucent, and come first so that the solid near ones cover
    // their foot. The camp in each seed gives every nation its own outline.
    hills(g, w, h, h * 0.6, clear(dark, 0.45), `far${camp}`, 6);
    hills(g, w, h, h * 0.32, dark, `near${camp}`);
    motes(g, w, h, 30);
  };

export default {
  addresses: [[/role\/campLand\/(\d)$/, ([, camp]) => [548, 380, land(Number(camp))]]],
} satisfies Pictures;
