import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Prop64BaseMsgVo, type PropBaseCmdVo, PropBaseMsgVo } from '#items/prop/messages';

export class C_HERO_SOUL_COMPOSE extends BaseCmd {
  static readonly CMD = 48400;
  id = 0;
  /** One entry for each card. */
  item_list: PropBaseCmdVo[] = [];
}

export class M_HERO_SOUL_COMPOSE extends BaseMsg {
  static readonly MSG = 48400;
  award_list = [new PropBaseMsgVo()];
}

export class C_HERO_SOUL_COMPOSE_DRAW extends SteadyCmd {
  static readonly CMD = 48401;
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  camp = new Int8();
  /** The score that the box takes. */
  score = 0;
}

export class M_HERO_SOUL_COMPOSE_SCORE_DRAW extends BaseMsg {
  static readonly MSG = 48401;
  award_list = [new PropBaseMsgVo()];
}

export class ComposeScoreMsgVo extends BaseMsg {
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  camp = new Int8();
  score = 0;
  /** The scores of the boxes that the player can claim. */
  awardList = [0];
}

export class M_HERO_SOUL_COMPOSE_SCORE_INFO extends BaseMsg {
  static readonly MSG = 48402;
  list = [new ComposeScoreMsgVo()];
}

export class M_HERO_SOUL_COMPOSE_SCORE_UPDATE extends BaseMsg {
  static readonly MSG = 48403;
  info = new ComposeScoreMsgVo();
}

export const DecomposeOp = { PREVIEW: 1, DECOMPOSE: 2 } as const;

export class C_HERO_SOUL_DECOMPOSE extends BaseCmd {
  static readonly CMD = 48404;
  /** The ids of cards in the bag. */
  soulList: number[] = [];
  heroList: number[] = [];
  /** 1: only asks what the player would get, 2: decomposes. */
  opType = new Int8();
}

export class M_HERO_SOUL_DECOMPOSE extends BaseMsg {
  static readonly MSG = 48404;
  list = [new Prop64BaseMsgVo()];
  /** The same as in the command. */
  opType = new Int8();
}
