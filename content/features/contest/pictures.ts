/*
 * Registers the vacant place as an 84 × 84 frame named contest_vacant.
 */
import type { Pictures } from '../../features';
import { vacant } from './paintings';

export default {
  frames: { contest: { contest_vacant: [84, 84, vacant] } },
} satisfies Pictures;
