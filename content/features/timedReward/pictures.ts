/*
 * Draws a reward page's banner by the id in its address, with the first board for an unknown id.
 */
import type { Pictures } from '../../features';
import { eventBanner } from '../events/banners';
import { BOARDS } from './boards';

const bannerOf = (id: number) => eventBanner(BOARDS.find(({ type }) => type === id) ?? BOARDS[0]);

export default {
  addresses: [[/activity\/rewardBanner\/(\d+)$/, ([, id]) => [620, 220, bannerOf(Number(id))]]],
} satisfies Pictures;
