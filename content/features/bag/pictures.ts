// The icons of items, by the `icon` of their rows or else by their ids.
import { quality } from '../../brush/colours';
import type { Pictures } from '../../features';
import { equipment } from '../../pictures/equipment';
import { chest, jewel } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { ITEMS } from './items';

export default {
  addresses: [
    [/prop\/icon\/box_(\d+)$/, ([, grade]) => [80, 80, chest(quality(Number(grade)))]],
    [/prop\/icon\/equip_(\d+)_(\d+)$/, ([, part, grade]) => [80, 80, equipment(Number(part), Number(grade))]],
    [/prop\/icon\/jewel_(\d+)_(\d+)$/, ([, kind, level]) => [80, 80, jewel(Number(kind), Number(level))]],
    ...itemIcons(ITEMS),
  ],
} satisfies Pictures;
