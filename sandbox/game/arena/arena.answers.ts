/*
 * Runs the arena, where the player challenges rivals on a ladder for score, honour and rewards.
 * His lasting data is in the `Arena` state, which the functions fetch anew from the game because
 * it belongs to the player being answered. A challenge goes through `answerBattle`: check, pay,
 * fight, settle, award, then report and send the changed screens. Each new day `renew` refills the
 * challenges, mails the rank awards and closes a season that is over.
 */
import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import * as wire from '#pvp/arena/messages';
import { TEXT_NO_ATTACKER } from '#pvp/arena/texts';
import { ChartRankType } from '#social/chart/messages';
import { addItems } from '../bag/items';
import { liveFight, replayFight, resultOf } from '../battle/makeBattle';
import { fightOut, sideOfRival, sideOfTeam } from '../battle/sides';
import { Charts } from '../chart/Charts';
import type { Ranked } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { fieldTeam, lineUpOf, rivalLineUp } from '../hero/teams';
import { mailRankAward, type RankAwardRow } from '../mail/rankAward';
import { isPlayer } from '../player';
import { offerDraw, payChallenge } from '../pvp/challenges';
import { duelsOf } from '../pvp/duels';
import { need } from '../refusal';
import { DAY, midnightOf } from '../time';
import { Arena, FREE_CHALLENGES, ladderOf, reachRewards } from './Arena';

declare module '../deeds' {
  interface DeedKinds {
    arenaChallenge: 'challenges';
    arenaWin: 'won challenges';
  }
}

const SEASON_DAYS = 14;
const RANKED = 50;
/** If the GM command names no place, the rival who stands this many places above the player attacks him. */
const HIGHER = 12;
const HONOUR = { won: 50, lost: 20 };

const state = (game: Game) => game.state(Arena);
/**
 * State and ladder are handed over as functions, so they can be read when needed and not just once
 * at the start.
 */
const duels = (game: Game) => duelsOf(game, { state: () => state(game), ladder: () => ladderOf(game), band: 3 });

/** Until the player has saved a defence team, his first team defends him. */
const defenceId = (game: Game) =>
  lineUpOf(game, EmbattleId.ARENA_DEFENCE).some(Boolean) ? EmbattleId.ARENA_DEFENCE : EmbattleId.NORMAL_ONE;

/**
 * Describes one row of the ladder together with its team. The player is shown with the team that
 * defends him, a rival with his own line-up. `fight` comes after the spread, so the strength of
 * this team replaces one that `faceOf` may give.
 */
function recordOf(game: Game, row: Ranked) {
  const { fighters, fight } = fieldTeam(
    game,
    isPlayer(game, row.id) ? lineUpOf(game, defenceId(game)) : rivalLineUp(row),
  );
  const heroList = fighters.map(({ hero: { id, level, star, quality }, place, fight }) => ({
    id,
    level,
    star,
    quality,
    fight,
    pos: place,
  }));
  return { ...duels(game).faceOf(row), fight, heroList };
}

/**
 * Telling also fills in what is still unset: opponents, the end of the season and the best place.
 * `renew` relies on this when it sets `seasonEnd` to 0.
 */
function tell(game: Game): void {
  const own = state(game);
  // Drawn here just when there are none, so opening the screen again keeps the same opponents.
  if (!own.opponentIds.length) duels(game).drawOpponents();
  const ladder = ladderOf(game);
  const { place } = duels(game).ownRow(ladder);
  // Counts from the midnight before, so a season that is first asked for at noon runs for about 13
  // and a half days.
  own.seasonEnd ||= midnightOf(game.now()) + SEASON_DAYS * DAY;
  // A smaller place is better, and 0 means none yet: places 40, 52 and 31 in turn leave 40, 40 and
  // 31.
  own.higherRank = Math.min(own.higherRank || place, place);
  game.send(wire.M_ARENA_DATA, {
    topPlayerList: ladder.slice(0, 3).map((row) => recordOf(game, row)),
    playerList: ladder.filter(({ id }) => own.opponentIds.includes(id)).map((row) => recordOf(game, row)),
    rank: place,
    higherRank: own.higherRank,
    fight: fieldTeam(game, lineUpOf(game, defenceId(game))).fight,
    leftCount: own.leftCount,
    seasonEndTime: own.seasonEnd,
    myScore: own.score,
    attackCount: own.attackCount,
  });
}

const tellLog = (game: Game) => game.send(wire.M_ARENA_LOG, duels(game).log());

function tellRewards(game: Game): void {
  const states = state(game).rewards.statesAt(state(game).attackCount);
  game.send(wire.M_ARENA_AWARD, { rewardStateArr: states.map(({ id, state }) => ({ id, receiveState: state })) });
}

const payRank = (game: Game, table: string, ranking: string) =>
  mailRankAward(game, ranking, duels(game).ownRow().place, rowsOf<RankAwardRow>(table));

/**
 * The order matters. Both payments depend on `attackCount`, so they come before the reset, and on
 * the last day of a season the player gets the daily award and the season's. `tell` comes last
 * because it sets the end of the next season.
 */
function renew(game: Game): void {
  const own = state(game);
  own.leftCount = FREE_CHALLENGES;
  // Only those who have fought this season are paid.
  if (own.attackCount) payRank(game, 'arenaRankReward', '竞技场每日排名');
  // For a midnight during which the player was away, `now()` is that midnight, so a season ends on
  // its own day even if he returns later.
  if (own.seasonEnd && game.now() >= own.seasonEnd) {
    if (own.attackCount) payRank(game, 'arenaSeasonAward', '竞技场赛季排名');
    Object.assign(own, { seasonEnd: 0, attackCount: 0, rewards: reachRewards() });
    tellRewards(game);
  }
  tell(game);
}

function answerRank(game: Game): void {
  const rankList = ladderOf(game)
    .slice(0, RANKED)
    .map((row) => {
      const { place, name, headPic, level, vipLevel } = row;
      return { rank: place, name, headPic, level, vipLvl: vipLevel, fight: recordOf(game, row).fight };
    });
  game.send(wire.M_ARENA_RANK, { rankList });
}

/**
 * The empty team is refused before `payChallenge`, so it costs no challenge. The messages go out
 * at the end, when score, log, awards and opponents are settled.
 */
function answerBattle(game: Game, { logId, playerId }: wire.C_ARENA_BATTLE): void {
  const own = state(game);
  const { rival, avenged } = duels(game).challenge(logId, playerId.toString());
  const side = sideOfTeam(game, EmbattleId.WAR_ARENA);
  need(side.fighters.length, TEXT_NO_ATTACKER);
  payChallenge(game, own);
  if (avenged) avenged.canAttack = false;
  own.attackCount++;
  const outcome = fightOut(game, side, sideOfRival(game, rival));
  // The player's side came first in the fight, and `true` says that he was the attacker.
  // `arenaAttack` swaps the sides and passes `false`.
  const { attackPlayer: attacker, defencePlayer: defender } = duels(game).settle(rival.id, outcome, true);
  const itemList = [{ tid: MoneyId.HONORINTEGRAL, count: outcome.isWin ? HONOUR.won : HONOUR.lost }];
  addItems(game, itemList);
  reportDeed(game, 'arenaChallenge');
  if (outcome.isWin) {
    reportDeed(game, 'arenaWin');
    offerDraw(game, MoneyId.HONORINTEGRAL);
    // After a win the `tell` below already shows new opponents. A defeat draws none here.
    duels(game).drawOpponents();
  }
  game.send(wire.M_ARENA_REPORT, { result: resultOf(outcome), attacker, defender, itemList });
  game.send(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_ARENA));
  tell(game);
  tellLog(game);
  tellRewards(game);
}

function arenaAttack(game: Game, place: number): void {
  const { rivals } = game.world;
  // Places start at 1 and the list at 0, so place 3 is `rivals[2]`. Without a place, a player who
  // is 40th meets `rivals[27]`. If he is 12th or better the index falls below 0, and the first
  // rival steps in, as he does for a place past the end.
  const rival = rivals[(place || duels(game).ownRow().place - HIGHER) - 1] ?? rivals[0];
  duels(game).settle(rival.id, fightOut(game, sideOfRival(game, rival), sideOfTeam(game, defenceId(game))), false);
  tell(game);
  tellLog(game);
}

export default function arena(game: Game): void {
  // Registered as a function, so the ladder is worked out for each call and not once for all
  // players.
  game.rules(Charts).byType.set(ChartRankType.ARENA_RANK, () => ladderOf(game).slice(0, RANKED));

  game.onNewDay(() => renew(game));

  game.on(wire.C_ARENA_DATA, () => tell(game));
  game.on(wire.C_ARENA_LOG, () => tellLog(game));
  game.on(wire.C_ARENA_AWARD, () => tellRewards(game));
  game.on(wire.C_ARENA_LOG_TIME, () => {
    state(game).logTime = game.now();
  });
  game.on(wire.C_ARENA_REFRESH, () => {
    duels(game).drawOpponents();
    tell(game);
  });
  game.on(wire.C_ARENA_AWARD_GAINS, ({ id }) => {
    state(game).rewards.claim(game, id.value, state(game).attackCount);
    tellRewards(game);
  });
  game.on(wire.C_ARENA_PLAYER_INFO, ({ playerId }) =>
    game.send(wire.M_ARENA_PLAYER_INFO, { playerInfoList: [recordOf(game, duels(game).rowOf(playerId.toString()))] }),
  );
  game.on(wire.C_ARENA_RANK, () => answerRank(game));
  game.on(wire.C_ARENA_BATTLE, (command) => answerBattle(game, command));

  game.on(wire.C_ARENA_REPLAY, ({ logId }) => {
    // The fight is taken out of the entry because it travels as a list of its own; the other
    // fields are sent as they are.
    const { fight, ...replay } = duels(game).replay(logId);
    game.send(wire.M_ARENA_REPLAY, { ...replay, fightList: [replayFight(fight)] });
  });

  game.onGm(
    { module: '竞技', desc: '让对手进攻防守阵容', cmd: 'arena attack 名次', example: 'arena attack' },
    (place = 0) => arenaAttack(game, place),
  );
  game.onGm(
    { module: '竞技', desc: '设置免费挑战次数', cmd: 'set arena 次数', example: 'set arena 0' },
    (count = 0) => {
      state(game).leftCount = count;
      tell(game);
    },
  );
}
