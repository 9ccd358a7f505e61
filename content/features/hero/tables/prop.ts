/*
 * Builds the item rows that belong to heroes, keyed by item id. Each hero in ROSTER yields one
 * debris row and one card row for each quality he can have, and three rows for cards of any hero
 * are added at the end. The number of debris comes from the hero table, so the text and the effect
 * agree with what recruiting costs.
 */
import { ColorType } from '#core/color/ColorType';
import { PropType } from '#core/const/PropType';
import { cardOfQuality, debrisOf, qualitiesOf, ROSTER } from '../roster';
import { anyHeroItem } from '../stars';
import heroes from './hero';

const GIVES_HERO = 10;

const ofHeroes = ROSTER.flatMap((hero) => {
  const { id, name, quality } = hero;
  const need = heroes[id].recruitNeedItemCount;
  // Link 12 is offered for a quality strictly between GREEN and RED, and then just on the card of
  // the hero's own quality.
  const canCompose = quality > ColorType.GREEN && quality < ColorType.RED;
  const both = {
    color: quality,
    isShowEffect: Number(quality >= ColorType.PURPLE),
    icon: `hero_${id}`,
    effect: GIVES_HERO,
    useAll: 1,
  };
  const debris = {
    name: `${name}碎片`,
    type: PropType.SOUL,
    subtype: 1,
    tabType: 2,
    sort: 10,
    batchUse: 1,
    linkIdArr: [2, 3],
  };
  const card = { name: `${name}将魂`, type: PropType.HERO_CARD, tabType: 7 };
  const des = `封存着${name}英魂的将牌，可用于招募或提升武将品质`;
  // Later spreads win: color after both replaces the hero's own quality with that of the card,
  // while icon and isShowEffect still follow the hero.
  return [
    [debrisOf(id), { ...both, ...debris, effectParam: [id, need], des: `集齐${need}个可招募武将${name}` }],
    ...qualitiesOf(hero).map((color) => [
      cardOfQuality(hero, color),
      { ...both, ...card, color, linkIdArr: color === quality && canCompose ? [2, 12] : [2], effectParam: [id], des },
    ]),
  ];
});

const anyHero = (
  [
    [ColorType.GREEN, '绿色'],
    [ColorType.BLUE, '蓝色'],
    [ColorType.PURPLE, '紫色'],
  ] as const
).map(([color, word]) => {
  const row = {
    name: `${word}将魂`,
    type: PropType.GOODS,
    tabType: 2,
    color,
    linkIdArr: [2],
    des: `任意${word}品质的武将或将魂`,
  };
  return [anyHeroItem(color), row];
});

export default Object.fromEntries([...ofHeroes, ...anyHero]);
