import { rowsOf } from '#content/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import type { CampBattleConfigVo } from '#pve/campBattle/CampBattleManager';
import { CAMP_TEAMS } from '#pve/campBattle/campTeams';
import * as wire from '#pve/campBattle/messages';
import type { Start } from '../../Account';
import { charge } from '../bag/items';
import type { EnemyRow } from '../battle/sides';
import { rankAmongRivals, shareOf } from '../chart/ranking';
import { placeRecord } from '../contest/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import { fightStage, pay, StageAwards, unitsOf } from '../stage/stages';

declare module '../deeds' {
  interface DeedKinds {
    campBattle: 'wins and sweeps in the camp battle, of the camp';
  }
}

const DUNGEONS = rowsOf<CampBattleConfigVo & { enemies: EnemyRow[] }>('campBattle');
const IDS = Object.keys(DUNGEONS).map(Number);
const FREE = 5;
const PURCHASES = 5;
const PRICES = [20, 40, 60];
const TEXT_NO_ATTEMPTS = 14105;

class CampBattles {
  readonly passed: Set<number>;
  readonly awards = new StageAwards(rowsOf('campBattleStageAward'));
  used = 0;
  bought = 0;

  constructor(start: Start) {
    this.passed = new Set(start === 'late' ? IDS.filter((id) => id % 1000 <= 3) : []);
    this.awards.takeAll(this.passed.size);
  }

  get left(): number {
    return FREE + this.bought - this.used;
  }
}

export default function campBattle(game: Game): void {
  const state = () => game.state(CampBattles);
  const tellAwards = () =>
    game.send(wire.M_CAMP_BATTLE_STAGE_AWARD, { list: state().awards.statesAt(state().passed.size) });
  const tell = () => {
    const { bought: buyCount, used: useCount, passed } = state();
    const rules = { freeCount: FREE, maxBuyCount: PURCHASES, buyCost: PRICES };
    game.send(wire.M_CAMP_BATTLE_INFO, { ...rules, buyCount, useCount, passIdList: [...passed] });
    tellAwards();
  };
  const dungeonOf = (id: number) => {
    const dungeon = need(DUNGEONS[id], Refused.GONE);
    need(!dungeon.pre_id || state().passed.has(dungeon.pre_id), Refused.NOT_MET);
    return dungeon;
  };
  const win = (battleId: number) => {
    const { type, first_award, award } = dungeonOf(battleId);
    const isFirst = !state().passed.has(battleId);
    game.send(wire.M_CAMP_BATTLE_UPDATE, { useCount: ++state().used });
    if (isFirst) {
      state().passed.add(battleId);
      game.send(wire.M_CAMP_BATTLE_PASS_UPDATE, { battleId });
      tellAwards();
    }
    reportDeed(game, 'campBattle', { of: type });
    return pay(game, isFirst ? first_award : award);
  };

  countPlay(game, SystemIconID.CAMP_BATTLE, () => state().left);
  game.onEnter(tell);
  game.onNewDay(() => {
    state().used = state().bought = 0;
    tell();
  });

  game.on(wire.C_CAMP_BATTLE_DATA, ({ battleId: { value: battleId } }) => {
    const { type, enemies } = dungeonOf(battleId);
    game.send(wire.M_CAMP_BATTLE_DATA, { battleType: type, battleId, heroList: unitsOf(game, enemies) });
  });

  game.on(wire.C_CAMP_BATTLE_ATTACK, ({ battleId: { value: battleId } }) => {
    const { type, enemies } = dungeonOf(battleId);
    need(state().left > 0, TEXT_NO_ATTEMPTS);
    fightStage(game, { team: CAMP_TEAMS[type], type: FightType.FIGHT_CAMP_BATTLE }, enemies, () =>
      game.send(wire.M_CAMP_BATTLE_REPORT, { battleId, awardList: win(battleId) }),
    );
  });

  game.on(wire.C_CAMP_BATTLE_SWEEP, ({ battleType, battleId: { value: battleId } }) => {
    need(state().passed.has(battleId), Refused.NOT_MET);
    need(state().left > 0, TEXT_NO_ATTEMPTS);
    game.send(wire.M_CAMP_BATTLE_SWEEP, { battleType: battleType.value, battleId, num: 1, awardList: win(battleId) });
  });

  game.on(wire.C_CAMP_BATTLE_BUY_COUNT, ({ times: { value: times } }) => {
    const { bought } = state();
    need(times > 0 && bought + times <= PURCHASES, Refused.NO_MORE_TODAY);
    const priceOf = (_: unknown, n: number) => ({
      tid: MoneyId.GOLD_COIN,
      count: PRICES[Math.min(bought + n, PRICES.length - 1)],
    });
    charge(game, Array.from({ length: times }, priceOf));
    state().bought += times;
    game.send(wire.M_CAMP_BATTLE_BUY_COUNT, { buyCount: state().bought });
  });

  game.on(wire.C_CAMP_BATTLE_STAGE_AWARD_GET, ({ id }) => {
    state().awards.claim(game, id.value, state().passed.size);
    tellAwards();
  });

  game.on(wire.C_CAMP_BATTLE_RANK, () => {
    const { rows, ownPlace } = rankAmongRivals(game, {
      own: state().passed.size,
      of: (rival) => shareOf(game, rival, IDS.length),
    });
    const rankList = rows.map((row) => ({
      ...placeRecord(game, row, row.place, row.value),
      floor: row.value,
    }));
    game.send(wire.M_CAMP_BATTLE_RANK, { myRank: ownPlace, rankList });
  });
}
