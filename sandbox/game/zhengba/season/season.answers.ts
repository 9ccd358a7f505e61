/*
 * Runs the contest season: its stages, sign-up, rankings and awards. One timer, first set when the
 * game is seeded, fires at each change of stage, pays or resets what is due, tells the
 * `SeasonHooks` and sets itself again. The rivals' scores are not stored but worked out from the
 * clock whenever a ranking is needed, while the player's score and claimed awards are kept in
 * `seasonOf`. The GM commands reach the same stages by moving the clock forward.
 */
import { rowsOf } from '#content/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import * as wire from '#pvp/zhengba/season/messages';
import { stageTimes } from '#pvp/zhengba/season/stages';
import { addItems, charge, giveItems } from '../../bag/items';
import { lookOf, playerAsRival } from '../../chart/ranking';
import type { Game } from '../../Game';
import { mailRankAward, type RankAwardRow } from '../../mail/rankAward';
import { opensAt } from '../../opensAt';
import { parameter } from '../../parameter';
import { isPlayer } from '../../player';
import { rivalsOfAllServers } from '../../pvp/farRivals';
import { need, Refused } from '../../refusal';
import type { Rival } from '../../rivals';
import {
  ContestSeason,
  contestCampOf,
  currentBegin,
  multipleOf,
  SeasonHooks,
  scoreFight,
  seasonOf,
  stageOf,
  storageOf,
  TASKS,
  tellSeason,
} from './season';

const PARAM_LATE_PRICE = 1124;
const LISTED = 50;
/** What the strongest rival has scored by the competition's end. */
const TOP_SCORE = 1500;
/**
 * The keys also go into the title of the award mail.
 */
const RANK_AWARDS = { 每日: rowsOf<RankAwardRow>('zhengbaDailyRank'), 赛季: rowsOf<RankAwardRow>('zhengbaSeasonRank') };

function nextStageAt(game: Game) {
  const begin = currentBegin(game);
  // The comparison is strict: at the very moment a stage begins, this gives the next one.
  // `awaitStage` relies on that when it sets its timer again.
  return [begin, ...stageTimes(begin, parameter)].find((time) => time > game.now()) as number;
}

/** All who take part, with their scores; the best first by `value`. */
function ranked(game: Game, value: 'score' | 'fight', camp = 0) {
  const [from, until] = stageTimes(currentBegin(game), parameter);
  // The share of the competition that has passed, held between 0 and 1: 0 before it starts and 1
  // once it is over.
  const done = Math.min(1, Math.max(0, (game.now() - from) / (until - from)));
  const rivals = rivalsOfAllServers(game);
  const entry = (player: Rival, camp: number, score: number) => ({ ...player, camp, score });
  // Each rival scores 4% less than the one before, and all grow with `done`. The first has 150
  // points at the start and 1500 at the end, when the second has about 1440. The player is added
  // only after signing up, and whoever has 0 in `value` drops out. A `camp` of 0 keeps all camps.
  return [
    ...rivals.map((rival, at) =>
      entry(rival, contestCampOf(rival), Math.ceil(TOP_SCORE * (0.1 + 0.9 * done) * 0.96 ** at)),
    ),
    ...(seasonOf(game).isSignUp ? [entry(playerAsRival(game), seasonOf(game).camp, seasonOf(game).score)] : []),
  ]
    .filter((player) => player[value] > 0 && (!camp || player.camp === camp))
    .sort((a, b) => b[value] - a[value]);
}

/**
 * The rank is the place in the list given, so in a list of one camp it counts within that camp.
 */
const listed = (game: Game, players: ReturnType<typeof ranked>) =>
  players.slice(0, LISTED).map((player, at) => ({
    rank: at + 1,
    playerId: player.id,
    score: player.score,
    fight: player.fight,
    headId: player.headPic,
    headFrameId: lookOf(game, player, 'headFrame'),
    playerLv: player.level,
    playerName: player.name,
    vipLv: player.vipLevel,
    camp: player.camp,
  }));

function payRank(game: Game, kind: keyof typeof RANK_AWARDS): void {
  // For a player who is not ranked, `findIndex` gives -1, so the rank is 0 and not a real place.
  const rank = 1 + ranked(game, 'score').findIndex(({ id }) => isPlayer(game, id));
  mailRankAward(game, `争鼎${kind}排名`, rank, RANK_AWARDS[kind]);
}

const awaitStage = (game: Game) =>
  game.at(nextStageAt(game), () => {
    const stage = stageOf(game);
    if (stage === 'SHOW') payRank(game, '赛季');
    // The season is renewed before the hooks run, because the map's hook reads the new camp from
    // it. `Object.assign` refills the same object, so references to it stay valid.
    if (stage === 'SIGN_UP') Object.assign(seasonOf(game), new ContestSeason());
    for (const follow of game.rules(SeasonHooks).onStage) follow(stage);
    tellSeason(game);
    awaitStage(game);
  });

function signUp(game: Game): void {
  // The camp follows from the player's id, by the same function as for the rivals. It has to be
  // set before the hooks, which give it to the armies.
  Object.assign(seasonOf(game), { isSignUp: true, camp: contestCampOf({ id: game.player.id.toString() }) });
  for (const follow of game.rules(SeasonHooks).onSignUp) follow();
  tellSeason(game);
}

const skipStage = (game: Game) => game.skip(nextStageAt(game) - game.now());

function answerSignUp(game: Game, { type: { value: type } }: wire.C_ZHENGBA_SEASON_SIGN_UP): void {
  const isLate = type === wire.SignUpType.LATE;
  need(game.player.mainCityLv.value >= opensAt(SystemIconID.ZHENGBA), Refused.LEVEL);
  // A late sign-up is possible only during the competition, an ordinary one only in the sign-up
  // stage, and neither twice in a season.
  need(!seasonOf(game).isSignUp && stageOf(game) === (isLate ? 'COMPETITION' : 'SIGN_UP'), Refused.NOT_POSSIBLE);
  if (isLate) charge(game, [{ tid: MoneyId.GOLD_COIN, count: parameter(PARAM_LATE_PRICE) }]);
  signUp(game);
  game.send(wire.M_ZHENGBA_SEASON_SIGN_UP, { type });
}

function answerGetStageAward(game: Game, { id }: wire.C_ZHENGBA_SEASON_GET_STAGE_AWARD): void {
  const { count, award } = need(TASKS[id], Refused.GONE);
  const { taken, score } = seasonOf(game);
  need(!taken.includes(id), Refused.CLAIMED);
  need(score >= count, Refused.NOT_MET);
  // `taken` is the season's own array, so the push records the claim, and the answer below already
  // includes it.
  taken.push(id);
  giveItems(game, award);
  game.send(wire.M_ZHENGBA_SEASON_GET_STAGE_AWARD, { stageList: taken, zbScore: score });
}

function answerGetSeasonAward(game: Game): void {
  need(stageOf(game) === 'SHOW', Refused.TOO_EARLY);
  need(!seasonOf(game).hasGotAwards, Refused.CLAIMED);
  need(seasonOf(game).score, Refused.NOT_MET);
  // Marked before the items are handed out, so that a second request is refused.
  seasonOf(game).hasGotAwards = true;
  addItems(game, storageOf(game, multipleOf(game)));
  game.send(wire.M_ZHENGBA_SEASON_GET_SEASON_AWARD);
  tellSeason(game);
}

/**
 * The example swaps a trailing Chinese parameter name for 3: `contest fights 场数` becomes `contest
 * fights 3`. A command without one stays as it is.
 */
const onGm = (game: Game, cmd: string, desc: string, run: (...numbers: number[]) => void) =>
  game.onGm({ module: '争鼎', desc, cmd, example: cmd.replace(/ [^a-z]+$/, ' 3') }, run);

export default function zhengbaSeason(game: Game): void {
  game.onSeed(() => awaitStage(game));
  game.onEnter(() => tellSeason(game));
  // The daily award is paid only on days that begin during the competition.
  game.onNewDay(() => stageOf(game) === 'COMPETITION' && payRank(game, '每日'));

  game.on(wire.C_ZHENGBA_SEASON_SIGN_UP, (command) => answerSignUp(game, command));

  game.on(wire.C_ZHENGBA_SEASON_RANK, () =>
    game.send(wire.M_ZHENGBA_SEASON_RANK, {
      rankList: stageOf(game) === 'SIGN_UP' ? [] : listed(game, ranked(game, 'score')),
    }),
  );
  game.on(wire.C_ZHENGBA_SEASON_MEMBER_LIST, () =>
    game.send(wire.M_ZHENGBA_SEASON_MEMBER_LIST, {
      memberList: listed(game, ranked(game, 'fight', need(seasonOf(game).camp, Refused.NO_RIGHT))),
    }),
  );
  game.on(wire.C_ZHENGBA_SEASON_REPORT_LIST, () =>
    game.send(wire.M_ZHENGBA_SEASON_REPORT_LIST, { list: seasonOf(game).reports }),
  );

  game.on(wire.C_ZHENGBA_SEASON_GET_STAGE_AWARD, (command) => answerGetStageAward(game, command));
  game.on(wire.C_ZHENGBA_SEASON_GET_SEASON_AWARD, () => answerGetSeasonAward(game));
  onGm(game, 'next contest stage', '把时钟拨到争鼎的下一阶段', () => skipStage(game));
  onGm(game, 'join contest', '报名争鼎，并把时钟拨到开战', () => {
    // Goes forward to the next stage that allows joining. The sign-up then skips the level check
    // and the late price of `answerSignUp`.
    while (stageOf(game) !== 'SIGN_UP' && stageOf(game) !== 'COMPETITION') skipStage(game);
    if (!seasonOf(game).isSignUp) signUp(game);
    if (stageOf(game) === 'SIGN_UP') skipStage(game);
  });
  onGm(game, 'contest fights 场数', '记下几场争鼎的战斗', (count = 1) => {
    const { id: atkPlayerId, name: atkName, headPic: atkHeadId } = playerAsRival(game);
    const atkCamp = seasonOf(game).camp;
    const foes = rivalsOfAllServers(game).filter((rival) => contestCampOf(rival) !== atkCamp);
    for (const [at, foe] of foes.slice(0, count).entries()) {
      const defender = { defPlayerId: foe.id, defName: foe.name, defHeadId: foe.headPic, defCamp: contestCampOf(foe) };
      // The second of every three fights is lost: out of five, the player's camp loses the second
      // and the fifth.
      const outcome = { winCamp: at % 3 === 1 ? defender.defCamp : atkCamp, hp: 30000, killNum: 24000, lostNum: 9000 };
      scoreFight(game, { atkPlayerId, atkName, atkHeadId, atkCamp, ...defender, ...outcome, city_id: 20102 });
    }
  });
}
