/*
 * Makes god equipment, puts it on heroes, rerolls its random attributes and raises its stars. A
 * command finds its piece in the bag or on a hero, checks it, charges the price and only then
 * changes the piece and answers. A rebuild takes two commands, as the new attributes wait on the
 * piece as an offer until they are saved. Whatever changes the worn pieces also has to bring the
 * hero's suit list up to date, which is the work of `settle`.
 */
import { ESSENCE, HEAVEN_FIRE, pieceId, STAR_IRON } from '#content/features/godEquip/suits';
import { rowsOf } from '#content/tables';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { HeroParam } from '#hero/own/HeroParam';
import {
  C_GOD_EQUIP_REBUILD,
  C_GOD_EQUIP_REBUILD_SAVE,
  C_GOD_EQUIP_UPGRADE_STAR,
  C_GOD_EQUIP_UPGRADE_STAR_PREVIEW,
  C_GOD_EQUIP_WEAR,
  M_GOD_EQUIP_REBUILD,
  M_GOD_EQUIP_REBUILD_SAVE,
  M_GOD_EQUIP_UPGRADE_STAR,
  M_GOD_EQUIP_UPGRADE_STAR_PREVIEW,
  WearOp,
} from '#items/godEquip/commands';
import { type GodEquipRebuildConfigVo, type GodEquipUpgradeStarCfgVo, stepKey } from '#items/godEquip/configs';
import { GodEquipConst, StarStepGain } from '#items/godEquip/GodEquipConst';
import { amountsOf } from '#items/prop/amounts';
import type { PropMsgVo } from '#items/prop/messages';
import type { Start } from '../../Account';
import { PROPS } from '../bag/Bag';
import { addItems, charge, onMake, putItems } from '../bag/items';
import { Chance } from '../Chance';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import type { Hero } from '../hero/Heroes';
import { ownHero } from '../hero/owning';
import { altered, changeWorn, movePiece, pieceAt, wornIn } from '../hero/regalia';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { bonusesOf, fightOf, godEquipShareOf, kindAt, kindOf, roll, rolledOf } from './pieces';

const TEXT_ALL_LOCKED = 7614010;
const TEXT_FEW_STARS = 7614014;
const list = 'godEquipList';
const REBUILDS = rowsOf<GodEquipRebuildConfigVo>('godEquipRebuild');
const STEPS = rowsOf<GodEquipUpgradeStarCfgVo>('godEquipStar');
/**
 * Spread into a piece when an offer is saved or a step is climbed, so that no old offer stays
 * behind to be saved later.
 */
const NO_OFFER = { godEquipTempRandAttList: [], godEquipRebuildFight: 0 };
const SLOTS = [1, 2, 3, 4];

/** Random numbers of its own, so that a new piece doesn't change the draws of other features. */
class GodForge {
  readonly chance = new Chance(49200);
}

const slotOf = ({ tid }: PropMsgVo) => PROPS[tid]?.subtype;

/**
 * Works out the reached suit bonuses afresh from what the hero wears and keeps the rest of `more`.
 * It has to run after the worn pieces have changed.
 */
function settle(hero: Hero): void {
  const godEquipSuitInfo = bonusesOf(hero).map(({ suitId, star, count }) => ({ suitId, star, count }));
  hero.more = { ...hero.more, godEquipSuitInfo };
}

/**
 * A piece's next step, and the piece as it is after that. The random values follow from the piece, so that it becomes
 * what the preview has shown.
 */
function stepOf(piece: PropMsgVo) {
  const { star, star_step, quality } = kindOf(piece);
  // Only pieces of the top quality can climb, and a star and step without a row in `STEPS` is the
  // end of the way.
  const step = need(quality === GodEquipConst.TOP_QUALITY && STEPS[stepKey(star, star_step)], Refused.AT_TOP);
  const isLast = step.step === StarStepGain.NEXT_STAR;
  // The last step leads to the next star, which is the following item id at step 0. This relies on
  // the ids of a piece's stars being consecutive. Any other step keeps the id and adds 1 to the
  // step.
  const kind = isLast ? kindAt(piece.tid + 1, quality, 0) : kindAt(piece.tid, quality, star_step + 1);
  // The piece's id is the seed, so preview and upgrade draw the same values. Within a star the
  // rolled attributes are kept and only new places are filled: a piece with 2 going to a kind with
  // 3 gets one draw. A new star rolls them all again.
  const rolled = roll(new Chance(piece.id), kind, isLast ? [] : rolledOf(piece));
  const { color = 0, sellprice: price = 0 } = PROPS[kind.item_id] ?? {};
  const grown = { godEquipStarStep: kind.star_step, godEquipRandAttList: rolled, fight: fightOf(kind, rolled) };
  return { price: amountsOf(step.cost), after: { tid: kind.item_id, color, price, ...grown, ...NO_OFFER } };
}

const chance = (game: Game) => game.state(GodForge).chance;
const put = (game: Game, tid: number, godEquipQuality: number) =>
  putItems(game, { tid, count: 1 }, { godEquipQuality })[0];

/**
 * A hero wears one piece per slot, so the one now in the slot of `on` comes off in the same move.
 * `off` is undefined when the slot is empty.
 */
function wear(game: Game, hero: Hero, on: PropMsgVo, from?: Hero): void {
  const off = wornIn(hero, list).find((piece) => slotOf(piece) === slotOf(on));
  movePiece(game, { list, hero, on, off, from, settle });
}

function seed(game: Game, start: Start): void {
  if (start !== 'late') return;
  // Gives one full set of four from each of three suits, at stars 5, 3 and 1, of which only the
  // first has quality 3.
  for (const slot of SLOTS) {
    put(game, pieceId(1, slot, 5), 3);
    put(game, pieceId(2, slot, 3), 2);
    put(game, pieceId(3, slot, 1), 1);
  }
  addItems(game, [
    { tid: ESSENCE, count: 600 },
    { tid: STAR_IRON, count: 150 },
    { tid: HEAVEN_FIRE, count: 2 },
  ]);
}

function answerWear(game: Game, { op, heroId, id, type, oldHeroId }: C_GOD_EQUIP_WEAR): void {
  const hero = ownHero(game, heroId);
  if (op.value === WearOp.TAKE_OFF) {
    movePiece(game, { list, hero, off: pieceAt(game, list, heroId, id), settle });
    return;
  }
  const piece = pieceAt(game, list, oldHeroId, id);
  // The slot the client names must be the piece's own, and the item must be god equipment at all.
  need(PROPS[piece.tid]?.type === PropType.GOD_EQUIP && slotOf(piece) === type.value);
  need(hero.star >= parameter(HeroParam.GOD_EQUIP_OPEN), TEXT_FEW_STARS);
  // `oldHeroId` is the hero the piece is taken from; zero means that nobody wears it.
  wear(game, hero, piece, oldHeroId ? ownHero(game, oldHeroId) : undefined);
}

function answerRebuild(game: Game, { heroId, id, lockIndexList }: C_GOD_EQUIP_REBUILD): void {
  const piece = pieceAt(game, list, heroId, id);
  const kind = kindOf(piece);
  const { costItemList, lockCost } = need(REBUILDS[kind.star]);
  // The locks come anew from each command, so a place missing from `lockIndexList` is unlocked
  // again.
  const now = rolledOf(piece).map((its) => ({ ...its, lock: Number(lockIndexList.includes(its.index)) }));
  const kept = now.filter(({ lock }) => lock);
  // With every place locked there would be nothing to roll. A piece without random attributes is
  // refused here too, as 0 is not below 0.
  need(kept.length < now.length, TEXT_ALL_LOCKED);
  // The price of locks depends on their number: two locks cost `lockCost[1]`. Without locks the
  // index is -1, which finds nothing and costs 0.
  charge(game, [...amountsOf(costItemList), { tid: MoneyId.GOLD_COIN, count: lockCost[kept.length - 1] ?? 0 }]);
  const offer = roll(chance(game), kind, kept);
  // The piece keeps its present attributes, now with their locks, and the roll is stored beside
  // them. Another rebuild before saving replaces the offer.
  changeWorn(game, heroId, piece, {
    godEquipRandAttList: now,
    godEquipTempRandAttList: offer,
    godEquipRebuildFight: fightOf(kind, offer),
    godEquipRebuildCount: piece.godEquipRebuildCount + 1,
  });
  game.send(M_GOD_EQUIP_REBUILD, { id });
}

function answerRebuildSave(game: Game, { heroId, id }: C_GOD_EQUIP_REBUILD_SAVE): void {
  const piece = pieceAt(game, list, heroId, id);
  const { godEquipTempRandAttList: offer, godEquipRebuildFight: fight } = piece;
  // An empty list means that no offer is waiting.
  need(offer.length);
  // The offer becomes the real attributes along with the fight computed for it, and is cleared so
  // that it can't be saved twice.
  changeWorn(game, heroId, piece, { godEquipRandAttList: offer, fight, ...NO_OFFER });
  game.send(M_GOD_EQUIP_REBUILD_SAVE, { id });
}

function answerUpgradeStar(game: Game, { heroId, id }: C_GOD_EQUIP_UPGRADE_STAR): void {
  const piece = pieceAt(game, list, heroId, id);
  const { price, after } = stepOf(piece);
  // An unaffordable price throws here, before the piece is touched.
  charge(game, price);
  // A new star may leave one suit and complete another.
  Object.assign(piece, altered(piece, after));
  // `settle` reads the stars of the worn pieces, so the piece must have its new values by now. A
  // piece that isn't worn counts for no suit.
  if (heroId) settle(ownHero(game, heroId));
  changeWorn(game, heroId, piece, {});
  game.send(M_GOD_EQUIP_UPGRADE_STAR, { piece });
}

export default function godEquip(game: Game): void {
  addHeroShare(game, godEquipShareOf);
  // Completes each new piece: the quality is the one handed over, as `put` does, or else a random
  // one. It starts at step 0, and its fight follows from the rolled attributes.
  onMake(game, { type: PropType.GOD_EQUIP }, (tid, given) => {
    const godEquipQuality = Number(given.godEquipQuality ?? chance(game).between(1, GodEquipConst.TOP_QUALITY));
    const kind = kindAt(tid, godEquipQuality, 0);
    const rolled = roll(chance(game), kind);
    return { godEquipQuality, godEquipRandAttList: rolled, fight: fightOf(kind, rolled) };
  });
  game.onSeed((start) => seed(game, start));

  game.on(C_GOD_EQUIP_WEAR, (command) => answerWear(game, command));
  game.on(C_GOD_EQUIP_REBUILD, (command) => answerRebuild(game, command), { lockIndexList: [0] });
  game.on(C_GOD_EQUIP_REBUILD_SAVE, (command) => answerRebuildSave(game, command));
  game.on(C_GOD_EQUIP_UPGRADE_STAR_PREVIEW, ({ heroId, id }) => {
    const piece = pieceAt(game, list, heroId, id);
    // Computes the same step as the upgrade, without charging and without assigning it to the
    // piece.
    game.send(M_GOD_EQUIP_UPGRADE_STAR_PREVIEW, { piece: altered(piece, stepOf(piece).after) });
  });
  game.on(C_GOD_EQUIP_UPGRADE_STAR, (command) => answerUpgradeStar(game, command));

  game.onGm(
    { module: '武将', desc: '穿上整套神装', cmd: 'wear suit 武将 套装 星级', example: 'wear suit 2003 1 5' },
    (heroId, suitId = 1, star = 5) => {
      const hero = ownHero(game, heroId);
      // Makes the four pieces in top quality and puts each on as it is made, in exchange for
      // whatever the hero wears in that slot.
      for (const slot of SLOTS) wear(game, hero, put(game, pieceId(suitId, slot, star), GodEquipConst.TOP_QUALITY));
    },
  );
}
