import type { Pictures } from '../../features';
import { cauldron } from '../artery/sanctum';
import { chart } from '../campaign/pictures';
import { medallion } from '../contest/paintings';

const SIZE = 80;

/** Ways to get something that have no item whose icon could be shown. */
export default {
  addresses: [
    [/prop\/source\/altar$/, () => medallion(SIZE, cauldron('orange'))],
    [/prop\/source\/map$/, () => medallion(SIZE, chart)],
  ],
} satisfies Pictures;
