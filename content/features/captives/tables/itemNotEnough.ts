/*
 * Gives every item in prop.json the same single way to get it.
 */
import { HandlerType } from '#core/const/HandlerType';
import items from './prop.json';

const ways = [{ name: '征战天下', funId: HandlerType.OPEN_CITY_MAP_VIEW }];

export default Object.fromEntries(Object.keys(items).map((tid) => [tid, { ways }]));
