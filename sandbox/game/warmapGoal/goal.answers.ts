// The world goals. The player stands for the whole server: what he does completes them.
import { CAPITAL_AREA } from '#content/features/warmap/land';
import { rowsOf } from '#content/tables';
import { SystemItemType } from '#core/config/SystemItemType';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { WORLDGOAL_TYPE, type WorldGoalRow, WorldGoalState } from '#warmap/goal/constants';
import * as wire from '#warmap/goal/messages';
import { TEXT_NONE_TO_BUY } from '#warmap/goal/texts';
import { addItems, charge } from '../bag/items';
import { liveFight } from '../battle/makeBattle';
import { fightOut, sideOfRows, sideOfTeam } from '../battle/sides';
import { trainHero } from '../campaign/training';
import { onDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import { tellAreas, WorldMap } from '../warmap/tiles';

const GOALS = rowsOf<WorldGoalRow>('worldGoal');
const TEXT_EMPTY_TEAM = 7210003;
const FREE_ATTACKS = 2;
/** The boss's troops. One attack defeats a third of them at most, so the last attack has to be bought or waited for. */
const BOSS_HP = 300000;
const MOST_DAMAGE = 100000;
const HERO_EXP = 500;
const BOSS_GUARDS = [4001, 4003];

/**
 * What is saved of the goals. `progress` counts towards the goal `id` alone, `attacks` and
 * `bought` start afresh on a new day, and `result` keeps the last boss battle until the client
 * asks for it.
 */
export class WorldGoals {
  id = 1;
  progress = 0;
  attacks = FREE_ATTACKS;
  bought = 0;
  result: Values<wire.M_WORLD_GOAL_BATTLE_RESULT> = {};
}

const state = (game: Game) => game.state(WorldGoals);
/**
 * Undefined once `id` has passed the last row, which means that no goal is left.
 */
const goal = (game: Game) => GOALS[state(game).id];
/**
 * False for a goal that is complete but not yet claimed, so deeds and attacks in between count for
 * nothing, not even for the next goal.
 */
const isAt = (game: Game, type: number) => goal(game)?.type === type && !isComplete(game);
const isComplete = (game: Game) => !!goal(game) && state(game).progress >= total(game);

/**
 * What `progress` has to reach: the boss's troops, the number of monsters in the row, or 1 for any
 * other goal and when no goal is left.
 */
function total(game: Game): number {
  const row = goal(game);
  if (row?.type === WORLDGOAL_TYPE.WORLD_BOSS) return BOSS_HP;
  return row?.type === WORLDGOAL_TYPE.MONSTER ? row.para[0] : 1;
}

const recordOf = (game: Game) => ({
  targetId: state(game).id,
  progress: state(game).progress,
  totalProgress: total(game),
  states: isComplete(game) ? WorldGoalState.CLAIMABLE : WorldGoalState.PURSUED,
  finishCampId: isComplete(game) ? game.player.camp.value : 0,
});

const tellAll = (game: Game) =>
  game.send(wire.M_WORLD_GOAL_MY_INFO, {
    ...recordOf(game),
    bossLeftTimes: state(game).attacks,
    bossBuyTimes: state(game).bought,
  });

/**
 * While another goal is pursued the boss is shown with full troops, because `progress` then counts
 * something else.
 */
function tellBoss(game: Game): void {
  const damage = goal(game)?.type === WORLDGOAL_TYPE.WORLD_BOSS ? state(game).progress : 0;
  game.send(wire.M_WORLD_GOAL_BOSS_INFO, { leftHp: BOSS_HP - damage, totalHp: BOSS_HP });
}

function advance(game: Game, by: number): void {
  // Capped at the total: 250000 and another 100000 make 300000 for the boss.
  state(game).progress = Math.min(total(game), state(game).progress + by);
  game.send(wire.M_WORLD_GOAL_UPDATE, recordOf(game));
}

function begin(game: Game, id: number): void {
  Object.assign(state(game), { id, progress: 0 });
  // No row means that the last goal is done. The capital area then leaves both sets of closed
  // areas, and the client is told of the areas.
  if (!goal(game)) {
    const { lockedAreas, barredAreas } = game.state(WorldMap);
    for (const areas of [lockedAreas, barredAreas]) areas.delete(CAPITAL_AREA);
    tellAreas(game);
  }
  game.send(wire.M_WORLD_GOAL_UPDATE, recordOf(game));
}

function answerAward(game: Game, { targetId }: wire.C_WORLD_GOAL_AWARD): void {
  // `begin` moves the id on after an award, so asking twice for the same goal is refused here.
  need(targetId.value === state(game).id, Refused.CLAIMED);
  need(isComplete(game), Refused.NOT_MET);
  const { award, double_prize } = need(goal(game));
  addItems(
    game,
    award.map(({ tid, num }) => ({ tid, count: double_prize ? 2 * num : num })),
  );
  // The next goal begins only when the award is claimed, not when the goal is completed.
  begin(game, state(game).id + 1);
}

function answerBuyTimes(game: Game): void {
  const { WORLDGOAL_BUY_TIMES, WORLDGOAL_BUY_PRICE, WORLDGOAL_BUY_ADD_PRICE } = SystemItemType;
  need(isAt(game, WORLDGOAL_TYPE.WORLD_BOSS), Refused.GONE);
  need(state(game).bought < parameter(WORLDGOAL_BUY_TIMES), TEXT_NONE_TO_BUY);
  // The price rises with the attacks bought since the last reset. If the base were 50 and the step
  // 20, the third would cost 90. It must be worked out before `bought` goes up.
  const count = parameter(WORLDGOAL_BUY_PRICE) + state(game).bought * parameter(WORLDGOAL_BUY_ADD_PRICE);
  charge(game, [{ tid: MoneyId.GOLD_COIN, count }]);
  state(game).bought++;
  state(game).attacks++;
  tellAll(game);
}

function answerBossBattle(game: Game, { embattleId }: wire.C_WORLD_GOAL_BOSS_BATTLE): void {
  need(isAt(game, WORLDGOAL_TYPE.WORLD_BOSS), Refused.GONE);
  need(state(game).attacks > 0, Refused.NO_MORE_TODAY);
  const team = sideOfTeam(game, embattleId.value);
  // An empty team is refused before the attack is used up.
  need(team.fighters.length, TEXT_EMPTY_TEAM);
  const level = game.player.mainCityLv.value;
  // The boss and its guards have the level of the player's main city, so they grow along with it.
  const enemies = [need(goal(game)).para[0], ...BOSS_GUARDS].map((heroId) => ({ heroId, level, strength: 0.7 }));
  const outcome = fightOut(game, team, sideOfRows(game, enemies));
  // Only the share of troops that the enemies lost counts, not who won. Losses of 0.5 make 50000
  // damage, and 6000 each of food and wood below.
  const damage = Math.ceil(MOST_DAMAGE * outcome.defenders.losses);
  const itemList = [MoneyId.FOOD, MoneyId.WOOD].map((tid) => ({ tid, count: 1000 + Math.round(damage / 10) }));
  state(game).attacks--;
  game.send(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_WORLDGOAL_BOSS));
  addItems(game, itemList);
  // `trainHero` runs here once for each fighter, and what it returns is kept with the items.
  // Answering C_WORLD_GOAL_BATTLE_RESULT just repeats this record, without training anybody again.
  state(game).result = { itemList, heroList: team.fighters.map(({ heroId }) => trainHero(game, heroId, HERO_EXP)) };
  // This comes before the two messages below, since both report the new progress or what is left
  // of the boss.
  advance(game, damage);
  tellAll(game);
  tellBoss(game);
}

const module = '天下大势';

export default function worldGoal(game: Game): void {
  game.onEnter(() => tellAll(game));
  game.onNewDay(() => {
    // Attacks that were left or bought don't carry over, and the price is back at its base.
    Object.assign(state(game), { attacks: FREE_ATTACKS, bought: 0 });
    tellAll(game);
  });
  // The armies report this deed in targets.answers.ts when they win against a monster.
  onDeed(
    game,
    ({ kind, count }) => kind === 'beatMonster' && isAt(game, WORLDGOAL_TYPE.MONSTER) && advance(game, count),
  );
  // The total of such a goal is 1, so a single city completes it.
  onDeed(game, ({ kind }) => kind === 'takeCity' && isAt(game, WORLDGOAL_TYPE.CITY) && advance(game, 1));

  game.on(wire.C_WORLD_GOAL_BOSS_INFO, () => tellBoss(game));
  game.on(wire.C_WORLD_GOAL_BATTLE_RESULT, () => game.send(wire.M_WORLD_GOAL_BATTLE_RESULT, state(game).result));
  game.on(wire.C_WORLD_GOAL_AWARD, (command) => answerAward(game, command));
  game.on(wire.C_WORLD_GOAL_BUY_TIMES, () => answerBuyTimes(game));
  game.on(wire.C_WORLD_GOAL_BOSS_BATTLE, (command) => answerBossBattle(game, command));
  // Number 4 has no row, so `begin` takes the branch that opens the capital area.
  game.onGm({ module, desc: '开始某个目标，4 为全部完成', cmd: 'world goal 编号', example: 'world goal 3' }, (id) =>
    begin(game, id),
  );
  // This fills up the progress only. The award still has to be claimed before the next goal
  // begins.
  game.onGm({ module, desc: '完成当前目标', cmd: 'finish goal', example: 'finish goal' }, () =>
    advance(game, total(game)),
  );
}
