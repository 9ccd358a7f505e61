// The items whose names don't say how they look, or not well enough.
import * as thing from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';

/**
 * The names must stay in the order of the numbers, which `currency` takes to choose a picture. The
 * altar's offerings use the same four.
 */
const [COPPER, WOOD, FOOD, STONE] = [4, 7, 8, 9].map(thing.currency);
/**
 * Kept in a constant because the whole item 115501 and its fragment 116551 show the same disc.
 */
const HE_DISC = thing.jadeDisc('jade');
/**
 * The horses follow the order of the paints. Each serves twice below, as the whole item and inside
 * its fragment, so a change here alters both.
 */
const [SHADOW, DILU, RED_HARE] = (['iron', 'steel', 'orange'] as const).map(thing.horse);

/** God equipment has a mark or a text in each corner of its cell, and keeps to the room between them. */
const amidMarks = (what: icon.Pictogram) => icon.put(what, 0, 0.62, -8, 1);

/**
 * Each piece takes a block of ten ids and uses two of them, blue and then jade. The bracer has
 * 126011 and 126012, and the bangle, in slot 3, has 126041 and 126042. `flatMap` removes one level
 * of nesting only, so the pairs of id and picture stay whole for `Object.fromEntries`.
 */
const GOD_EQUIPMENT = [thing.bracer, thing.necklace, thing.earrings, thing.bangle].flatMap((piece, slot) => [
  [126011 + slot * 10, amidMarks(piece('blue'))],
  [126012 + slot * 10, amidMarks(piece('jade'))],
]);

/**
 * Pictures by item id. The god equipment is spread in last and would replace an entry above with
 * the same id; none has one now. The type promises a picture for every number, yet an id that
 * isn't listed gives undefined, so a lookup has to allow for that.
 */
export const ITEMS: Readonly<Record<number, icon.Pictogram>> = {
  100043: icon.envelope,
  100214: icon.formation,
  100219: thing.order('建', 'jade'),
  100220: thing.order('研', 'jade'),
  100221: thing.order('募', 'jade'),
  100222: icon.swap(thing.order('远')),
  110021: thing.coffer('jade'),
  110026: icon.helmet,
  110031: thing.fragment(thing.slips),
  110033: icon.scroll('兵'),
  110039: thing.coffer('blue', icon.cup),
  110055: thing.coffer('red', icon.dragon),
  110056: thing.coffer('wood', FOOD),
  110057: thing.coffer('purple', icon.helmet),
  110201: thing.sealed(icon.gate, '迁'),
  110202: thing.sealed(icon.gate, '州', 'blue'),
  110203: thing.sealed(icon.gate, '随', 'ink'),
  110204: thing.placard('免战'),
  110205: thing.placard('免战'),
  110206: thing.placard('免战'),
  110210: thing.sealed(icon.hammer, '鲁'),
  110512: thing.ticket('牌'),
  110513: thing.ticket('书', 'blue'),
  113001: FOOD,
  113002: thing.cart(FOOD),
  113003: thing.granary,
  113004: WOOD,
  113005: thing.cart(WOOD),
  113006: thing.boat(WOOD),
  113007: thing.strung(COPPER),
  113008: thing.pouch(COPPER),
  113009: icon.all(
    icon.put(thing.heap(COPPER), 0, 0.7, 0, -20),
    icon.put(thing.coffer('wood', COPPER), 0, 0.85, 0, 14),
  ),
  113011: thing.basket(STONE),
  113012: thing.cart(STONE),
  113013: thing.boat(STONE),
  114001: thing.fragment(icon.scroll('宝')),
  115105: thing.glaive,
  115501: HE_DISC,
  115601: SHADOW,
  115602: DILU,
  115603: RED_HARE,
  116551: thing.fragment(HE_DISC),
  116561: thing.fragment(SHADOW),
  116562: thing.fragment(DILU),
  116563: thing.fragment(RED_HARE),
  117001: thing.skyLantern,
  118001: thing.slips,
  120001: thing.bars('steel'),
  120004: thing.crystal('iron'),
  900016: icon.shield('防'),
  ...Object.fromEntries(GOD_EQUIPMENT),
};
