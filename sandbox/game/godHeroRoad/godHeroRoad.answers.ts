/*
 * Runs the god hero road, a chain of stages with up to three stars each. `Road` holds a player's
 * stars, opened boxes, remaining first passes and daily claim, and the answers check against it
 * before they change it. Winning a battle adds stars, and these in turn unlock chapters, star
 * boxes, the daily award and a place in the ranking. A new day restores the first passes and the
 * daily award but leaves the stars alone.
 */
import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { LIMIT_MET, queryListByLimit } from '#hero/own/teamRules';
import { TEXT_LOCKED, TEXT_NO_FIRST_PASSES } from '#pve/conquer/texts';
import * as wire from '#pve/godHeroRoad/messages';
import type { DayAwardConfigVo, GodHeroRoadChapterVo, GodHeroRoadInfoVo } from '#pve/godHeroRoad/records';
import { TEXT_CHAPTER_LOCKED, TEXT_PERFECT } from '#pve/godHeroRoad/texts';
import { StageAwardState } from '#pve/stage/awardRows';
import type { Start } from '../../Account';
import { addItems } from '../bag/items';
import type { EnemyRow } from '../battle/sides';
import { lookOf, rankAmongRivals, shareOf } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { HEROES } from '../hero/tables';
import { opensAt } from '../opensAt';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import { fightStage, pay, unitsOf } from '../stage/stages';

/**
 * Merges a new kind into the interface of the deeds module, so that `reportDeed` accepts `roadWin`
 * with a stage id.
 */
declare module '../deeds' {
  interface DeedKinds {
    roadWin: 'wins on the god hero road, of the stage';
  }
}

const STAGES = rowsOf<GodHeroRoadInfoVo & { enemies: EnemyRow[]; most_dead: number }>('godHeroRoad');
const CHAPTERS = rowsOf<Partial<GodHeroRoadChapterVo>>('godHeroRoadChapter');
const BOXES = rowsOf<DayAwardConfigVo>('godHeroRoadStarAward');
/**
 * Whole-number keys of an object come in ascending order, so the first id is the lowest, which
 * `pass` and `counts` rely on.
 */
const IDS = Object.keys(STAGES).map(Number);
const STARS = [1, 2, 3];
const MODE = { team: EmbattleId.GOD_HERO_ROAD, type: FightType.GOD_HERO_ROAD };
const FIRST_PASSES = 5;

export class Road {
  /** The numbers of the stars that the player has won, by stage. */
  earned = new Map<number, readonly number[]>();
  readonly opened = new Set<number>();
  left = FIRST_PASSES;
  hasDayAward = false;

  constructor(start: Start) {
    if (start === 'late') this.pass(7);
  }

  /** Passes the first `count` stages. Every third is left with a star to win. */
  pass(count: number): void {
    // Replaces all earlier results. Positions count from 0, so `pass(7)` leaves the third and
    // sixth stage without star 2 and the others perfect.
    this.earned = new Map(IDS.slice(0, count).map((id, at) => [id, at % 3 === 2 ? [1, 3] : STARS]));
  }

  /**
   * Without a chapter, or with chapter 0, it counts the stars of the whole road.
   */
  starsIn(chapter?: number): number {
    return [...this.earned].flatMap(([id, stars]) => (!chapter || STAGES[id]?.chapter === chapter ? stars : [])).length;
  }

  get lastPerfect(): number {
    // The highest stage with all three stars, even when earlier ones lack some: after `pass(7)` it
    // is the seventh. Without a perfect stage it is 0.
    return Math.max(0, ...IDS.filter((id) => this.earned.get(id)?.length === STARS.length));
  }

  stateOf(boxId: number): number {
    const { chapter, needStar } = need(BOXES[boxId], Refused.GONE);
    // Asked first, because an opened box still has its stars and would otherwise be ready again.
    if (this.opened.has(boxId)) return StageAwardState.TAKEN;
    return this.starsIn(chapter) >= needStar ? StageAwardState.READY : StageAwardState.LOCKED;
  }
}

const passOf = (id: number, stars: readonly number[]) => ({
  id,
  starList: STARS.map((key) => ({ key, value: Number(stars.includes(key)) })),
});

const road = (game: Game) => game.state(Road);
const boxStates = (game: Game) =>
  Object.keys(BOXES).map((id) => ({ key: Number(id), value: road(game).stateOf(Number(id)) }));
/**
 * Until a stage is perfect, the client is shown the daily award of the first one.
 */
const counts = (game: Game) => ({ leftCount: road(game).left, dayAwardId: road(game).lastPerfect || IDS[0] });

const tell = (game: Game) =>
  game.send(wire.M_GOD_HERO_ROAD_INFO, {
    ...counts(game),
    passList: [...road(game).earned].map(([id, stars]) => passOf(id, stars)),
    dayAwardState: Number(road(game).hasDayAward),
    starAwardList: boxStates(game),
  });

function answerBattle(game: Game, { id }: wire.C_GOD_HERO_ROAD_BATTLE): void {
  const stage = need(STAGES[id], Refused.GONE);
  const state = road(game);
  const before = state.earned.get(id) ?? [];
  // The requirement is a pair of chapter and stars. A chapter without one falls back to 0 stars on
  // the whole road, which always holds.
  const [chapter, stars] = CHAPTERS[stage.chapter]?.need_star?.[0] ?? [0, 0];
  need(game.player.mainCityLv.value >= opensAt(SystemIconID.GOD_HERO_ROAD), Refused.LEVEL);
  need(!stage.prev_id || state.earned.has(stage.prev_id), TEXT_LOCKED);
  need(state.starsIn(chapter) >= stars, TEXT_CHAPTER_LOCKED);
  // A stage with all three stars can't be fought again, since there is nothing left to win.
  need(before.length < STARS.length, TEXT_PERFECT);
  // Only a stage without stars needs a first pass; going back for missing stars is free.
  need(before.length || state.left > 0, TEXT_NO_FIRST_PASSES);
  fightStage(game, MODE, stage.enemies, ({ attackers }) => {
    const team = attackers.fighters.map(({ heroId }) => ({ heroConfigVo: HEROES[heroId] }));
    const isRightTeam = stage.star2_limit.every((limit) => queryListByLimit(team, limit) === LIMIT_MET);
    // In the order of `STARS`: star 1 for the win itself, star 2 for a team that meets every
    // limit, star 3 for few enough dead.
    const met = [true, isRightTeam, attackers.deadCount <= stage.most_dead];
    const won = STARS.filter((star) => met[star - 1]);
    // Stars add up over several battles: with 1 and 3 from before, a win with 1 and 2 makes the
    // stage perfect.
    state.earned.set(id, [...new Set([...before, ...won])]);
    // `before` was read ahead of the battle, so it still tells a first win, although the stars are
    // already recorded. The first award below depends on it too.
    if (!before.length) state.left--;
    // `passInfo` has just the stars of this battle; the sum of all battles follows with `tell`.
    game.send(wire.M_GOD_HERO_ROAD_REPORT, {
      ...counts(game),
      passInfo: passOf(id, won),
      awardList: before.length ? [] : pay(game, stage.first_award),
      starAwardUpdate: boxStates(game),
    });
    tell(game);
    reportDeed(game, 'roadWin', { of: id });
  });
}

function answerDayAward(game: Game): void {
  // The award is that of the highest perfect stage at the moment of claiming, so a player who
  // claims later in the day may get a better one.
  const { daily_award } = need(STAGES[road(game).lastPerfect], Refused.NOT_MET);
  need(!road(game).hasDayAward, Refused.CLAIMED);
  road(game).hasDayAward = true;
  game.send(wire.M_GOD_HERO_ROAD_DAY_AWARD, { status: 1, awardList: pay(game, daily_award) });
}

function answerStarAward(game: Game, { awardId }: wire.C_GOD_HERO_ROAD_STAR_AWARD): void {
  const { awardList } = need(BOXES[awardId], Refused.GONE);
  need(!road(game).opened.has(awardId), Refused.CLAIMED);
  // Refuses a state that counts as false, so it depends on `LOCKED` being zero. `TAKEN` was ruled
  // out on the line before.
  need(road(game).stateOf(awardId), Refused.NOT_MET);
  road(game).opened.add(awardId);
  addItems(game, awardList);
  game.send(wire.M_GOD_HERO_ROAD_STAR_AWARD, { awardId, awardList });
}

function answerRank(game: Game): void {
  const star = road(game).starsIn();
  // The stars of the whole road, three per stage, are the scale on which the rivals get their
  // scores.
  const most = IDS.length * STARS.length;
  const { rows, ownPlace } = rankAmongRivals(game, { own: star, of: (rival) => shareOf(game, rival, most) });
  const rankList = rows.map((row) => ({
    rank: row.place,
    playId: row.id,
    playName: row.name,
    vipLvl: row.vipLevel,
    playLvl: row.level,
    camp: row.camp,
    headId: row.headPic,
    headFrame: lookOf(game, row, 'headFrame'),
    star: row.value,
  }));
  game.send(wire.M_GOD_HERO_ROAD_RANK, { star, myRank: ownPlace, rankList });
}

export default function godHeroRoad(game: Game): void {
  countPlay(game, SystemIconID.GOD_HERO_ROAD, () => road(game).left);
  game.on(wire.C_GOD_HERO_ROAD_INFO, () => tell(game));
  game.onNewDay(() => {
    // Stars and opened boxes aren't reset, so progress on the road is lasting. The client is told
    // at once.
    Object.assign(road(game), { left: FIRST_PASSES, hasDayAward: false });
    tell(game);
  });

  game.on(wire.C_GOD_HERO_ROAD_VIEW, ({ id }) =>
    game.send(wire.M_GOD_HERO_ROAD_VIEW, { id, heroList: unitsOf(game, need(STAGES[id], Refused.GONE).enemies) }),
  );

  game.on(wire.C_GOD_HERO_ROAD_BATTLE, (command) => answerBattle(game, command));
  game.on(wire.C_GOD_HERO_ROAD_DAY_AWARD, () => answerDayAward(game));
  game.on(wire.C_GOD_HERO_ROAD_STAR_AWARD, (command) => answerStarAward(game, command));
  game.on(wire.C_GOD_HERO_ROAD_RANK, () => answerRank(game));

  game.onGm(
    { module: '玩法', desc: '设置神将之路已通过的关数', cmd: 'set road 关数', example: 'set road 10' },
    (count) => {
      // Only the stars are set. Boxes already opened and the first passes left stay as they were.
      road(game).pass(count);
      tell(game);
    },
  );
}
