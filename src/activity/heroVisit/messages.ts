/*
 * The messages of the daily gifts: the server lists the days, the client asks for one of them, and
 * the answer has the form of a list entry.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';
import { ClaimState } from '../shared/ClaimState';

/**
 * These are the shared claim states under other names, which is why the manager can take a `state`
 * from the wire as a `ClaimState` without converting it.
 */
export const GOD_HERO_VISIT_STATE = {
  NOT: ClaimState.LOCKED,
  CANGET: ClaimState.READY,
  GOT: ClaimState.TAKEN,
} as const;

class GodHeroVisitMsgVo extends BaseMsg {
  day = new Int8();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
  awardList = [new PropBaseMsgVo()];
}

export class M_GOD_HERO_VISIT_INFO extends BaseMsg {
  static readonly MSG = 58200;
  dataList = [new GodHeroVisitMsgVo()];
}

export class C_GOD_HERO_VISIT_TAKE extends SteadyCmd {
  static readonly CMD = 58201;
  day = new Int8();
}

export class M_GOD_HERO_VISIT_TAKE extends GodHeroVisitMsgVo {
  static readonly MSG = 58201;
}
