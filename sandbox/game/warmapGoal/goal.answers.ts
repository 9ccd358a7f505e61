// The world goals. The player stands for the whole server: what he does completes them.
import { CAPITAL_AREA } from '#content/features/warmap/land';
import { rowsOf } from '#content/tables';
import { SystemItemType } from '#core/config/SystemItemType';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { WORLDGOAL_TYPE, type WorldGoalRow, WorldGoalState } from '#warmap/goal/constants';
import * as wire from '#warmap/goal/messages';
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
const TEXT_NONE_TO_BUY = 1000327;
const FREE_ATTACKS = 2;
/** An attack that routs his army takes a third of it, so the last one has to be bought or waited for. */
const BOSS_HP = 300000;
const MOST_DAMAGE = 100000;
const HERO_EXP = 500;
const BOSS_GUARDS = [4001, 4003];

export class WorldGoals {
  id = 1;
  progress = 0;
  attacks = FREE_ATTACKS;
  bought = 0;
  result: Values<wire.M_WORLD_GOAL_BATTLE_RESULT> = {};
}

export default function worldGoal(game: Game): void {
  const state = () => game.state(WorldGoals);
  const goal = () => GOALS[state().id];
  const isAt = (type: number) => goal()?.type === type && !isComplete();
  const isComplete = () => !!goal() && state().progress >= total();

  function total(): number {
    const row = goal();
    if (row?.type === WORLDGOAL_TYPE.WORLD_BOSS) return BOSS_HP;
    return row?.type === WORLDGOAL_TYPE.MONSTER ? row.para[0] : 1;
  }

  const recordOf = () => ({
    targetId: state().id,
    progress: state().progress,
    totalProgress: total(),
    states: isComplete() ? WorldGoalState.CLAIMABLE : WorldGoalState.PURSUED,
    finishCampId: isComplete() ? game.player.camp.value : 0,
  });
  const tellAll = () =>
    game.send(wire.M_WORLD_GOAL_MY_INFO, {
      ...recordOf(),
      bossLeftTimes: state().attacks,
      bossBuyTimes: state().bought,
    });

  function tellBoss(): void {
    const damage = goal()?.type === WORLDGOAL_TYPE.WORLD_BOSS ? state().progress : 0;
    game.send(wire.M_WORLD_GOAL_BOSS_INFO, { leftHp: BOSS_HP - damage, totalHp: BOSS_HP });
  }

  function advance(by: number): void {
    state().progress = Math.min(total(), state().progress + by);
    game.send(wire.M_WORLD_GOAL_UPDATE, recordOf());
  }

  function begin(id: number): void {
    Object.assign(state(), { id, progress: 0 });
    if (!goal()) {
      const { lockedAreas, barredAreas } = game.state(WorldMap);
      for (const areas of [lockedAreas, barredAreas]) areas.delete(CAPITAL_AREA);
      tellAreas(game);
    }
    game.send(wire.M_WORLD_GOAL_UPDATE, recordOf());
  }

  game.onEnter(tellAll);
  game.onNewDay(() => {
    Object.assign(state(), { attacks: FREE_ATTACKS, bought: 0 });
    tellAll();
  });
  onDeed(game, ({ kind, count }) => kind === 'beatMonster' && isAt(WORLDGOAL_TYPE.MONSTER) && advance(count));
  onDeed(game, ({ kind }) => kind === 'takeCity' && isAt(WORLDGOAL_TYPE.CITY) && advance(1));

  game.on(wire.C_WORLD_GOAL_BOSS_INFO, tellBoss);
  game.on(wire.C_WORLD_GOAL_BATTLE_RESULT, () => game.send(wire.M_WORLD_GOAL_BATTLE_RESULT, state().result));

  game.on(wire.C_WORLD_GOAL_AWARD, ({ targetId }) => {
    need(targetId.value === state().id, Refused.CLAIMED);
    need(isComplete(), Refused.NOT_MET);
    const { award, double_prize } = need(goal());
    addItems(
      game,
      award.map(({ tid, num }) => ({ tid, count: double_prize ? 2 * num : num })),
    );
    begin(state().id + 1);
  });

  game.on(wire.C_WORLD_GOAL_BUY_TIMES, () => {
    const { WORLDGOAL_BUY_TIMES, WORLDGOAL_BUY_PRICE, WORLDGOAL_BUY_ADD_PRICE } = SystemItemType;
    need(isAt(WORLDGOAL_TYPE.WORLD_BOSS), Refused.GONE);
    need(state().bought < parameter(WORLDGOAL_BUY_TIMES), TEXT_NONE_TO_BUY);
    const count = parameter(WORLDGOAL_BUY_PRICE) + state().bought * parameter(WORLDGOAL_BUY_ADD_PRICE);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count }]);
    state().bought++;
    state().attacks++;
    tellAll();
  });

  game.on(wire.C_WORLD_GOAL_BOSS_BATTLE, ({ embattleId }) => {
    need(isAt(WORLDGOAL_TYPE.WORLD_BOSS), Refused.GONE);
    need(state().attacks > 0, Refused.NO_MORE_TODAY);
    const team = sideOfTeam(game, embattleId.value);
    need(team.fighters.length, TEXT_EMPTY_TEAM);
    const level = game.player.mainCityLv.value;
    const enemies = [need(goal()).para[0], ...BOSS_GUARDS].map((heroId) => ({ heroId, level, strength: 0.7 }));
    const outcome = fightOut(game, team, sideOfRows(game, enemies));
    const damage = Math.ceil(MOST_DAMAGE * outcome.defenders.losses);
    const itemList = [MoneyId.FOOD, MoneyId.WOOD].map((tid) => ({ tid, count: 1000 + Math.round(damage / 10) }));
    state().attacks--;
    game.send(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_WORLDGOAL_BOSS));
    addItems(game, itemList);
    state().result = { itemList, heroList: team.fighters.map(({ heroId }) => trainHero(game, heroId, HERO_EXP)) };
    advance(damage);
    tellAll();
    tellBoss();
  });

  const module = '天下大势';
  game.onGm({ module, desc: '开始某个目标，4 为全部完成', cmd: 'world goal 编号', example: 'world goal 3' }, begin);
  game.onGm({ module, desc: '完成当前目标', cmd: 'finish goal', example: 'finish goal' }, () => advance(total()));
}
