/*
 * Draws the store event's banner by painting wares and lanterns over a ready-made event banner.
 */
import { type Draw, place } from '../../brush/canvas';
import { quality } from '../../brush/colours';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { gift, ingots, lantern } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { eventBanner } from '../events/banners';

/**
 * Made once on loading and painted first by storefront, since it would cover what was drawn before
 * it.
 */
const SIGN = eventBanner({ name: '限时商店', slogan: '好货限量 先到先得', hero: 3005, sky: 'dusk' });

/** The event's usual banner, with the wares laid out and lanterns hung above them. */
const storefront: Draw = (g, w, h) => {
  SIGN(g, w, h);
  // The lanterns hang 46 apart from 268 to 406, at 20 and 26 in turn.
  for (const [i, word] of ['限', '时', '抢', '购'].entries())
    thingAt(g, lantern(word), 268 + i * 46, 20 + (i % 2) * 6, 40);
  place(g, { w: 74, h: 74, draw: chest(quality(5)) }, w - 128, h - 110);
  thingAt(g, gift('jade'), w - 36, h - 66, 56, 8);
  thingAt(g, ingots, w - 176, h - 62, 52);
};

export default { addresses: [[/pay\/storeBanner$/, () => [620, 220, storefront]]] } satisfies Pictures;
