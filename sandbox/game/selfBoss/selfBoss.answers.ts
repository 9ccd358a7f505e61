/*
 * Serves the fights against the personal bosses of the `selfBoss` table. A request passes through
 * `bossOf`, which refuses an unknown id or a boss above the city's level, and then through the
 * checks on attempts. A sweep goes straight to `win`; a real fight gets there only if its outcome
 * is a victory. All handlers share one `SelfBosses` state, and `tell` sends it again after each
 * change.
 */
import { rowsOf } from '#content/tables';
import { SystemItemType } from '#core/config/SystemItemType';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_NO_ATTEMPTS, TEXT_NO_FIGHTERS } from '#core/text/words';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import type { AmountCell } from '#items/prop/amounts';
import * as wire from '#pve/selfBoss/messages';
import { TEXT_NOT_PASSED } from '#pve/tower/texts';
import type { Start } from '../../Account';
import { charge } from '../bag/items';
import { liveFight } from '../battle/makeBattle';
import { type EnemyRow, fightOut, sideOfRows, sideOfTeam } from '../battle/sides';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import { pay, unitsOf } from '../stage/stages';

declare module '../deeds' {
  interface DeedKinds {
    selfBossWin: 'wins and sweeps, of the personal boss';
  }
}

const BOSSES = rowsOf<{ lvl: number; award: AmountCell[]; enemies: EnemyRow[] }>('selfBoss');
const ATTEMPTS = 3;

class SelfBosses {
  readonly beaten: Set<number>;
  /**
   * Rises in `win` alone, so a lost fight costs no attempt.
   */
  used = 0;
  bought = 0;

  constructor(start: Start) {
    // A late start has bosses 1 and 2 beaten already, so they can be swept without a first fight.
    this.beaten = new Set(start === 'late' ? [1, 2] : []);
  }

  get left(): number {
    // With 2 attempts bought and 4 used, 3 + 2 - 4 leaves 1.
    return ATTEMPTS + this.bought - this.used;
  }
}

export default function selfBoss(game: Game): void {
  const bosses = () => game.state(SelfBosses);
  const purchases = () => parameter(SystemItemType.SELFBOSS_BUY_TIMES);
  const bossOf = (id: number) => {
    const boss = need(BOSSES[id], Refused.GONE);
    need(boss.lvl <= game.player.mainCityLv.value, Refused.NOT_MET);
    return boss;
  };
  const tell = () => {
    const { left, bought, beaten } = bosses();
    game.send(wire.M_MINE_BOSS_TIMES, {
      leftTimes: left,
      totalTimes: ATTEMPTS,
      curBuyTimes: bought,
      maxBuyTimes: purchases(),
      passBossList: [...beaten],
    });
  };

  countPlay(game, SystemIconID.SELF_BOSS, () => bosses().left);
  game.on(wire.C_MINE_BOSS_TIMES, tell);
  game.onNewDay(() => {
    // `beaten` is left as it is, so a boss beaten once stays open to sweeps on later days.
    bosses().used = bosses().bought = 0;
    tell();
  });

  game.on(wire.C_MINE_BOSS_VIEW, ({ id: { value: bossId } }) => {
    const units = unitsOf(game, bossOf(bossId).enemies);
    const heroList = units.map(({ heroId, fight, heroLv }) => ({ heroId, fighting: fight, lv: heroLv }));
    game.send(wire.M_MINE_BOSS_BATTLE, { bossId, heroList });
  });

  game.on(wire.C_MINE_BOSS_BATTLE, ({ bossId: { value: id }, battleId, isSweep: { value: isSweep } }) => {
    const { award, enemies } = bossOf(id);
    const state = bosses();
    need(state.left > 0, TEXT_NO_ATTEMPTS);
    need(!isSweep || state.beaten.has(id), TEXT_NOT_PASSED);
    // Shared by sweeps and fights. The attempt is counted before `tell`, so the numbers sent
    // include it.
    const win = () => {
      state.used++;
      state.beaten.add(id);
      game.send(wire.M_MINE_BOSS_REPORT, { isSweep, battleId: id, prizeList: pay(game, award) });
      tell();
      reportDeed(game, 'selfBossWin', { of: id });
    };
    if (isSweep) return win();
    const side = sideOfTeam(game, battleId.value);
    need(side.fighters.length, TEXT_NO_FIGHTERS);
    const outcome = fightOut(game, side, sideOfRows(game, enemies));
    // The prizes go out before the fight's message, as in `fightStage`, because the client must
    // know them before it shows the fight.
    if (outcome.isWin) win();
    game.send(M_CITY_ATTACK, { ...liveFight(outcome, FightType.FIGHT_SELFBOSS), defHeadPic: id });
  });

  game.on(wire.C_MINE_BOSS_BUY_TIMES, ({ times: { value: times } }) => {
    const state = bosses();
    need(times > 0 && state.bought + times <= purchases(), Refused.NO_MORE_TODAY);
    // Each attempt costs one step more than the one before, and this is the average rise over the
    // whole purchase. With 1 bought and 3 wanted, the rises are 1, 2 and 3 steps; 1 + (3 - 1) / 2
    // gives their average of 2, which is then multiplied by 3 along with the base price.
    const rise = (state.bought + (times - 1) / 2) * parameter(SystemItemType.SELFBOSS_BUY_ADD_PRICE);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: times * (parameter(SystemItemType.SELFBOSS_BUY_PRICE) + rise) }]);
    state.bought += times;
    tell();
  });
}
