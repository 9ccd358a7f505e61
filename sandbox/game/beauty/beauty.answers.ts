/*
 * Runs the beauty house: summons, gifts, skills, and beauties caught by either side. Each answer
 * looks up the beauty, refuses what isn't allowed, takes the price, changes the state in
 * `Beauties` and then tells the client. Timers bring back energy and end captivity. An owned
 * beauty goes from home to caught, then to recovering, and home again once she has been comforted
 * enough.
 */
import {
  C_BEAUTY_ADD_INTIMACY,
  C_BEAUTY_HOLDER,
  C_BEAUTY_HOME_INVITE,
  C_BEAUTY_HOME_LOOK,
  C_BEAUTY_HOME_QUESTION,
  C_BEAUTY_RAND_SUMMON,
  C_BEAUTY_RELEASE,
  C_BEAUTY_SKILL_UPGRADE,
  M_BEAUTY_HOLDER,
  M_BEAUTY_HOME_ARREST_UPDATE,
  M_BEAUTY_HOME_INFO,
  M_BEAUTY_HOME_INFO_UPDATE,
  M_BEAUTY_HOME_INVITE,
  M_BEAUTY_HOME_LOOK,
  M_BEAUTY_HOME_PROTO_RETURN,
  M_BEAUTY_HOME_QUESTION,
  M_BEAUTY_HOME_UPDATE,
  M_BEAUTY_RAND_SUMMON,
} from '#city/beauty/messages';
import { BeautyItem, BeautyParam, type BeautySkillRow, BeautyState } from '#city/beauty/rows';
import { TEXT_TIRED } from '#city/beauty/texts';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { amountsOf } from '#items/prop/amounts';
import type { Start } from '../../Account';
import { PROPS } from '../bag/Bag';
import { addItems, charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { rivalOf } from '../rivals';
import { HOUR } from '../time';
import { BEAUTIES, Beauties, Beauty, freeBeauty, giveBeauty, type Held, MAX_ENERGY } from './Beauties';

/**
 * Merged into the shared interface, so that `reportDeed` knows these kinds. Each text says what is
 * counted and what `of` stands for.
 */
declare module '../deeds' {
  interface DeedKinds {
    summonBeauty: 'summons, of the beauty who came';
    giftBeauty: 'gifts, of the beauty';
    raiseBeautySkill: 'levels of skills, of the beauty';
  }
}

const SKILLS = Object.values(rowsOf<BeautySkillRow>('beautySkill')) as BeautySkillRow[];
const TEXT_NOBODY = 7304133;
const [COMB, HAIRPIN] = BeautyItem.GIFTS;
const ENERGY_EVERY = HOUR / 2;
const COMFORT = 50;
/**
 * Bonuses are in parts of 10,000, so 500 means 5%.
 */
const WHOLE = 10_000;
/**
 * The ids in a beauty's `skillList`, where skill `id` sits at index `id - 1`. `answerRandSummon`
 * relies on that order.
 */
const Skill = { COPPER: 1, LORE: 2, HERO_EXP: 3 } as const;

/**
 * Undefined where the table has no such level. `answerSkillUpgrade` takes that as the sign of the
 * top level.
 */
const skillRow = (beautyId: number, skillId: number, level: number) =>
  SKILLS.find((row) => row.beauty_id === beautyId && row.skill_id === skillId && row.level === level);
const recordOf = ({ owner, beauty }: Held) => ({ playerId: owner.id, name: owner.name, beautyInfo: beauty });

/** Raises a beauty's intimacy, and teaches her the skills that need it. */
function grow(beauty: Beauty, intimacy: number): void {
  // Intimacy goes up first, so that a gift which just reaches the mark teaches the skill at once.
  // The mark is in the row of level 0, which must exist for every skill not yet learned.
  beauty.intimacy += intimacy;
  for (const skill of beauty.skillList) {
    if (!skill.lvl && beauty.intimacy >= skillRow(beauty.beautyId, skill.id, 0)!.need_intimacy) skill.lvl = 1;
  }
}

const state = (game: Game) => game.state(Beauties);
const energy = (game: Game) => ({
  energy: state(game).energy,
  maxEnergy: MAX_ENERGY,
  nextRefTime: state(game).nextRefTime,
});
const tell = (game: Game, beautyInfo: Beauty) => game.send(M_BEAUTY_HOME_UPDATE, { beautyInfo });
const payRenown = (game: Game, id: number) => charge(game, [{ tid: MoneyId.RENOWN, count: parameter(id) }]);

/**
 * Refuses a beauty whom the player doesn't have, and one who isn't in the state that the command
 * needs. Without `where`, she must be at home.
 */
function own(game: Game, beautyId: number, where: number = BeautyState.AT_HOME) {
  const her = need(state(game).own.get(beautyId), Refused.GONE);
  need(her.state === where);
  return her;
}

/**
 * Both ids must match, as the beauty's id alone doesn't tell whose she is. Owners' ids are
 * strings, hence the conversion.
 */
function heldOf(game: Game, { playerId, beautyId }: C_BEAUTY_RELEASE) {
  const isMeant = ({ owner, beauty }: Held) => owner.id === playerId.toString() && beauty.beautyId === beautyId;
  return need([...state(game).held].find(isMeant), Refused.GONE);
}

/**
 * Keeps one timer going until the energy is full. From 3, it sets a timer for 4, that one sets the
 * next for 5, and then `nextRefTime` becomes 0 and the chain ends. Call it only when no timer is
 * running, or energy would come back twice as fast.
 */
function rest(game: Game): void {
  state(game).nextRefTime = state(game).energy < MAX_ENERGY ? game.now() + ENERGY_EVERY : 0;
  if (!state(game).nextRefTime) return;
  game.at(state(game).nextRefTime, () => {
    state(game).energy++;
    // Before the message, so that the client gets the time of the next point and not the one just
    // past.
    rest(game);
    game.send(M_BEAUTY_HOME_INFO_UPDATE, energy(game));
  });
}

/**
 * `ago` puts the capture in the past, and the end is counted from there, so a beauty caught two
 * hours ago has two hours less to wait.
 */
function catchHer(game: Game, her: Beauty, holderId: string, ago: number, onEnd: () => void): void {
  const caughtTime = game.now() - ago;
  Object.assign(her, { state: BeautyState.CAUGHT, caughtPlayerId: holderId, caughtTime, caughtX: 212, caughtY: 147 });
  game.at(caughtTime + parameter(BeautyParam.HELD_SECONDS), onEnd);
}

/**
 * She comes back with no loyalty and must be looked after through `answerHomeLook` before she can
 * be summoned or given gifts.
 */
const comeHome = (her: Beauty) =>
  Object.assign(her, { state: BeautyState.RECOVERING, caughtPlayerId: '0', loyalty: 0 });

function seed(game: Game, start: Start): void {
  if (start === 'new') return;
  const { rivals } = game.world;
  const all = [3011, 4006, 3009, 1008].map((id) => new Beauty(id));
  for (const [at, her] of all.entries()) {
    // Intimacy falls with the position: 120, 90, 60 and 30. This may already teach some of them
    // further skills.
    grow(her, 120 - 30 * at);
    state(game).own.set(her.beautyId, her);
  }
  const [first, , caught, shaken] = all;
  first.beautyExp = 100;
  catchHer(game, caught, rivals[12].id, 2 * HOUR, () => tell(game, comeHome(caught)));
  comeHome(shaken);
  // Beauty, index of the owner among the rivals, loyalty, and hours since the capture. The first
  // can still be questioned, while the second has no loyalty left and can be invited at once.
  for (const [beautyId, rank, loyalty, hours] of [
    [2011, 27, 50, 1],
    [4011, 31, 0, 3],
  ]) {
    const held = { owner: rivals[rank], beauty: Object.assign(new Beauty(beautyId), { loyalty }) };
    state(game).held.add(held);
    // The timer keeps the same `held` object that went into the set. If she has been released
    // before then, `freeBeauty` does nothing.
    catchHer(game, held.beauty, '0', hours * HOUR, () => freeBeauty(game, held));
  }
  if (start === 'middle') addItems(game, [{ tid: COMB, count: 8 }]);
}

function greet(game: Game): void {
  const { own, held } = state(game);
  game.send(M_BEAUTY_HOME_INFO, {
    beautyInfoList: [...own.values()],
    ...energy(game),
    arrestList: [...held].map(recordOf),
  });
}

/**
 * Both refusals come before the draw and any change, so a refused summons costs no energy.
 */
function answerRandSummon(game: Game): void {
  const atHome = [...state(game).own.values()].filter((her) => her.state === BeautyState.AT_HOME);
  need(atHome.length, TEXT_NOBODY);
  need(state(game).energy, TEXT_TIRED);
  const her = game.chance.draw(atHome);
  // The skill's bonus and that of the held beauties are added up before they multiply the base.
  // With a skill value of 500, two held and a bonus of 100 for each, 2000 becomes 2000 × 1.07 =
  // 2140. An unlearned skill is looked up too, by its row of level 0.
  const raised = (base: number, skillId: number) => {
    const bySkill = skillRow(her.beautyId, skillId, her.skillList[skillId - 1].lvl)!.skill_value;
    return Math.round(base * (1 + (bySkill + state(game).held.size * parameter(BeautyParam.HELD_BONUS)) / WHOLE));
  };
  const beautyExp = raised(her.charm / 3, Skill.LORE);
  const awardList = [
    { tid: MoneyId.COPPER_COIN, count: raised(2000, Skill.COPPER) },
    { tid: MoneyId.GENERALS_EXP, count: raised(800, Skill.HERO_EXP) },
  ];
  // Spent before `rest` is asked, which would see full energy otherwise and set no timer. A timer
  // that is already running is left alone, so a further summons doesn't put off the next point.
  state(game).energy--;
  if (!state(game).nextRefTime) rest(game);
  her.beautyExp += beautyExp;
  addItems(game, awardList);
  game.send(M_BEAUTY_RAND_SUMMON, { beautyId: her.beautyId, awardList, beautyExp, ...energy(game) });
  reportDeed(game, 'summonBeauty', { of: her.beautyId });
}

function answerAddIntimacy(game: Game, { beautyId, tid, count }: C_BEAUTY_ADD_INTIMACY): void {
  const her = own(game, beautyId);
  // Only the two gifts count, and a count of zero or less is refused before anything is charged.
  need((tid === COMB || tid === HAIRPIN) && count > 0);
  charge(game, [{ tid, count }]);
  // The first effect parameter is the intimacy for one piece: three gifts worth 10 give 30. A gift
  // without one gives nothing.
  grow(her, count * (PROPS[tid]?.effectParam?.[0] ?? 0));
  tell(game, her);
  game.send(M_BEAUTY_HOME_PROTO_RETURN, { cmdId: C_BEAUTY_ADD_INTIMACY.CMD });
  reportDeed(game, 'giftBeauty', { count, of: beautyId });
}

function answerSkillUpgrade(game: Game, { beautyId, skillId }: C_BEAUTY_SKILL_UPGRADE): void {
  const her = own(game, beautyId);
  const skill = need(her.skillList.find(({ id, lvl }) => id === skillId && lvl > 0));
  // The row of the present level holds the price of the step to the next. Going from 2 to 3 is
  // paid by row 2, and row 3 only has to exist.
  const { need_intimacy, exp_cost, item_cost = [] } = skillRow(beautyId, skillId, skill.lvl)!;
  need(skillRow(beautyId, skillId, skill.lvl + 1), Refused.AT_TOP);
  need(her.intimacy >= need_intimacy && her.beautyExp >= exp_cost, Refused.NOT_MET);
  // Items are charged before her experience is taken, so if the charge throws, she and her skill
  // stay as they were.
  charge(game, amountsOf(item_cost));
  her.beautyExp -= exp_cost;
  skill.lvl++;
  tell(game, her);
  game.send(M_BEAUTY_HOME_PROTO_RETURN, { cmdId: C_BEAUTY_SKILL_UPGRADE.CMD });
  reportDeed(game, 'raiseBeautySkill', { of: beautyId });
}

function answerHolder(game: Game, { beautyId }: C_BEAUTY_HOLDER): void {
  const { caughtPlayerId } = own(game, beautyId, BeautyState.CAUGHT);
  game.send(M_BEAUTY_HOLDER, {
    beautyId,
    name: need(rivalOf(game, caughtPlayerId)).name,
  });
}

function answerHomeLook(game: Game, { beautyId }: C_BEAUTY_HOME_LOOK): void {
  const her = own(game, beautyId, BeautyState.RECOVERING);
  payRenown(game, BeautyParam.LOOK_COST);
  her.lookNum++;
  her.loyalty += COMFORT;
  // With a full loyalty of 120, she goes from 0 to 50, 100 and 150, and is home after the third
  // look. Each look is paid for separately.
  if (her.loyalty >= BEAUTIES[beautyId]!.loyalty) her.state = BeautyState.AT_HOME;
  tell(game, her);
  game.send(M_BEAUTY_HOME_LOOK, { beautyId, loyalty: COMFORT });
}

function answerHomeQuestion(game: Game, order: C_BEAUTY_HOME_QUESTION): void {
  const held = heldOf(game, order);
  // Once her loyalty is gone she can't be questioned again, so the comb is given once for each
  // captive at most.
  need(held.beauty.loyalty > 0);
  payRenown(game, BeautyParam.QUESTION_COST);
  // Stops at 0. With a loss of 30, a loyalty of 50 goes to 20 and then to 0, and that second
  // question brings the comb.
  held.beauty.loyalty = Math.max(0, held.beauty.loyalty - parameter(BeautyParam.QUESTION_LOSS));
  const awardList = held.beauty.loyalty ? [] : [{ tid: COMB, count: 1 }];
  addItems(game, awardList);
  game.send(M_BEAUTY_HOME_ARREST_UPDATE, { arrestBeautyInfo: recordOf(held) });
  game.send(M_BEAUTY_HOME_QUESTION, { awardList });
}

function answerHomeInvite(game: Game, order: C_BEAUTY_HOME_INVITE): void {
  const held = heldOf(game, order);
  // The counterpart of questioning: only a captive without loyalty accepts. She leaves the held
  // ones, and her bonus to summons goes with her.
  need(held.beauty.loyalty <= 0, Refused.NOT_MET);
  const awardList = [{ tid: HAIRPIN, count: 1 }];
  addItems(game, awardList);
  freeBeauty(game, held);
  game.send(M_BEAUTY_HOME_INVITE, { beautyId: order.beautyId, awardList });
}

export default function beauty(game: Game): void {
  game.onSeed((start) => seed(game, start));
  game.onEnter(() => greet(game));

  game.on(C_BEAUTY_RAND_SUMMON, () => answerRandSummon(game));
  game.on(C_BEAUTY_ADD_INTIMACY, (command) => answerAddIntimacy(game, command));
  game.on(C_BEAUTY_SKILL_UPGRADE, (command) => answerSkillUpgrade(game, command));
  game.on(C_BEAUTY_HOLDER, (command) => answerHolder(game, command));
  game.on(C_BEAUTY_HOME_LOOK, (command) => answerHomeLook(game, command));
  game.on(C_BEAUTY_HOME_QUESTION, (command) => answerHomeQuestion(game, command));
  game.on(C_BEAUTY_HOME_INVITE, (command) => answerHomeInvite(game, command));
  // Unlike an invitation, a release asks for no loss of loyalty and gives no reward.
  game.on(C_BEAUTY_RELEASE, (order) => {
    freeBeauty(game, heldOf(game, order));
    game.send(M_BEAUTY_HOME_PROTO_RETURN, { cmdId: C_BEAUTY_RELEASE.CMD });
  });

  game.onGm({ module: '红颜馆', desc: '迎入一位佳人', cmd: 'add beauty 编号', example: 'add beauty 2011' }, (id) =>
    giveBeauty(game, id),
  );
}
