/*
 * Answers the commands that raise a hero: levels, equipment, stars and stages. A handler finds the
 * hero through ownHero, makes its checks with need, pays where there is a price, and then changes
 * the hero's fields. Checks come first so that a refusal finds nothing spent or changed. Star and
 * stage steps end with a preview of the step after, worked out from the hero as just raised.
 */
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import { MoneyId } from '#core/money/MoneyId';
import { MaterialType } from '#hero/config/materials';
import { TEXT_IN_ARTERY } from '#hero/info/texts';
import { HeroParam } from '#hero/own/HeroParam';
import {
  C_HERO_EQUIP,
  C_HERO_LEVEL_UP,
  C_HERO_STAR_PANEL,
  EquipChangeType,
  LevelUpType,
  M_HERO_STAR_PANEL,
  M_HERO_STEP_PANEL,
} from '#hero/own/messages';
import { C_HERO_STAR, C_HERO_STEP } from '#hero/star/messages';
import { M_BAG_DELETE } from '#items/bag/messages';
import type { EquipPropConfigVo } from '#items/prop/configs';
import { PropEquipSubType } from '#items/prop/subtypes';
import { isLent } from '../artery/Artery';
import { Bag, PROPS } from '../bag/Bag';
import { charge, owned } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { listOf, worthOf } from './attributes';
import { type Hero, Heroes } from './Heroes';
import { consumePicked, PICKED } from './materials';
import { ownHero, takeOff, tellHero } from './owning';
import { expOfLevel, stageRow, starRow, talentRow } from './tables';

declare module '../deeds' {
  interface DeedKinds {
    heroLevelUp: 'levels gained, of the hero';
    heroStarUp: 'star steps, of the hero';
    heroStageUp: 'stages gained, of the hero';
    wearEquip: 'pieces put on, of their template';
  }
}

const EQUIPS = rowsOf<Partial<EquipPropConfigVo>>('equip');
/**
 * Least hero level for the slots from BAOWU on, even if a piece's own limitLv is lower.
 */
const HIGH_GRADE_LEVEL = parameter(HeroParam.HIGH_GRADE_LEVEL);
/** The attributes that a step raises. The client shows a line for each attribute of a preview. */
const RAISED: readonly number[] = [AttType.GONG_JI, AttType.FANG_YU, AttType.DAI_BING_SHU];
const TEXT_AT_CAP = 7101003;
const TEXT_HERO_TOO_LOW = 7101004;

/**
 * `becoming` holds fields that the hero would have, such as a higher star; without it the hero
 * counts as he is.
 */
const raisedOf = (game: Game, hero: Hero, becoming?: Partial<Hero>) =>
  listOf(worthOf(game, hero, { becoming }).attributes).filter(({ type }) => RAISED.includes(type));

const previewOf = (game: Game, hero: Hero, becoming: Partial<Hero>) => ({
  heroId: hero.id,
  curPropertys: raisedOf(game, hero),
  nextPropertys: raisedOf(game, hero, becoming),
});

/**
 * At the top there is no next row, so the hero's own star is used and both halves of the preview
 * agree.
 */
function tellNextStar(game: Game, hero: Hero): void {
  const star = starRow(hero.quality, hero.star + 1)?.lvl ?? hero.star;
  game.send(M_HERO_STAR_PANEL, { preview: { ...previewOf(game, hero, { star }), value: hero.star } });
}

function answerLevelUp(game: Game, { heroId, type }: C_HERO_LEVEL_UP): void {
  const hero = ownHero(game, heroId);
  // The star limits the level. Without a row the cap is 0, and the check below refuses.
  const cap = starRow(hero.quality, hero.star)?.lv_toplimit ?? 0;
  need(!isLent(hero), TEXT_IN_ARTERY);
  need(hero.level < cap, TEXT_AT_CAP);
  const most = Math.min(cap, hero.level + (type.value === LevelUpType.TEN ? 10 : 1));
  const pool = owned(game, MoneyId.GENERALS_EXP);
  // The first level goes into `count` without a look at the pool, so whether it can be paid is
  // left to charge. The loop then adds levels while the pool covers them. For TEN at level 1 with
  // a pool of 200, the costs are 82, 108 and 138: 82 + 108 = 190 fits, 328 does not, so 190 is
  // charged and the hero reaches level 3.
  let level = hero.level + 1;
  let count = expOfLevel(hero.level);
  while (level < most && count + expOfLevel(level) <= pool) count += expOfLevel(level++);
  charge(game, [{ tid: MoneyId.GENERALS_EXP, count }]);
  const gained = level - hero.level;
  hero.level = level;
  tellHero(game, hero);
  reportDeed(game, 'heroLevelUp', { count: gained, of: heroId });
}

function answerEquip(game: Game, { type, heroId, propId }: C_HERO_EQUIP): void {
  const hero = ownHero(game, heroId);
  const wornBy = ({ equips }: Hero) => equips.find(({ id }) => id === propId);
  if (type.value === EquipChangeType.TAKE_OFF) {
    takeOff(game, hero, [need(wornBy(hero), Refused.GONE)]);
    tellHero(game, hero);
    return;
  }
  const { props } = game.state(Bag);
  // The piece may be on another hero, on this one, or in the bag.
  const wearer = [...game.state(Heroes).owned.values()].find(wornBy);
  const piece = need(wearer ? wornBy(wearer) : props.get(propId), Refused.NO_ITEMS);
  const { limitLv = 0 } = need(EQUIPS[piece.tid], Refused.UNUSABLE);
  const slot = PROPS[piece.tid]?.subtype ?? 0;
  need(hero.level >= Math.max(limitLv, slot >= PropEquipSubType.BAOWU ? HIGH_GRADE_LEVEL : 0), TEXT_HERO_TOO_LOW);
  // Has to come before `replaced` is worked out. If the hero already wears this very piece, it
  // would otherwise be taken off as its own predecessor and then pushed as well.
  if (wearer) wearer.equips = wearer.equips.filter((other) => other !== piece);
  // delete returns true only if the piece lay in the bag, so nothing is sent for one that comes
  // from a hero.
  if (props.delete(propId)) game.send(M_BAG_DELETE, { ids: [propId] });
  const replaced = hero.equips.filter(({ tid }) => PROPS[tid]?.subtype === slot);
  takeOff(game, hero, replaced);
  hero.equips.push(piece);
  if (wearer && wearer !== hero) tellHero(game, wearer);
  tellHero(game, hero);
  reportDeed(game, 'wearEquip', { of: piece.tid });
}

function answerStar(game: Game, command: C_HERO_STAR): void {
  const hero = ownHero(game, command.heroId);
  const next = need(starRow(hero.quality, hero.star + 1), Refused.AT_TOP);
  need(game.player.mainCityLv.value >= next.player_level, Refused.LEVEL);
  need(game.rules(StarRules).arteryLevel() >= next.dragon_level, Refused.NOT_MET);
  // If the star has a talent with seq 1, talentId must name one of its rows. Otherwise talentId is
  // ignored and no talent is set.
  const talent = talentRow(next.lvl, 1) && need(talentRow(next.lvl, command.talentId.value));
  const materials = next.hero_star?.find(({ hero_id }) => hero_id === hero.id)?.materials ?? [];
  consumePicked(game, hero, materials, command, [{ tid: next.star_item_id, count: next.need }]);
  hero.star = next.lvl;
  if (talent) hero.talents.set(talent.star, talent.seq);
  tellHero(game, hero);
  tellNextStar(game, hero);
  reportDeed(game, 'heroStarUp', { of: hero.id });
}

function answerStep(game: Game, command: C_HERO_STEP): void {
  const hero = ownHero(game, command.heroId);
  const next = need(stageRow(hero.id, hero.stage + 1), Refused.AT_TOP);
  need(hero.level >= next.limit_lv, TEXT_HERO_TOO_LOW);
  need(hero.quality >= next.quality_limit, Refused.NOT_MET);
  // Cards that a stage names come straight from the bag, and their slots need no picks.
  const named = next.step_mate.filter(({ type }) => type === MaterialType.CARD);
  // Slots are copied because the rows belong to the shared table. A card slot with effect [tid, 2]
  // becomes [tid, 0] here and a cost of 2 in `cards`, so it is not asked for twice, and the other
  // slots keep their positions.
  const slots = next.step_mate.map((its) => (named.includes(its) ? { ...its, effect: [its.effect[0], 0] } : its));
  const cards = named.map(({ effect: [tid, count] }) => ({ tid, count }));
  consumePicked(game, hero, slots, command, cards);
  hero.stage = next.lvl;
  tellHero(game, hero);
  const stage = stageRow(hero.id, hero.stage + 1)?.lvl ?? hero.stage;
  game.send(M_HERO_STEP_PANEL, { preview: { ...previewOf(game, hero, { stage }), value: hero.stage } });
  reportDeed(game, 'heroStageUp', { of: hero.id });
}

export default function raising(game: Game): void {
  game.on(C_HERO_LEVEL_UP, (command) => answerLevelUp(game, command));
  game.on(C_HERO_EQUIP, (command) => answerEquip(game, command));
  game.on(C_HERO_STAR_PANEL, ({ heroId }) => tellNextStar(game, ownHero(game, heroId)));
  game.on(C_HERO_STAR, (command) => answerStar(game, command), PICKED);

  game.on(C_HERO_STEP, (command) => answerStep(game, command), PICKED);
}

/** Conditions for stars that another feature knows. That feature puts its answer here. */
export class StarRules {
  /**
   * A field, so that it can be assigned. While it gives 0, a star whose dragon_level is above 0 is
   * refused.
   */
  arteryLevel = (): number => 0;
}
