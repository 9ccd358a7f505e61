import type { Pictures } from '../../features';
import { cauldron } from '../artery/sanctum';
import { chart } from '../campaign/pictures';
import { medallion } from '../contest/paintings';

const SIZE = 80;

/** The ways that aren't an item. */
export default {
  addresses: [
    [/prop\/source\/altar$/, () => medallion(SIZE, cauldron('orange'))],
    [/prop\/source\/map$/, () => medallion(SIZE, chart)],
  ],
} satisfies Pictures;
