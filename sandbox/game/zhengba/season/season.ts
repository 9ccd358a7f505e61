import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { M_ZHENGBA_SEASON_INFO, type ZhengbaSeasonReportMsgVo } from '#pvp/zhengba/season/messages';
import { stageAt, stageTimes, type ZhengbaSeasonStage } from '#pvp/zhengba/season/stages';
import { reportDeed } from '../../deeds';
import { openServerTime } from '../../events/Event';
import type { Game } from '../../Game';
import { parameter } from '../../parameter';
import type { Values } from '../../records';
import type { Rival } from '../../rivals';
import { DAY } from '../../time';

declare module '../../deeds' {
  interface DeedKinds {
    contestFight: 'fights in the season contest';
  }
}

export const TASKS = rowsOf<{ count: number; award: { tid: number; count: number }[] }>('zhengbaTask');
/** How long after the server's opening the first season begins. The next ones follow without a gap. */
const FIRST_SEASON = 14 * DAY;
const CAMPS = 3;
const KEPT_REPORTS = 50;
const SCORE = { fight: 10, win: 20, troopsAPoint: 500 };
/** What each point adds to the season's box. */
const INCOME = [
  [MoneyId.GOLD_COIN, 0.5],
  [100004, 100],
  [100008, 100],
] as const;

/** The player's part in one season. */
export class ContestSeason {
  isSignUp = false;
  /** The player's camp in the contest; 0 until he has signed up. */
  camp = 0;
  score = 0;
  killNum = 0;
  lostNum = 0;
  hasGotAwards = false;
  taken: number[] = [];
  /** The latest first. */
  reports: Values<ZhengbaSeasonReportMsgVo>[] = [];
}

export class SeasonHooks {
  readonly onStage: ((stage: ZhengbaSeasonStage) => void)[] = [];
  readonly onSignUp: (() => void)[] = [];
  /** The camp that leads the competition. At the end, it has won. */
  leadingCamp = (): number => 1;
}

export const seasonOf = (game: Game): ContestSeason => game.state(ContestSeason);

/** The start of the season that is running, or of the first one while that lies ahead. */
export function currentBegin(game: Game): number {
  const first = openServerTime(game) + FIRST_SEASON;
  const [, , length] = stageTimes(0, parameter);
  return first + length * Math.max(0, Math.floor((game.now() - first) / length));
}

export const stageOf = (game: Game): ZhengbaSeasonStage => stageAt(game.now(), currentBegin(game), parameter);

/** Runs when a stage has begun, before the client is told. */
export function onSeasonStage(game: Game, follow: (stage: ZhengbaSeasonStage) => void): void {
  game.rules(SeasonHooks).onStage.push(follow);
}

/** Runs when the player has his camp, before the client is told. */
export function onSignUp(game: Game, follow: () => void): void {
  game.rules(SeasonHooks).onSignUp.push(follow);
}

/** A rival's camp in the contest, which has nothing to do with his nation. */
export const contestCampOf = ({ id }: Pick<Rival, 'id'>): number => 1 + (Number(id.slice(-4)) % CAMPS);

const winCampOf = (game: Game): number => (stageOf(game) === 'SHOW' ? game.rules(SeasonHooks).leadingCamp() : 0);

/** How many times the season's box is given: twice to the winners. */
export function multipleOf(game: Game): number {
  const { isSignUp, camp } = seasonOf(game);
  return isSignUp ? 1 + Number(camp === winCampOf(game)) : 0;
}

export const storageOf = (game: Game, multiple = 1) =>
  INCOME.map(([tid, aPoint]) => ({ tid, count: Math.floor(seasonOf(game).score * aPoint) * multiple }));

export function tellSeason(game: Game): void {
  const { taken, score, isSignUp, camp, killNum, lostNum, hasGotAwards } = seasonOf(game);
  game.send(M_ZHENGBA_SEASON_INFO, {
    awardIdList: taken,
    zbScore: score,
    beginTime: currentBegin(game),
    isSignUp: Number(isSignUp),
    camp,
    winCamp: winCampOf(game),
    killNum,
    lostNum,
    storageList: storageOf(game),
    seasonAwards: storageOf(game, multipleOf(game)),
    hasGotSeasonAwards: Number(hasGotAwards),
    awardMultiple: multipleOf(game),
  });
}

type Fought = Omit<
  Values<ZhengbaSeasonReportMsgVo>,
  'zbScore' | 'time' | 'myCamp' | 'killNum' | 'lostNum' | 'winCamp'
> & {
  readonly killNum: number;
  readonly lostNum: number;
  readonly winCamp: number;
};

/** Adds one of the player's fights to his log and figures. Returns the score that it has earned. */
export function scoreFight(game: Game, fought: Fought): number {
  const season = seasonOf(game);
  const bonus = fought.winCamp === season.camp ? SCORE.win : 0;
  const zbScore = SCORE.fight + bonus + Math.floor(fought.killNum / SCORE.troopsAPoint);
  season.score += zbScore;
  season.killNum += fought.killNum;
  season.lostNum += fought.lostNum;
  season.reports = [{ ...fought, zbScore, time: game.now(), myCamp: season.camp }, ...season.reports].slice(
    0,
    KEPT_REPORTS,
  );
  reportDeed(game, 'contestFight');
  tellSeason(game);
  return zbScore;
}
