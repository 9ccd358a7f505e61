/*
 * Runs an invasion in two stages: first camps stand near the player's city for his armies to beat,
 * then waves strike the city itself. Ticks drive it through advance, which compares the activity's
 * phase with the stored run and acts on a change of stage or a new end time. Beaten camps and
 * waves add to one tally, which feeds the ranking, the score awards and the mail that settles a
 * run. The tally object also identifies its run, so that a pending wave can tell whether it is out
 * of date.
 */
import { decorationAt } from '#content/features/warmap/land';
import { CAMPS_STAND_FOR, RUNS_FOR } from '#content/features/worldNotice/times';
import { rowsOf } from '#content/tables';
import { MapType } from '#core/const/MapType';
import { NANBAN_ID } from '#core/const/NANBAN_ID';
import { WarActivityId } from '#core/const/WarActivityId';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { ActivtiyState } from '#warmap/activity/WarActivityVo';
import { WALL_ARMY } from '#warmap/army/armyRules';
import * as wire from '#warmap/invasion/messages';
import type { RankAwardCfg, ScoreAwardRow } from '#warmap/invasion/records';
import type { Amount } from '../bag/Bag';
import { addItems } from '../bag/items';
import type { Side } from '../battle/Side';
import { fightOut, sideOfRows } from '../battle/sides';
import { rankAmongRivals, shareOf } from '../chart/ranking';
import { forceOfArmy, setForceTroops, sideOfForce } from '../cityWar/cities';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { sendMail } from '../mail/sendMail';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { fightWith, fileFight } from '../report/battleLogs';
import { Rates, rateOf } from '../talent/rates';
import { defendersOf } from '../warmap/details';
import { distanceOf, emptyTile, type Tile } from '../warmap/Tile';
import { addToDetails, homeOf, tellTiles, tileAt, tilesAround } from '../warmap/tiles';
import { beginWarActivity, warPhaseOf } from '../warmapActivity/phases';
import { onArrival } from '../warmapArmy/marches';

const { InvasionStage: Stage } = wire;
const SCORE_AWARDS = rowsOf<ScoreAwardRow>('nanbanScoreAward');
const RANK_AWARDS = rowsOf<RankAwardCfg>('nanbanRankAward');
const WARRIORS = [4010, 4011, 9001];
/**
 * The waves take the last part of a run, so they begin at endTime - WAVES_LAST.
 */
const WAVES_LAST = RUNS_FOR - CAMPS_STAND_FOR;
const WAVE_GAP = 30;
const CAMPS = 5;
/**
 * A camp's score is multiplied by its level, so level 3 gives 300, while a wave gives a flat 250.
 * Keep both multiples of 10, since lootOf divides them by 10 for the tokens.
 */
const SCORES = { camp: 100, wave: 250, bestRival: 1500 };

declare module '../deeds' {
  interface DeedKinds {
    beatBarbarians: 'camps and waves of the invasion that were beaten';
  }
}

const freshTally = () => ({
  score: 0,
  myWave: 0,
  myFailWave: 0,
  nextAttackTime: 0,
  hasAttacked: false,
  taken: [] as number[],
});

export class Invasion {
  /** When the latest invasion ends. */
  endTime = 0;
  stage: number = Stage.NONE;
  camps: Tile[] = [];
  tally = freshTally();
}

const state = (game: Game) => game.state(Invasion);

const ranking = (game: Game) =>
  rankAmongRivals(game, {
    own: state(game).tally.score,
    // Before the first run endTime is 0, and so is each rival's score.
    of: (rival) => state(game).endTime && shareOf(game, rival, SCORES.bestRival),
  });

const lootOf = (score: number): Amount[] => [
  { tid: MoneyId.NANBAN_SOCRE, count: score },
  { tid: MoneyId.NANBAN_TOKEN, count: score / 10 },
];

/** The barbarians grow with the player, so that he can beat them from any start. */
function barbarians(game: Game, grade: number): Side {
  // The grade is a camp's level or a wave's number: grade 1 has strength 0.28, grade 5 has 0.6.
  const [level, strength] = [game.player.mainCityLv.value, 0.2 + 0.08 * grade];
  const side = sideOfRows(
    game,
    WARRIORS.map((heroId) => ({ heroId, level, strength })),
  );
  return { ...side, leader: { ...side.leader, id: NANBAN_ID, name: '南蛮大军' } };
}

function tell(game: Game): void {
  const { stage, endTime, tally } = state(game);
  const { score, myWave, myFailWave, nextAttackTime, taken } = tally;
  game.send(wire.M_NANBAN_INVASION, {
    stage,
    score,
    myWave,
    myFailWave,
    nextAttackTime,
    getAwardIdList: taken,
    myRank: ranking(game).ownPlace,
    stageTwoStartTime: endTime && endTime - WAVES_LAST,
    waveIndex: myWave + 1,
    isAttack: Number(nextAttackTime > 0),
  });
}

function pitchCamps(game: Game): void {
  const home = homeOf(game);
  const free = tilesAround(game, home, 4).filter(
    (tile) => tile.type === MapType.SPACE && distanceOf(tile, home) > 2 && !decorationAt(tile.x, tile.y),
  );
  // Picks tiles at even steps, at most CAMPS of them: 23 free tiles give a step of 5 and the
  // places 0, 5, 10, 15 and 20, while 12 give a step of 3 and four camps. Without a free tile
  // there are no camps.
  state(game).camps = free.filter((_, at) => at % Math.ceil(free.length / CAMPS) === 0);
  for (const [at, tile] of state(game).camps.entries()) Object.assign(tile, { type: MapType.NANBAN, level: at + 1 });
  tellTiles(game, ...state(game).camps);
}

function strikeCamps(game: Game, camps: readonly Tile[]): void {
  // A beaten camp is cleared at once but stays in the run's list, so its tile may hold something
  // else by now and must then be left alone.
  for (const tile of camps) if (tile.type === MapType.NANBAN) Object.assign(tile, emptyTile(tile));
  if (camps.length) tellTiles(game, ...camps);
}

/**
 * Schedules one wave; a beaten wave schedules the next until PARAM_WAVES are beaten. A wave that
 * defeats the city raises myFailWave and ends the chain.
 */
function sendWave(game: Game): void {
  const { tally } = state(game);
  tally.nextAttackTime = game.now() + WAVE_GAP;
  game.at(tally.nextAttackTime, () => {
    // A new run has another tally object, and settle sets nextAttackTime to 0. In both cases this
    // timer is out of date and must not strike.
    if (state(game).tally !== tally || !tally.nextAttackTime) return;
    const waveIndex = tally.myWave + 1;
    const [city, wall, horde] = [tileAt(game, homeOf(game)), forceOfArmy(game, WALL_ARMY), barbarians(game, waveIndex)];
    // The horde attacks here, so isWin means that the player lost. At the camps it is the other
    // way round.
    const outcome = fightOut(game, horde, sideOfForce(game, wall));
    const leftAt = (place: number) => outcome.defenders.fighters.find((one) => one.place === place)?.troops ?? 0;
    // The wall's troops can fall but not rise, and a place that is missing among the fighters
    // drops to 0.
    setForceTroops(game, wall, ({ place, troops }) => Math.min(troops, leftAt(place)));
    const awards = outcome.isWin ? [] : lootOf(SCORES.wave);
    const attacker = { attackerId: NANBAN_ID, attackName: horde.leader.name, campId: 0 };
    fileFight(game, city, FightType.FIGHT_NANBAN, outcome, { ...attacker, waveIndex, awards });
    addItems(game, awards);
    // Has to come before the next sendWave, which sets this time anew.
    tally.nextAttackTime = 0;
    if (outcome.isWin) tally.myFailWave++;
    else {
      tally.score += SCORES.wave;
      reportDeed(game, 'beatBarbarians');
      if (++tally.myWave < parameter(wire.PARAM_WAVES)) sendWave(game);
    }
    tell(game);
  });
}

/**
 * Takes the place from the tally of the run that ends, so it must be called before advance puts a
 * fresh one there. A place outside the bands gets no mail. Clearing nextAttackTime calls off a
 * pending wave.
 */
function settle(game: Game): void {
  const { ownPlace } = ranking(game);
  const band = Object.values(RANK_AWARDS).find((row) => row && row.startRank <= ownPlace && ownPlace <= row.endRank);
  const text = '主公在南蛮入侵中位列第{0}名，特此犒赏。';
  if (band) sendMail(game, { title: '南蛮入侵排名奖励', text, values: [ownPlace], gifts: band.props });
  state(game).tally.nextAttackTime = 0;
}

function advance(game: Game): void {
  const run = state(game);
  const phase = warPhaseOf(game, WarActivityId.NANBAN_INVASION);
  const endTime = phase.state === ActivtiyState.START ? phase.endTime : 0;
  // The end time identifies a run, and it is kept after the run is over, so later ticks of the
  // same phase don't reset the tally.
  const isNew = endTime > 0 && endTime !== run.endTime;
  const stage = !endTime ? Stage.NONE : game.now() < endTime - WAVES_LAST ? Stage.CAMPS : Stage.WAVES;
  if (stage === run.stage && !isNew) return;
  strikeCamps(game, run.camps.splice(0));
  if (run.stage !== Stage.NONE && (isNew || !endTime)) settle(game);
  if (isNew) Object.assign(run, { endTime, tally: freshTally() });
  run.stage = stage;
  if (stage === Stage.CAMPS) pitchCamps(game);
  // Waves come to a player who has attacked a camp in this run, whether he won or lost.
  if (stage === Stage.WAVES && run.tally.hasAttacked) sendWave(game);
  tell(game);
}

/**
 * Checks the score but not the stage, so awards can still be claimed after a run, until the next
 * one replaces the tally.
 */
function answerScoreAward(game: Game, { id }: wire.C_NANBAN_SCORE_AWARD): void {
  const { score, taken } = state(game).tally;
  const row = need(SCORE_AWARDS[id], Refused.GONE);
  need(score >= row.count && !taken.includes(id), Refused.NOT_MET);
  taken.push(id);
  addItems(game, row.award);
  game.send(wire.M_NANBAN_SCORE_AWARD, { id });
}

function runInvasion(game: Game, stage: number): void {
  const id = WarActivityId.NANBAN_INVASION;
  beginWarActivity(game, id, stage === Stage.WAVES ? WAVES_LAST : undefined);
  advance(game);
  if (stage !== Stage.WAVES) return;
  state(game).tally.score += SCORES.camp;
  // A fresh tally has hasAttacked false, so advance sends no wave for it. The check keeps a second
  // timer from starting beside a pending one.
  if (!state(game).tally.nextAttackTime) sendWave(game);
  tell(game);
}

export default function invasion(game: Game): void {
  game.onTick(() => advance(game));
  game.on(wire.C_NANBAN_INVASION, () => tell(game));
  game.on(wire.C_NANBAN_RANK, () =>
    game.send(wire.M_NANBAN_RANK, {
      rankList: ranking(game).rows.map((row) => ({
        rank: row.place,
        playerId: row.id,
        playerName: row.name,
        score: row.value,
        vipLv: row.vipLevel,
        playerLv: row.level,
        camp: row.camp,
        headId: row.headPic,
        headFrameId: 1,
      })),
    }),
  );
  game.on(wire.C_NANBAN_SCORE_AWARD, (command) => answerScoreAward(game, command));

  addToDetails(game, ({ type, level }) => {
    if (type !== MapType.NANBAN) return undefined;
    return { defendingTeam: [defendersOf(barbarians(game, level))], firstAwards: lootOf(SCORES.camp * level) };
  });

  onArrival(game, [MapType.NANBAN], {
    arrive(army, tile) {
      const { tally } = state(game);
      const outcome = fightWith(game, army, barbarians(game, tile.level), rateOf(game, Rates.NANBAN_LOSS));
      const awards = outcome.isWin ? lootOf(SCORES.camp * tile.level) : [];
      fileFight(game, tile, FightType.FIGHT_NANBAN, outcome, { awards });
      // Loot from a camp travels in the army's cargo, whereas loot from a wave goes straight to
      // the player.
      army.cargo.push(...awards);
      tally.hasAttacked = true;
      if (!outcome.isWin) return;
      tally.score += SCORES.camp * tile.level;
      reportDeed(game, 'beatBarbarians');
      strikeCamps(game, [tile]);
      tell(game);
    },
  });

  game.onGm(
    { module: '战争', desc: '南蛮入侵：1 蛮营，2 攻城', cmd: 'invasion 阶段', example: 'invasion 1' },
    (stage) => runInvasion(game, stage),
  );
}
