/*
 * Runs the daily dungeons, which are grouped in types that share a number of attempts a day. An
 * attack and a sweep make the same checks of access and attempts, and both end in `win`, which
 * counts the attempt, marks the dungeon as passed, reports the deed and pays. Further attempts can
 * be bought for gold coins up to a limit set by the VIP level. The attempts start afresh each day,
 * while the passed dungeons stay.
 */
import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_NO_ATTEMPTS } from '#core/text/words';
import { FightType } from '#fight/data/enums';
import type { DailyDupCfgVo, DailyDupCostCfgVo } from '#pve/dailyDup/DailyDupManger';
import * as wire from '#pve/dailyDup/messages';
import type { Start } from '../../Account';
import { charge } from '../bag/items';
import type { EnemyRow } from '../battle/sides';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import { fightStage, pay, unitsOf } from '../stage/stages';
import { sum } from '../sum';

declare module '../deeds' {
  interface DeedKinds {
    dailyDungeon: 'wins and sweeps in the daily dungeons, of the type';
  }
}

const DUNGEONS = rowsOf<DailyDupCfgVo & { enemies: EnemyRow[] }>('dailyDup');
const COSTS = rowsOf<DailyDupCostCfgVo>('dailyDupCost');
const VIP = rowsOf<{ dup_buy_time: number }>('vip');
const IDS = Object.keys(DUNGEONS).map(Number);
const TYPES = Object.keys(COSTS).map(Number);
const MODE = { team: EmbattleId.DAILY_DUP, type: FightType.FIGHT_DAILY_DUP };

class DailyDungeons {
  readonly passed: Set<number>;
  /** By the dungeon's type, like `bought`. */
  used: Record<number, number | undefined> = {};
  bought: Record<number, number | undefined> = {};

  constructor(start: Start) {
    // A late start has the first dungeons of each type behind it: the last two digits are the
    // place within the type, so 203 is passed and 204 isn't.
    this.passed = new Set(start === 'late' ? IDS.filter((id) => id % 100 <= 3) : []);
  }
}

export default function dailyDup(game: Game): void {
  const state = () => game.state(DailyDungeons);
  // A type opens with its first dungeon, so type 2 looks at dungeon 201. Without such a row the
  // type counts as open.
  const isOpen = (type: number) => game.player.mainCityLv.value >= (DUNGEONS[type * 100 + 1]?.needlv ?? 0);
  // With 2 free attempts, 1 extra for VIPs, 1 bought and 3 used, 1 is left. The extra is the same
  // for every VIP level above 0.
  const leftOf = (type: number) => {
    const { free_count, vip_add_count } = need(COSTS[type], Refused.GONE);
    const { bought, used } = state();
    return free_count + (game.player.vipLevel.value ? vip_add_count : 0) + (bought[type] ?? 0) - (used[type] ?? 0);
  };
  const infoOf = (dupType: number) => ({
    dupType,
    useTimes: state().used[dupType] ?? 0,
    buyTimes: state().bought[dupType] ?? 0,
    passIdList: [...state().passed].filter((id) => DUNGEONS[id]?.type === dupType),
  });
  const tellAll = () => game.send(wire.M_DAILY_DUP_LIST, { list: TYPES.map(infoOf) });
  // The one place that checks whether a dungeon exists, the city's level is high enough and the
  // preceding dungeon is passed. The preview, the attack, the sweep and `win` all rely on it.
  const dungeonOf = (id: number) => {
    const dungeon = need(DUNGEONS[id], Refused.GONE);
    need(game.player.mainCityLv.value >= dungeon.needlv, Refused.LEVEL);
    need(!dungeon.pre_id || state().passed.has(dungeon.pre_id), Refused.NOT_MET);
    return dungeon;
  };
  const win = (id: number) => {
    const { type, award } = dungeonOf(id);
    // The attempt is counted here and not when an attack begins. It comes before the update, which
    // would otherwise show the old number.
    state().used[type] = (state().used[type] ?? 0) + 1;
    state().passed.add(id);
    game.send(wire.M_DAILY_DUP_UPDATE, { info: infoOf(type) });
    reportDeed(game, 'dailyDungeon', { of: type });
    return { dupType: type, dupId: id, awardList: pay(game, award) };
  };

  // Adds up the attempts left in the open types only, so types that are still locked don't show up
  // as something to play.
  countPlay(game, SystemIconID.DAILY_DUP, () => sum(TYPES.filter(isOpen), leftOf));
  game.onEnter(tellAll);
  game.onNewDay(() => {
    // `passed` is left out on purpose, since sweeps and later dungeons depend on it.
    Object.assign(state(), { used: {}, bought: {} });
    tellAll();
  });

  game.on(wire.C_DAILY_DUP_DATA, ({ dupId: { value: dupId } }) =>
    game.send(wire.M_DAILY_DUP_DATA, { dupId, heroList: unitsOf(game, dungeonOf(dupId).enemies) }),
  );

  game.on(wire.C_DAILY_DUP_ATTACK, ({ dupId: { value: dupId } }) => {
    const { type, enemies } = dungeonOf(dupId);
    need(leftOf(type) > 0, TEXT_NO_ATTEMPTS);
    fightStage(game, MODE, enemies, () =>
      game.send(wire.M_DAILY_DUP_REPORT, { dupId, awardList: win(dupId).awardList }),
    );
  });

  game.on(wire.C_DAILY_DUP_SWEEP, ({ dupId: { value: dupId } }) => {
    // A dungeon can be swept only after it has been won once, or if a late start counts it as
    // passed.
    need(state().passed.has(dupId), Refused.NOT_MET);
    need(leftOf(dungeonOf(dupId).type) > 0, TEXT_NO_ATTEMPTS);
    game.send(wire.M_DAILY_DUP_SWEEP, { ...win(dupId), num: 1 });
  });

  game.on(wire.C_DAILY_DUP_BUY, ({ dupType: { value: type } }) => {
    const prices = need(COSTS[type], Refused.GONE).buy_cost;
    const bought = state().bought[type] ?? 0;
    need(isOpen(type), Refused.LEVEL);
    // A VIP level without a row allows no purchases at all.
    need(bought < (VIP[game.player.vipLevel.value]?.dup_buy_time ?? 0), Refused.NO_MORE_TODAY);
    // The price rises with each purchase and stays at the last one in the list. With two prices,
    // the fourth purchase has `bought` at 3 and still takes index 1.
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: prices[Math.min(bought, prices.length - 1)] }]);
    state().bought[type] = bought + 1;
    game.send(wire.M_DAILY_DUP_UPDATE, { info: infoOf(type) });
  });
}
