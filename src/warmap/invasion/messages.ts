import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export const InvasionStage = { NONE: 0, CAMPS: 1, WAVES: 2 } as const;
export const PARAM_WAVES = 1158;

export class M_NANBAN_INVASION extends BaseMsg {
  static readonly MSG = 25201;
  /** 0: no invasion, 1: the camps on the map, 2: the waves against the players' cities. */
  stage = new Int8();
  stageTwoStartTime = 0;
  nextAttackTime = 0;
  increaseAttackValue = 0;
  increaseDefenceValue = 0;
  decreaseHpValue = 0;
  /** The number of the next wave. */
  waveIndex = new Int8();
  /** 1 if the next wave comes for the player. */
  isAttack = new Int8();
  score = 0;
  /** The claimed awards: rows of the table `nanbanScoreAward`. */
  getAwardIdList = [0];
  /** How many waves the player has beaten. */
  myWave = 0;
  myRank = 0;
  /** How many waves have beaten him. */
  myFailWave = 0;
}

export class C_NANBAN_INVASION extends SteadyCmd {
  static readonly CMD = 51800;
}

export class C_NANBAN_SCORE_AWARD extends SteadyCmd {
  static readonly CMD = 51801;
  id = 0;
}

export class M_NANBAN_SCORE_AWARD extends BaseMsg {
  static readonly MSG = 51802;
  /** 0 for success, or the id of the text that tells the reason. */
  result = 0;
  id = 0;
}

export class C_NANBAN_RANK extends SteadyCmd {
  static readonly CMD = 51803;
}

export class NanbanInvasionRankMsgVo extends BaseMsg {
  rank = new Int16();
  playerId = new Int64();
  playerName = '';
  vipLv = new Int16();
  playerLv = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  headId = 0;
  headFrameId = new Int16();
  score = 0;
}

export class M_NANBAN_RANK extends BaseMsg {
  static readonly MSG = 51804;
  rankList = [new NanbanInvasionRankMsgVo()];
}
