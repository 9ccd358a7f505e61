// What the arena and the hegemony share: opponents from a ladder of all players, and the log of the duels with them.
import type { HegemonyPlayerInfoMsgVo } from '#pvp/hegemony/messages';
import { resultOf } from '../battle/makeBattle';
import { lookOf, militaryRankOf, type Ranked } from '../chart/ranking';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import { scoreShift } from './challenges';

const OPPONENTS = 4;
const KEPT_LOGS = 20;

interface Fought {
  /** The attacker has won. */
  readonly isWin: boolean;
}

interface Duel<Fight extends Fought> {
  readonly logId: number;
  readonly time: number;
  readonly rivalId: string;
  readonly attackPlayer: Values<HegemonyPlayerInfoMsgVo>;
  readonly defencePlayer: Values<HegemonyPlayerInfoMsgVo>;
  readonly fight: Fight;
  canAttack: boolean;
}

/** The player's record in one of these modes. */
export class Duellist<Fight extends Fought> {
  /** How much fights with the player have changed the rivals' scores. */
  readonly shifts = new Map<string, number>();
  opponentIds: string[] = [];
  /** The newest first. */
  logs: Duel<Fight>[] = [];
  logTime = 0;

  constructor(
    public score: number,
    public leftCount: number,
  ) {}
}

interface Mode<Fight extends Fought> {
  readonly state: () => Duellist<Fight>;
  /** All players, the best first. */
  readonly ladder: () => Ranked[];
  /** Each opponent is drawn from this many neighbours in the ladder. */
  readonly band: number;
}

export function duelsOf<Fight extends Fought>(game: Game, { state, ladder, band }: Mode<Fight>) {
  const ownRow = (rows = ladder()): Ranked => need(rows.find(({ id }) => isPlayer(game, id)));
  const rowOf = (id: string): Ranked =>
    need(
      ladder().find((row) => row.id === id),
      Refused.GONE,
    );
  const faceOf = (row: Ranked) => ({
    playerId: row.id,
    playerName: row.name,
    headPic: row.headPic,
    vipLv: row.vipLevel,
    lv: row.level,
    camp: row.camp,
    headFrame: lookOf(game, row, 'headFrame'),
    militaryLv: militaryRankOf(game, row),
    score: row.value,
    rank: row.place,
  });
  const logged = (logId: number) => state().logs.find((log) => log.logId === logId);

  return {
    ownRow,
    rowOf,
    faceOf,

    drawOpponents(): void {
      const rows = ladder();
      const others = rows.filter(({ id }) => !isPlayer(game, id));
      const reach = OPPONENTS * band;
      const from = Math.max(0, Math.min(ownRow(rows).place - 1 - reach / 2, others.length - reach));
      // The first opponents aren't drawn, since a draw at the login would change all later ones.
      const pick = () => (state().opponentIds.length ? game.chance.between(0, band - 1) : band - 1);
      state().opponentIds = Array.from({ length: OPPONENTS }, (_, at) => others[from + at * band + pick()].id);
    },

    /**
     * The rival whom the player may attack: one of his opponents or, with the id of a log, the rival who won that
     * fight. That defeat then counts as avenged.
     */
    challenge(logId: number, playerId: string): { rival: Ranked; avenged?: Duel<Fight> } {
      const rival = rowOf(playerId);
      const log = logged(logId);
      const avenged = log?.canAttack && log.rivalId === rival.id ? log : undefined;
      need(logId ? avenged : state().opponentIds.includes(rival.id), Refused.GONE);
      return { rival, avenged };
    },

    /** Moves both scores, and writes the log. */
    settle(rivalId: string, fight: Fight, isAttacker: boolean): Duel<Fight> {
      const own = state();
      const before = [ownRow(), rowOf(rivalId)];
      const [mine, his] = before.map(({ value }) => value);
      const gain = fight.isWin === isAttacker ? scoreShift(mine, his) : -scoreShift(his, mine);
      own.score += gain;
      own.shifts.set(rivalId, (own.shifts.get(rivalId) ?? 0) - gain);
      const sides = before.map(({ id, value, place }) => ({ ...faceOf(rowOf(id)), oldScore: value, oldRank: place }));
      const [attackPlayer, defencePlayer] = isAttacker ? sides : sides.reverse();
      const logId = (own.logs[0]?.logId ?? 0) + 1;
      const canAttack = !isAttacker && fight.isWin;
      const log = { logId, time: game.now(), rivalId, attackPlayer, defencePlayer, fight, canAttack };
      own.logs = [log, ...own.logs].slice(0, KEPT_LOGS);
      return log;
    },

    /** The fields of the mode's message with its log. */
    log: () => ({
      battleLogs: state().logs.map(({ fight, canAttack, ...log }) => ({
        ...log,
        state: resultOf(fight),
        canAttack: Number(canAttack),
      })),
      logTime: state().logTime,
    }),

    /** The fields of its message with a replay, to which the mode adds the fights. */
    replay(logId: number) {
      const { fight, attackPlayer, defencePlayer } = need(logged(logId), Refused.GONE);
      return { fight, status: 1, result: resultOf(fight), attackPlayer, defencePlayer };
    },
  };
}
