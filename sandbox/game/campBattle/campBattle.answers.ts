/*
 * Lets the player fight or sweep the dungeons of the camp battle within a daily number of
 * attempts. CampBattles holds the attempts used and bought, the dungeons passed and the awards for
 * their number. Both a won fight and a sweep go through win, which spends the attempt, pays the
 * award and reports the deed. A new day resets the attempts but leaves the passed dungeons.
 */
import { rowsOf } from '#content/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_NO_ATTEMPTS } from '#core/text/words';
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
/**
 * The last price holds for the purchases beyond the list, so the five of a day cost 20, 40, 60, 60
 * and 60.
 */
const PRICES = [20, 40, 60];

class CampBattles {
  readonly passed: Set<number>;
  readonly awards = new StageAwards(rowsOf('campBattleStageAward'));
  used = 0;
  bought = 0;

  constructor(start: Start) {
    // A late start has passed the dungeons whose last three digits are at most 3: an id of 2003
    // would count as passed, 2004 not.
    this.passed = new Set(start === 'late' ? IDS.filter((id) => id % 1000 <= 3) : []);
    this.awards.takeAll(this.passed.size);
  }

  get left(): number {
    // With 5 free, 2 bought and 6 used, 1 is left.
    return FREE + this.bought - this.used;
  }
}

const state = (game: Game) => game.state(CampBattles);
const tellAwards = (game: Game) =>
  game.send(wire.M_CAMP_BATTLE_STAGE_AWARD, { list: state(game).awards.statesAt(state(game).passed.size) });

function tell(game: Game): void {
  const { bought: buyCount, used: useCount, passed } = state(game);
  const rules = { freeCount: FREE, maxBuyCount: PURCHASES, buyCost: PRICES };
  game.send(wire.M_CAMP_BATTLE_INFO, { ...rules, buyCount, useCount, passIdList: [...passed] });
  tellAwards(game);
}

/**
 * Refuses an unknown dungeon and one whose pre_id hasn't been passed, so callers get a dungeon
 * that the player may enter.
 */
function dungeonOf(game: Game, id: number) {
  const dungeon = need(DUNGEONS[id], Refused.GONE);
  need(!dungeon.pre_id || state(game).passed.has(dungeon.pre_id), Refused.NOT_MET);
  return dungeon;
}

function win(game: Game, battleId: number) {
  const { type, first_award, award } = dungeonOf(game, battleId);
  // Read before the id is added below; otherwise the first award would never be paid.
  const isFirst = !state(game).passed.has(battleId);
  // The attempt is spent here and not when the fight begins, so a fight that doesn't lead to win
  // costs none.
  game.send(wire.M_CAMP_BATTLE_UPDATE, { useCount: ++state(game).used });
  if (isFirst) {
    state(game).passed.add(battleId);
    game.send(wire.M_CAMP_BATTLE_PASS_UPDATE, { battleId });
    // The awards depend on the number of dungeons passed, which a repeated win doesn't change.
    tellAwards(game);
  }
  reportDeed(game, 'campBattle', { of: type });
  return pay(game, isFirst ? first_award : award);
}

function answerAttack(game: Game, { battleId: { value: battleId } }: wire.C_CAMP_BATTLE_ATTACK): void {
  const { type, enemies } = dungeonOf(game, battleId);
  need(state(game).left > 0, TEXT_NO_ATTEMPTS);
  // The message's fields are evaluated before it is sent, so the updates from win go out ahead of
  // the report.
  fightStage(game, { team: CAMP_TEAMS[type], type: FightType.FIGHT_CAMP_BATTLE }, enemies, () =>
    game.send(wire.M_CAMP_BATTLE_REPORT, { battleId, awardList: win(game, battleId) }),
  );
}

function answerBuyCount(game: Game, { times: { value: times } }: wire.C_CAMP_BATTLE_BUY_COUNT): void {
  const { bought } = state(game);
  need(times > 0 && bought + times <= PURCHASES, Refused.NO_MORE_TODAY);
  // Here n counts from 0 within this command. With 1 already bought, 3 more cost PRICES[1],
  // PRICES[2] and PRICES[2] again: 40 + 60 + 60 = 160.
  const priceOf = (_: unknown, n: number) => ({
    tid: MoneyId.GOLD_COIN,
    count: PRICES[Math.min(bought + n, PRICES.length - 1)],
  });
  charge(game, Array.from({ length: times }, priceOf));
  state(game).bought += times;
  game.send(wire.M_CAMP_BATTLE_BUY_COUNT, { buyCount: state(game).bought });
}

function answerRank(game: Game): void {
  const { rows, ownPlace } = rankAmongRivals(game, {
    own: state(game).passed.size,
    // The player's own value is a number of passed dungeons, so a rival's value is measured
    // against the total number of dungeons.
    of: (rival) => shareOf(game, rival, IDS.length),
  });
  const rankList = rows.map((row) => ({
    ...placeRecord(game, row, row.place, row.value),
    floor: row.value,
  }));
  game.send(wire.M_CAMP_BATTLE_RANK, { myRank: ownPlace, rankList });
}

export default function campBattle(game: Game): void {
  // Passed as a function, so that the attempts left are worked out from the current state whenever
  // it is called.
  countPlay(game, SystemIconID.CAMP_BATTLE, () => state(game).left);
  game.onEnter(() => tell(game));
  game.onNewDay(() => {
    state(game).used = state(game).bought = 0;
    tell(game);
  });

  game.on(wire.C_CAMP_BATTLE_DATA, ({ battleId: { value: battleId } }) => {
    const { type, enemies } = dungeonOf(game, battleId);
    game.send(wire.M_CAMP_BATTLE_DATA, { battleType: type, battleId, heroList: unitsOf(game, enemies) });
  });

  game.on(wire.C_CAMP_BATTLE_ATTACK, (command) => answerAttack(game, command));

  game.on(wire.C_CAMP_BATTLE_SWEEP, ({ battleType, battleId: { value: battleId } }) => {
    // Since the dungeon has already been passed, win pays the ordinary award here and not the
    // first one.
    need(state(game).passed.has(battleId), Refused.NOT_MET);
    need(state(game).left > 0, TEXT_NO_ATTEMPTS);
    game.send(wire.M_CAMP_BATTLE_SWEEP, {
      battleType: battleType.value,
      battleId,
      num: 1,
      awardList: win(game, battleId),
    });
  });

  game.on(wire.C_CAMP_BATTLE_BUY_COUNT, (command) => answerBuyCount(game, command));

  game.on(wire.C_CAMP_BATTLE_STAGE_AWARD_GET, ({ id }) => {
    // A newly passed dungeon isn't reported to StageAwards by win, so the current number is handed
    // over with the claim.
    state(game).awards.claim(game, id.value, state(game).passed.size);
    tellAwards(game);
  });

  game.on(wire.C_CAMP_BATTLE_RANK, () => answerRank(game));
}
