import type {
  ZhengbaBattleCityBattleLogMsgVo,
  ZhengbaBattleCityLogMsgVo,
  ZhengbaBattleCityReportMsgVo,
} from '#pvp/zhengba/data/battleMessages';
import { playerAsRival } from '../../chart/ranking';
import type { Game } from '../../Game';
import type { Values } from '../../records';
import type { Rival } from '../../rivals';
import type { ContestArmy } from '../ContestMap';

export const FREE_TIMES = { pkTimes: 2, callTimes: 1 } as const;

export interface Fight {
  readonly isDuel: boolean;
  readonly report: Values<ZhengbaBattleCityReportMsgVo>;
  readonly callOff: () => void;
}

/** The battle at one city, and the logs of all its battles. */
class Front {
  /** Both sides, in the order of their arrival; empty in peace. */
  queue: ContestArmy[] = [];
  fights: Fight[] = [];
  /** The latest first. */
  battleLog: Values<ZhengbaBattleCityBattleLogMsgVo>[] = [];
  /** The latest last. */
  warLog: Values<ZhengbaBattleCityLogMsgVo>[] = [];
}

export interface Call {
  readonly id: number;
  readonly caller: ContestArmy;
  readonly cityId: number;
  readonly overTime: number;
  count: number;
}

class Battles {
  readonly fronts = new Map<number, Front>();
  /** The troops that rivals' armies have left, by place, until these armies are beaten or their battle is over. */
  readonly troops = new Map<ContestArmy, Map<number, number>>();
  calls: Call[] = [];
  lastCallId = 0;
  free = { ...FREE_TIMES } as Record<keyof typeof FREE_TIMES, number>;
  /** The city whose panel was opened last. */
  panelCityId = 0;
}

export const battlesOf = (game: Game): Battles => game.state(Battles);

export function frontOf(game: Game, cityId: number): Front {
  const { fronts } = battlesOf(game);
  const front = fronts.get(cityId) ?? new Front();
  fronts.set(cityId, front);
  return front;
}

export function ownerOf(game: Game, { owner }: ContestArmy): Rival {
  const { headPic, ...rest } = owner ?? playerAsRival(game);
  return { ...rest, headPic: headPic || rest.sex };
}
