/*
 * Gives each of the six summoning tokens the same way to get more, the prop shop.
 */
import { HandlerType } from '#core/const/HandlerType';
import { COPPER_TOKEN, campToken, GOLD_TOKEN } from '../tokens';

const ways = [{ name: '道具商城', funId: HandlerType.OPEN_PROPSHOP, param: '1' }];

export default Object.fromEntries(
  [COPPER_TOKEN, GOLD_TOKEN, ...[1, 2, 3, 4].map(campToken)].map((tid) => [tid, { ways }]),
);
