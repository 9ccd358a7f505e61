import type { Made } from '../../brush/canvas';
import type { Rules } from '../../features';
import { hundred } from '../goods';
import { type Pictogram, put } from '../pictograms';

/** Pictograms reach the edge of their square, and an icon must keep clear of its cell's rim. */
export const itemIcon = (what: Pictogram): Made => [80, 80, hundred(put(what, 0, 0.9))];

/** For the `addresses` of a feature's pictures: the icons of items whose rows name no `icon`, by their ids. */
export const itemIcons = (byId: Readonly<Record<number, Pictogram>>): Rules<Made> =>
  Object.entries(byId).map(([id, what]) => [new RegExp(`/prop/${id}$`), () => itemIcon(what)]);
