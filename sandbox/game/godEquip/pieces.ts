/*
 * Computes what god equipment is worth: the table row behind a piece, its random attributes, its
 * fight and the bonuses of suits. A row is found by item id, quality and star step together, and
 * the random attributes are stored on the piece itself. Suit bonuses aren't stored here but
 * counted from the worn pieces whenever they are asked for.
 */
import { SUIT_SKILLS } from '#content/features/godEquip/suits';
import { rowsOf } from '#content/tables';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { attsOf } from '#hero/att/atts';
import { type GodEquipRow, type GodEquipSuitConfigVo, kindKey, suitKey } from '#items/godEquip/configs';
import type { PropMsgVo } from '#items/prop/messages';
import type { Chance } from '../Chance';
import type { Hero } from '../hero/Heroes';
import { plainOf, wornIn } from '../hero/regalia';
import { need } from '../refusal';

const KINDS = rowsOf<GodEquipRow>('godEquip');
const SUITS = rowsOf<GodEquipSuitConfigVo>('godEquipSuit');

interface Rolled {
  readonly index: number;
  readonly lock: number;
  readonly attrData: Attribute;
}

export const kindAt = (tid: number, quality: number, step: number): GodEquipRow =>
  need(KINDS[kindKey(tid, quality, step)]);

export const kindOf = (piece: PropMsgVo) =>
  kindAt(piece.tid, piece.godEquipQuality.value, piece.godEquipStarStep.value);

export const rolledOf = (piece: PropMsgVo): Rolled[] =>
  piece.godEquipRandAttList.map((its) => ({
    index: its.index.value,
    lock: its.lock.value,
    attrData: plainOf(its.attrData),
  }));

/** Fills the places that `kept` leaves free; no attribute comes twice. */
export function roll(chance: Chance, kind: GodEquipRow, kept: readonly Rolled[] = []): Rolled[] {
  // A copy, because places are pushed and sorted below and the caller's list must stay as it is.
  const all = [...kept];
  for (let index = 1; index <= kind.rand_attr_num; index++) {
    // Places count from 1 and kept attributes hold on to theirs: with place 2 kept out of 3, only
    // 1 and 3 are drawn.
    if (all.some((its) => its.index === index)) continue;
    // Looks at everything in `all`, so a draw avoids the kept attributes as well as those drawn a
    // moment ago.
    const free = kind.rand_attr_show.filter(({ type }) => all.every(({ attrData }) => attrData.type !== type));
    const { type, val_min, val_max } = chance.draw(free);
    all.push({ index, lock: 0, attrData: { type, value: chance.between(val_min, val_max) } });
  }
  return all.sort((a, b) => a.index - b.index);
}

const attributesOf = (kind: GodEquipRow, rolled: readonly Rolled[]): Attribute[] => [
  ...attsOf(kind.base_attr),
  ...rolled.map(({ attrData }) => attrData),
];

export const fightOf = (kind: GodEquipRow, rolled: readonly Rolled[]) =>
  AttConst.getFightByAttVoList(attributesOf(kind, rolled));

/** Every bonus of a suit that the hero has reached, also the lower ones. */
export function bonusesOf(hero: Hero) {
  // One key per worn piece, repeats included, since the repeats are counted below. The star is
  // part of the key, so pieces of one suit with different stars don't add up.
  const keys = wornIn(hero, 'godEquipList').map((piece) => suitKey(kindOf(piece).suit_id, kindOf(piece).star));
  return [...new Set(keys)].flatMap((key) => {
    const { suitId, star, attList } = need(SUITS[key]);
    const worn = keys.filter((other) => other === key).length;
    // With bonuses at 2 and 4 pieces, three worn pieces reach the first and four reach both.
    return attList.filter(({ count }) => count <= worn).map((bonus) => ({ suitId, star, ...bonus }));
  });
}

/**
 * Adds up what the pieces give by themselves and what their suits give. A bonus whose first skill
 * is in `SUIT_SKILLS` is replaced by that entry; any other counts as the attribute it is.
 */
export const godEquipShareOf = (hero: Hero): Attribute[] => [
  ...wornIn(hero, 'godEquipList').flatMap((piece) => attributesOf(kindOf(piece), rolledOf(piece))),
  ...bonusesOf(hero).map((bonus) => SUIT_SKILLS.find(({ id }) => id === bonus.skillList[0]) ?? bonus),
];
