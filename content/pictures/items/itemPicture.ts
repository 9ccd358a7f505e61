import { CURRENCIES } from '#core/money/currencies';
import { type Draw, type Made, plain } from '../../brush/canvas';
import { nameOf } from '../../lookUp';
import { hundred, item, MONEY } from '../goods';
import { hourglass } from '../queues';
import { telling, thingNamed } from './byName';
import { COINS } from './coins';
import { itemIcon } from './itemIcons';

export function itemPicture(tid: number, name: string): Made {
  const own = MONEY[CURRENCIES[tid]?.icon ?? 0] ?? hourglass(tid);
  if (own) return [80, 80, own];
  const thing = COINS[tid] ?? thingNamed(name);
  return thing ? itemIcon(thing) : [80, 80, plain(item(telling(name)))];
}

/**
 * The small icon in a price: the item of that currency. `icon` is the currency's own icon number or, where none fits,
 * its type.
 */
export function moneyIcon(icon: number): Draw {
  const ids = Object.keys(CURRENCIES).map(Number);
  const tid = ids.find((id) => CURRENCIES[id].icon === icon) ?? ids.find((id) => CURRENCIES[id].type === icon) ?? 0;
  if (tid in COINS) return hundred(COINS[tid]);
  return MONEY[icon] ?? itemPicture(tid, nameOf('prop', tid) ?? '币')[2];
}
