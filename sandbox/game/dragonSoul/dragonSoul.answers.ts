/*
 * Answers the commands that wear, compose, quench and rebuild souls, and rolls the attributes and
 * skills of new ones. The answers find the soul, check with `need`, and only then charge and
 * change anything. A rebuild takes two commands: the first stores its result on the soul as an
 * offer, and the second makes that offer the soul's own. Compose progress and rebuild counts live
 * in `DragonSouls`; `tellInfo` sends them when the player enters and after an answer that may have
 * changed them.
 */
import { DRAGON_BLOOD, DRAGON_SCALE, GOLDEN_SOUL, LUCKY_PEARL, SOULS } from '#content/features/dragonSoul/souls';
import { rowsOf } from '#content/tables';
import { PropType } from '#core/const/PropType';
import { type ComposeRow, type QuenchRow, QuenchType, type RebuildRow, SoulParam } from '#items/dragonSoul/configs';
import {
  C_DRAGON_SOUL_COMPOSE,
  C_DRAGON_SOUL_COMPOSE_AWARD_GET,
  C_DRAGON_SOUL_QUENCH,
  C_DRAGON_SOUL_QUENCH_VIEW,
  C_DRAGON_SOUL_REBUILD,
  C_DRAGON_SOUL_REBUILD_SAVE,
  C_DRAGON_SOUL_WEAR,
  M_DRAGON_SOUL_COMPOSE,
  M_DRAGON_SOUL_COMPOSE_AWARD_GET,
  M_DRAGON_SOUL_INFO,
  M_DRAGON_SOUL_QUENCH,
  M_DRAGON_SOUL_QUENCH_VIEW,
  M_DRAGON_SOUL_REBUILD,
  M_DRAGON_SOUL_REBUILD_SAVE,
  SoulOp,
} from '#items/dragonSoul/messages';
import { amountsOf } from '#items/prop/amounts';
import type { PropMsgVo } from '#items/prop/messages';
import type { Start } from '../../Account';
import { PROPS } from '../bag/Bag';
import { addItems, charge, lookUp, onMake, putItems, takeItems } from '../bag/items';
import { Chance } from '../Chance';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import type { Hero } from '../hero/Heroes';
import { ownHero } from '../hero/owning';
import { altered, changeWorn, movePiece, pieceAt, plainOf, wornIn } from '../hero/regalia';
import { HEROES } from '../hero/tables';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { DragonSouls, rollAttributes, rollSkills, skillRow, soulRow, soulShareOf, soulWith } from './souls';

const TEXT_LOCKED = 7614505;
const list = 'dragonSoulList';
const COMPOSES = Object.values(rowsOf<ComposeRow>('dragonSoulCompose'));
/**
 * Looked up by the level that the quench leads to, not by the soul's present one.
 */
const QUENCHES = rowsOf<QuenchRow>('dragonSoulQuench');
const REBUILDS = rowsOf<RebuildRow>('dragonSoulRebuild');
/**
 * Spread over a soul's fields to drop its offer. With an empty attribute list, `answerRebuildSave`
 * refuses.
 */
const NO_OFFER = { rebuildDragonSoulAttrList: [], rebuildDragonSoulSkillIdList: [] };
/** The progress for a soul that is used up. It is multiplied by the number of the soul's colour. */
const PROGRESS = 6;
/** How many more souls the `late` player has, by colour from blue on. */
const LATE_SOULS = [13, 2, 0, 0, 1];

const soulAt = (hero: Hero, pos: number) => wornIn(hero, list).find(({ dragonSoulPos }) => dragonSoulPos.value === pos);

/**
 * A soul's next step, and the soul as it is after that. The preview leaves out the attribute that is still to be
 * rolled.
 */
function quenchOf(soul: PropMsgVo, isPreview: boolean) {
  const level = soul.quenchLv.value + 1;
  // Only the golden soul can be quenched. Any other soul, or a level without a row, counts as
  // being at the top.
  const step = need(soul.tid === GOLDEN_SOUL && QUENCHES[level], Refused.AT_TOP);
  const had = soul.dragonSoulAttrList.map(plainOf);
  const count = had.length + Number(step.type === QuenchType.ATTRIBUTE && !isPreview);
  // `parma` counts the skills from 1, and the skill there moves on to the next id. With skills 10
  // and 20 and a `parma` of 2, the result is 10 and 21.
  const skills = soul.dragonSoulSkillIdList.map((id, at) => id + Number(at + 1 === step.parma));
  const { tid, color } = soulRow(step.show_item);
  // The soul's own id seeds the roll, so asking for a preview doesn't use up draws of the shared
  // `chance`. The attributes in `had` are kept, and at most one is added.
  const grown = soulWith(rollAttributes(new Chance(soul.id), soul.tid, count, had), skills);
  // A quench that turns the soul into another template starts again at level 0, and that soul
  // can't be quenched further. Clearing the offer keeps a rebuild rolled for the old soul from
  // being saved over the new one.
  return {
    price: amountsOf(step.cost),
    after: { ...grown, ...NO_OFFER, tid, color, quenchLv: tid === soul.tid ? level : 0 },
  };
}

const souls = (game: Game) => game.state(DragonSouls);

function tellInfo(game: Game): void {
  const rebuildCountList = [...souls(game).rebuilds].map(([key, value]) => ({ key, value }));
  game.send(M_DRAGON_SOUL_INFO, { composeValue: souls(game).composeValue, rebuildCountList });
}

function wear(game: Game, hero: Hero, pos: number, on: PropMsgVo, from?: Hero): void {
  // Has to be read before the position changes: a soul that this hero already wears in another
  // slot would otherwise be found as its own predecessor. It is undefined when the slot is empty.
  const off = soulAt(hero, pos);
  // `altered` turns the plain number into the field with a `value` that `soulAt` reads.
  on.dragonSoulPos = altered(on, { dragonSoulPos: pos }).dragonSoulPos;
  movePiece(game, { list, hero, on, off, from });
}

function seed(game: Game, start: Start): void {
  if (start !== 'late') return;
  // Counts pair with `SOULS` by index: 13 of the first, 2 of the second and 1 of the fifth.
  addItems(game, [
    ...LATE_SOULS.map((count, at) => ({ tid: SOULS[at].tid, count })),
    { tid: DRAGON_BLOOD, count: 600 },
    { tid: DRAGON_SCALE, count: 20 },
    { tid: LUCKY_PEARL, count: 15 },
  ]);
}

function answerWear(game: Game, { opType, heroId, pos: { value: pos }, itemId, oldHeroId }: C_DRAGON_SOUL_WEAR): void {
  const hero = ownHero(game, heroId);
  if (opType.value === SoulOp.TAKE_OFF) {
    movePiece(game, { list, hero, off: need(soulAt(hero, pos), Refused.GONE) });
    return;
  }
  const soul = pieceAt(game, list, oldHeroId, itemId);
  // Called only for its refusal, when the piece has no row among the souls.
  soulRow(soul.tid);
  // Positions count from 1. A hero without a row has 0 slots, so every position is refused.
  need(pos > 0 && pos <= (HEROES[heroId]?.dragonSoulNum ?? 0), TEXT_LOCKED);
  // The first slot has a star requirement of its own; all later ones share the second.
  need(hero.star >= parameter(pos === 1 ? SoulParam.FIRST_SLOT : SoulParam.SECOND_SLOT), TEXT_LOCKED);
  wear(game, hero, pos, soul, oldHeroId ? ownHero(game, oldHeroId) : undefined);
}

function answerCompose(game: Game, { itemIds }: C_DRAGON_SOUL_COMPOSE): void {
  const picks = itemIds.map((id) => ({ id, count: 1 }));
  const put = lookUp(game, picks);
  // The souls must all be of the row's template and exactly as many as it asks for, so a mixed
  // pick matches nothing.
  const row = need(
    COMPOSES.find((its) => its?.cost_num === put.length && put.every(({ tid }) => tid === its.cost_soul)),
  );
  need(game.player.mainCityLv.value >= row.need_lvl, Refused.LEVEL);
  // Paying can be refused, so it comes before the souls are taken. They are used up whether or not
  // the roll succeeds.
  charge(game, amountsOf(row.cost));
  takeItems(game, picks);
  // Rates are in ten-thousandths: 2500 is a chance of 0.25.
  const isWon = souls(game).chance.roll(row.success_rate / 10_000);
  const awardList = isWon ? putItems(game, { tid: row.get_soul, count: 1 }) : [];
  // Only a failure adds progress. Four souls of a row with quality 3 give 6 * 3 * 4 = 72.
  if (!isWon) souls(game).composeValue += PROGRESS * row.quality * put.length;
  tellInfo(game);
  game.send(M_DRAGON_SOUL_COMPOSE, { success: Number(isWon), awardList });
}

function answerComposeAwardGet(game: Game): void {
  need(souls(game).composeValue >= parameter(SoulParam.NEED_PROGRESS), Refused.NOT_MET);
  // Subtracts the threshold instead of resetting, so that surplus progress counts towards the next
  // award. If 100 were needed, 130 would leave 30.
  souls(game).composeValue -= parameter(SoulParam.NEED_PROGRESS);
  const awardList = putItems(game, { tid: parameter(SoulParam.AWARD), count: parameter(SoulParam.AWARD_COUNT) });
  tellInfo(game);
  game.send(M_DRAGON_SOUL_COMPOSE_AWARD_GET, { awardList });
}

function answerQuench(game: Game, { heroId, itemId }: C_DRAGON_SOUL_QUENCH): void {
  const soul = pieceAt(game, list, heroId, itemId);
  // Refuses at the top level before anything is charged.
  const { price, after } = quenchOf(soul, false);
  charge(game, price);
  changeWorn(game, heroId, soul, after);
  game.send(M_DRAGON_SOUL_QUENCH, { newItemInfo: [soul] });
}

function answerRebuild(game: Game, { heroId, itemId, isLucky: { value: isLucky } }: C_DRAGON_SOUL_REBUILD): void {
  const soul = pieceAt(game, list, heroId, itemId);
  const row = need(REBUILDS[soulRow(soul.tid).color]);
  // A lucky rebuild is refused where the row doesn't offer one; a plain one always passes.
  need(row.is_lucky || !isLucky);
  charge(game, amountsOf(isLucky ? [...row.cost, ...row.lucky_cost] : row.cost));
  const { rebuilds, chance } = souls(game);
  const kind = PROPS[soul.tid]?.subtype ?? 0;
  // Includes this rebuild. With an `insure_num` of 10, the ninth stores 9, and the tenth is
  // insured and stores 0. Souls of one sub-type share the count.
  const count = (rebuilds.get(kind) ?? 0) + 1;
  const isInsured = count === row.insure_num;
  if (row.is_insure) rebuilds.set(kind, isInsured ? 0 : count);
  // The offer gets a skill for each present one, of the same level and in the same order.
  const levels = soul.dragonSoulSkillIdList.map((id) => skillRow(id).level);
  // The soul keeps its present attributes and skills until the offer is saved, and another rebuild
  // overwrites the offer. All attribute types are drawn anew, only their number stays. Insurance
  // goes before luck, though the lucky cost is charged all the same.
  changeWorn(game, heroId, soul, {
    rebuildDragonSoulAttrList: rollAttributes(chance, soul.tid, soul.dragonSoulAttrList.length),
    rebuildDragonSoulSkillIdList: rollSkills(chance, levels, isInsured ? 'insured' : isLucky ? 'lucky' : 'plain'),
  });
  tellInfo(game);
  game.send(M_DRAGON_SOUL_REBUILD, { soul });
}

function answerRebuildSave(game: Game, { heroId, itemId }: C_DRAGON_SOUL_REBUILD_SAVE): void {
  const soul = pieceAt(game, list, heroId, itemId);
  // Without an offer the list is empty, and its length of 0 refuses.
  need(soul.rebuildDragonSoulAttrList.length);
  // The offer holds no `fight`, so `soulWith` works it out from the offered lists.
  const saved = soulWith(soul.rebuildDragonSoulAttrList.map(plainOf), soul.rebuildDragonSoulSkillIdList);
  changeWorn(game, heroId, soul, { ...saved, ...NO_OFFER });
  game.send(M_DRAGON_SOUL_REBUILD_SAVE, { soul });
}

export default function dragonSoul(game: Game): void {
  addHeroShare(game, soulShareOf);
  // Runs for souls from any source, so the handlers here only name a template and a count. The row
  // gives the number of attributes and the level of each skill.
  onMake(game, { type: PropType.DRAGON_SOUL }, (tid) => {
    const { attributes, skills } = soulRow(tid);
    return soulWith(rollAttributes(souls(game).chance, tid, attributes), rollSkills(souls(game).chance, skills));
  });
  game.onSeed((start) => seed(game, start));
  game.onEnter(() => tellInfo(game));

  game.on(C_DRAGON_SOUL_WEAR, (command) => answerWear(game, command));
  game.on(C_DRAGON_SOUL_COMPOSE, (command) => answerCompose(game, command), { itemIds: [0] });
  game.on(C_DRAGON_SOUL_COMPOSE_AWARD_GET, () => answerComposeAwardGet(game));
  // Shares `quenchOf` with the real quench, but charges nothing and doesn't change the worn soul.
  game.on(C_DRAGON_SOUL_QUENCH_VIEW, ({ heroId, itemId }) => {
    const soul = pieceAt(game, list, heroId, itemId);
    game.send(M_DRAGON_SOUL_QUENCH_VIEW, { soul: altered(soul, quenchOf(soul, true).after) });
  });
  game.on(C_DRAGON_SOUL_QUENCH, (command) => answerQuench(game, command));
  game.on(C_DRAGON_SOUL_REBUILD, (command) => answerRebuild(game, command));
  game.on(C_DRAGON_SOUL_REBUILD_SAVE, (command) => answerRebuildSave(game, command));

  // Calls `wear` directly, so the star and slot checks of `answerWear` don't apply. An unknown
  // template is still refused by `soulRow`.
  game.onGm(
    { module: '武将', desc: '穿上龙魂', cmd: 'wear soul 武将 龙魂', example: 'wear soul 2003 125005' },
    (heroId, tid = GOLDEN_SOUL) =>
      wear(game, ownHero(game, heroId), 1, putItems(game, { tid: soulRow(tid).tid, count: 1 })[0]),
  );
}
