/*
 * Lists, by item id, the ways by which a player can get more of an item he lacks. Cards, debris
 * and the any-hero items lead to SUMMON, while the two ids named by constants get their own lists.
 */
import { ColorType } from '#core/color/ColorType';
import { HandlerType } from '#core/const/HandlerType';
import { cardOf, debrisOf, ROSTER } from '../roster';
import { anyHeroItem, STAR_ITEM } from '../stars';

const HERO_EXP = 100012;
const SUMMON = { name: '酒馆招募', funId: HandlerType.OPEN_HERO_PARTY };
const CAMPAIGN = { name: '征战天下', funId: HandlerType.OPEN_CITY_MAP_VIEW };

const summoned = [
  ...ROSTER.flatMap(({ id }) => [cardOf(id), debrisOf(id)]),
  ...[ColorType.GREEN, ColorType.BLUE, ColorType.PURPLE].map(anyHeroItem),
];

/**
 * The named ids follow the spread, so their ways would win over a summoned entry of the same id.
 */
export default {
  ...Object.fromEntries(summoned.map((tid) => [tid, { ways: [SUMMON] }])),
  [STAR_ITEM]: { ways: [CAMPAIGN, SUMMON] },
  [HERO_EXP]: { ways: [CAMPAIGN] },
};
