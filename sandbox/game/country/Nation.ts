// The player's nation, whose members are the rivals of his camp.
import { rowsOf } from '#content/tables';
import type { CountryLevelRow } from '#country/nation/configs';
import { CountryParam, KING, LOG_SEPARATOR, LogAttrType } from '#country/nation/constants';
import { M_COUNTRY_LOG_ADD } from '#country/nation/messages';
import type { Start } from '../../Account';
import type { Amount } from '../bag/Bag';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import type { Rival } from '../rivals';
import { HOUR } from '../time';
import type { Spot } from '../warmap/Tile';

declare module '../deeds' {
  interface DeedKinds {
    buildNation: 'builds and donations for the nation';
    helpAlly: 'requests of countrymen that the player has helped';
    nationWar: "battles for nations' cities that the player has fought in";
    riseInNobility: 'ranks of nobility gained';
    vote: 'votes cast in elections';
  }
}

/** A rival, or the player. */
export type Member = Pick<Rival, 'id' | 'name' | 'sex' | 'headPic' | 'camp' | 'fight'>;

/** What fills a placeholder of the log: a name, a place that leads to the map, or items. */
type LogValue = string | Spot | Amount;

export const LEVELS = rowsOf<CountryLevelRow>('countryLevel');
const FIRST_LEVEL: Readonly<Record<Start, number>> = { new: 1, middle: 2, late: 5 };
/** A nation begins with this share of the experience for its next level. The player can give the rest within a day. */
const FIRST_SHARE = 0.95;
/** The offices that the strongest members hold at first. The others are vacant until somebody is appointed. */
const FIRST_OFFICES = [KING, 2, 3, 5];

class Nation {
  exp: number;
  notice = '众将士齐心协力，共图天下！每日记得建设与互助，国战时听候召唤。';
  /** The holder of each office, by the office. */
  readonly holders = new Map<number, { readonly member: Member; readonly since: number }>();
  readonly log: ReturnType<typeof logLine>[] = [];

  constructor(public level: number) {
    this.exp = Math.round((LEVELS[level + 1]?.country_exp ?? 0) * FIRST_SHARE);
  }
}

export class Nations {
  readonly byCamp = new Map<number, Nation>();
  /** What the kings of a merged server have called their camps. */
  readonly names = new Map<number, string>();

  constructor(readonly start: Start) {}
}

class NationNews {
  readonly tellers: (() => void)[] = [];
}

export const campOf = (game: Game): number => game.player.camp.value;

/** The strongest first, without the player. */
export const membersOf = (game: Game): Rival[] => game.world.rivals.filter(({ camp }) => camp === campOf(game));

export function playerAsMember(game: Game): Member {
  const { id, name, sex, headPic, fight } = game.player;
  return { id: id.toString(), name, sex: sex.value, headPic, camp: campOf(game), fight };
}

export function nationOf(game: Game): Nation {
  const { byCamp, start } = game.state(Nations);
  const nation = byCamp.get(campOf(game)) ?? found(game, FIRST_LEVEL[start]);
  byCamp.set(campOf(game), nation);
  return nation;
}

function found(game: Game, level: number): Nation {
  const nation = new Nation(level);
  const members = membersOf(game);
  const since = game.now() - 20 * HOUR;
  if (!members.length) return nation;
  for (const [i, offId] of FIRST_OFFICES.entries()) nation.holders.set(offId, { member: members[i], since });
  nation.log.push(
    logLine(since, '{0}众望所归，登基为王', [members[0].name]),
    logLine(since + HOUR, '{0}任命{1}为{2}', [members[0].name, members[1].name, '丞相']),
    logLine(since + 9 * HOUR, '{0}率军驻守{1}，以防敌国来犯', [members[2].name, { x: 85, y: 155 }]),
  );
  return nation;
}

function attrOf(value: LogValue) {
  if (typeof value === 'string') return { type: LogAttrType.TEXT, params: value };
  if ('tid' in value) return { type: LogAttrType.ITEM, params: [value.tid, value.count].join(LOG_SEPARATOR) };
  return { type: LogAttrType.PLACE, params: [value.x, value.y].join(LOG_SEPARATOR) };
}

const logLine = (time: number, content: string, values: readonly LogValue[]) => ({
  time,
  content,
  logAttrMsgArray: values.map(attrOf),
});

/** `writeLog(game, '{0}攻占了{1}', name, tile)`. */
export function writeLog(game: Game, content: string, ...values: LogValue[]): void {
  const { log } = nationOf(game);
  const logMsg = logLine(game.now(), content, values);
  if (log.push(logMsg) > parameter(CountryParam.LOG_LENGTH)) log.shift();
  game.send(M_COUNTRY_LOG_ADD, { logMsg });
}

/**
 * Registers what the client is told of its nation. It runs at each start, after a change of nation, and each morning.
 */
export function onNationInfo(game: Game, tell: () => void): void {
  game.rules(NationNews).tellers.push(tell);
}

export function tellNation(game: Game): void {
  if (campOf(game)) for (const tell of game.rules(NationNews).tellers) tell();
}
