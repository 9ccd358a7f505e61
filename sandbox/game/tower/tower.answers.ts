/*
 * Runs the tower, whose floors are passed one after another and can be repeated for a limited
 * number of attempts a day. Tower holds the player's progress, attempts and best wins. A battle or
 * sweep goes through `answerBattle`, which updates that state, pays, and has `tell` send it again
 * along with the followers' messages. Rivals' progress is not stored here but derived from their
 * share of the floors.
 */
import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_NO_ATTEMPTS } from '#core/text/words';
import { FightType } from '#fight/data/enums';
import type { AmountCell } from '#items/prop/amounts';
import * as wire from '#pve/tower/messages';
import { TEXT_NOT_PASSED, TEXT_TOO_HIGH } from '#pve/tower/texts';
import type { Start } from '../../Account';
import { charge } from '../bag/items';
import { makeBattle, type Outcome } from '../battle/makeBattle';
import { keepReplay } from '../battle/replays';
import { type EnemyRow, sideOfRival, sideOfRows } from '../battle/sides';
import { lookOf, playerAsRival, rankAmongRivals, shareOf } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { fightStage, pay, StageAwards, unitsOf } from '../stage/stages';

/**
 * Known to the type checker alone. The floor travels in the deed's `of`, so a listener can tell
 * the floors apart.
 */
declare module '../deeds' {
  interface DeedKinds {
    towerWin: 'wins and sweeps in the tower, of the floor';
  }
}

const FLOORS = rowsOf<{ first_award: AmountCell[]; award: AmountCell[]; enemies: EnemyRow[] }>('towerFloor');
/**
 * The number of rows serves as the highest floor, so the table must number its floors from 1
 * without gaps.
 */
const TOP = Object.keys(FLOORS).length;
const MODE = { team: EmbattleId.THOUSAND_FLOORS_TOWER, type: FightType.FIGHT_THOUSAND_FLOORS_TOWER };
const ATTEMPTS = 3;
const PURCHASES = 5;

interface Pass {
  readonly player: Rival;
  readonly fight: number;
  readonly outcome: Outcome;
}

/**
 * `used` and `bought` belong to the day and are reset together; the floor, the awards and the
 * passes last.
 */
export class Tower {
  passFloor: number;
  used = 0;
  bought = 0;
  readonly awards = new StageAwards(rowsOf('towerStageAward'));
  /** For each floor the player's win with the least power. */
  readonly passes = new Map<number, Pass>();

  constructor(start: Start) {
    this.passFloor = { new: 0, middle: 4, late: 29 }[start];
    this.awards.takeAll(this.passFloor);
  }

  /**
   * Derived, so it cannot disagree with its parts: with 2 bought and 4 used, 3 + 2 - 4 leaves 1.
   */
  get left(): number {
    return ATTEMPTS + this.bought - this.used;
  }
}

/** The weakest rival who wins the floor; the same every time. */
function rivalPass(game: Game, floor: number, enemies: readonly EnemyRow[]): Pass | null {
  const guards = sideOfRows(game, enemies);
  // The search returns at the first win, so the result is the weakest winner only as long as the
  // world lists its rivals from strong to weak. The copy keeps `reverse` from turning that shared
  // list around.
  for (const player of [...game.world.rivals].reverse()) {
    // A rival who has not climbed this high is passed over without a battle, even if he could win
    // it.
    if (shareOf(game, player, TOP) < floor) continue;
    const side = sideOfRival(game, player);
    const outcome = makeBattle(side, guards, floor);
    if (outcome.isWin) return { player, fight: side.fight ?? 0, outcome };
  }
  return null;
}

/** Messages that the client combines with the tower's state, so they are sent after it. */
export class TowerFollowers {
  /**
   * `tell` calls these in the order of the list each time it has sent the state.
   */
  readonly all: (() => void)[] = [];
}

const towerOf = (game: Game) => game.state(Tower);

/**
 * Allows the floors already passed and the next one. Numbers without a row are refused as well,
 * such as 0, or the one after the top once everything is passed.
 */
function floorOf(game: Game, floor: number) {
  need(floor <= towerOf(game).passFloor + 1, TEXT_TOO_HIGH);
  return need(FLOORS[floor], Refused.GONE);
}

function tell(game: Game): void {
  const { passFloor, left, bought, awards } = towerOf(game);
  game.send(wire.M_THOUSAND_FLOORS_TOWER_MY_INFO, {
    passFloor,
    maxFloor: TOP,
    remainTimes: left,
    maxTimes: ATTEMPTS,
    buyTimes: bought,
    maxBuyTimes: PURCHASES,
    stageAwardList: awards.statesAt(passFloor).map(({ id, state }) => ({ stage: id, state })),
  });
  for (const follow of game.rules(TowerFollowers).all) follow();
}

function answerFloorInfo(game: Game, { floor: { value: floor } }: wire.C_THOUSAND_FLOORS_TOWER_FLOOR_INFO): void {
  const { enemies } = floorOf(game, floor);
  const own = towerOf(game).passes.get(floor);
  const rival = rivalPass(game, floor, enemies);
  // The player's own win is shown if it took strictly less power than the rival's; on a tie the
  // rival is shown.
  const best = own && (!rival || own.fight < rival.fight) ? own : rival;
  const replayOf = ({ outcome }: Pass) => keepReplay(game, MODE.type, [outcome]);
  const { id: playerId, name: playerName, headPic: avatar, vipLevel, camp } = best?.player ?? {};
  // If nobody has passed the floor, `minFightPlayer` is empty. Without a win of his own, spreading
  // `own` adds no fields.
  game.send(wire.M_THOUSAND_FLOORS_TOWER_FLOOR_INFO, {
    floor,
    deployMonsterList: unitsOf(game, enemies),
    minFightPlayer: best
      ? { playerId, playerName, avatar, vipLevel, camp, fight: best.fight, playBackId: replayOf(best) }
      : {},
    ...(own && { fight: own.fight, playerbackId: replayOf(own) }),
  });
}

function answerBattle(
  game: Game,
  { floor: { value: floor }, isSweep: { value: isSweep } }: wire.C_THOUSAND_FLOORS_TOWER_BATTLE,
) {
  const { first_award, award, enemies } = floorOf(game, floor);
  const state = towerOf(game);
  // Fixed before `win` raises `passFloor`; read afterwards, a first win would look like a
  // repetition and be paid less.
  const isFirst = floor > state.passFloor;
  need(!(isFirst && isSweep), TEXT_NOT_PASSED);
  // Attempts limit the repetitions alone, so a new floor can be tried with none left.
  need(isFirst || state.left > 0, TEXT_NO_ATTEMPTS);
  // Shared by sweeps and real battles. A first win moves `passFloor` and pays both awards; a
  // repetition uses up an attempt and pays the ordinary one. The state changes before `tell`, so
  // the client gets the new numbers.
  const win = () => {
    if (isFirst) state.passFloor = floor;
    else state.used++;
    const awardList = pay(game, isFirst ? [...first_award, ...award] : award);
    game.send(wire.M_THOUSAND_FLOORS_TOWER_REPORT, { floor, isSweep, awardList });
    tell(game);
    reportDeed(game, 'towerWin', { of: floor });
  };
  // A sweep involves no battle, so it leaves `passes` as it is.
  if (isSweep) return win();
  // The callback calls `win` without looking at the outcome, so it relies on `fightStage` to call
  // it for victories.
  fightStage(game, MODE, enemies, (outcome, fight) => {
    const before = state.passes.get(floor);
    // Keeps the win with the least power; an equal one does not replace the earlier.
    if (!before || fight < before.fight) state.passes.set(floor, { player: playerAsRival(game), fight, outcome });
    win();
  });
}

function answerBuyTimes(game: Game, { times: { value: times } }: wire.C_THOUSAND_FLOORS_TOWER_BUY_TIMES): void {
  const state = towerOf(game);
  need(times > 0 && state.bought + times <= PURCHASES, Refused.NO_MORE_TODAY);
  // Each purchase of the day costs more than the last by parameter 363, and this adds up several
  // at once. With 10 and 5 as the parameters, 1 bought and 2 wanted, the prices are 15 and 20, and
  // 2 * (10 + 1.5 * 5) is 35.
  const count = times * (parameter(362) + (state.bought + (times - 1) / 2) * parameter(363));
  // Comes before `bought` is raised, so a charge that fails leaves the count as it was.
  charge(game, [{ tid: MoneyId.GOLD_COIN, count }]);
  state.bought += times;
  game.send(wire.M_THOUSAND_FLOORS_TOWER_BUY_TIMES, { buyTimes: state.bought, remainTimes: state.left });
}

function answerRank(game: Game): void {
  const own = towerOf(game).passFloor;
  // A rival's floor is his share of `TOP`, the same measure that `rivalPass` uses, so the ranking
  // agrees with the floors he can be shown on.
  const { rows, ownPlace } = rankAmongRivals(game, { own, of: (rival) => shareOf(game, rival, TOP) });
  const rankList = rows.map((row) => ({
    rank: row.place,
    playerId: row.id,
    playerName: row.name,
    vipLv: row.vipLevel,
    playerLv: row.level,
    camp: row.camp,
    headId: row.headPic,
    headFrameId: lookOf(game, row, 'headFrame'),
    floor: row.value,
  }));
  game.send(wire.M_THOUSAND_FLOORS_TOWER_RANK, { myRank: ownPlace, myFloor: own, rankList });
}

export default function tower(game: Game): void {
  countPlay(game, SystemIconID.THOUSAND_FLOORS_TOWER, () => towerOf(game).left);
  game.on(wire.C_THOUSAND_FLOORS_TOWER_MY_INFO, () => tell(game));
  game.onNewDay(() => {
    // Purchases lapse along with the attempts, so unused ones are not carried into the next day
    // and the price starts again from its lowest.
    towerOf(game).used = towerOf(game).bought = 0;
    tell(game);
  });

  game.on(wire.C_THOUSAND_FLOORS_TOWER_FLOOR_INFO, (command) => answerFloorInfo(game, command));
  game.on(wire.C_THOUSAND_FLOORS_TOWER_BATTLE, (command) => answerBattle(game, command));
  game.on(wire.C_THOUSAND_FLOORS_TOWER_BUY_TIMES, (command) => answerBuyTimes(game, command));

  game.on(wire.C_THOUSAND_FLOORS_TOWER_GET_STAGE_AWARD, ({ stage: { value: stage } }) => {
    // The floor passed is handed over with the claim, and the reply is sent after it, so a refused
    // claim is not confirmed.
    towerOf(game).awards.claim(game, stage, towerOf(game).passFloor);
    game.send(wire.M_THOUSAND_FLOORS_TOWER_GET_STAGE_AWARD, { stage });
  });

  game.on(wire.C_THOUSAND_FLOORS_TOWER_RANK, () => answerRank(game));

  game.onGm(
    { module: '玩法', desc: '设置千层塔已通关的层数', cmd: 'set tower 层数', example: 'set tower 20' },
    (floor) => {
      // Kept between 0 and `TOP`: -3 becomes 0. Attempts, awards already taken and recorded passes
      // stay as they are.
      towerOf(game).passFloor = Math.max(0, Math.min(floor, TOP));
      tell(game);
    },
  );
}
