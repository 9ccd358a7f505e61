/*
 * Defines what the client and the server exchange to load and save the settings and to submit
 * feedback. Both settings travel together in either direction, and the answer to a feedback has no
 * fields of its own.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class C_CLIENT_CONFIG extends SteadyCmd {
  static readonly CMD = 43560;
}

export class M_CLIENT_CONFIG extends BaseMsg {
  static readonly MSG = 43561;
  isShowEffect = new Int8();
  isShowFightDataView = new Int8();
}

export class C_SAVE_CLIENT_CONFIG extends SteadyCmd {
  static readonly CMD = 43562;
  isShowEffect = new Int8();
  isShowFightDataView = new Int8();
}

export class C_SUBMIT_FEEDBACK extends SteadyCmd {
  static readonly CMD = 43563;
  /** 1 for a fault, 2 for a suggestion, 3 for a problem with a payment. */
  type = new Int8();
  content = '';
}

export class M_SUBMIT_FEEDBACK extends BaseMsg {
  static readonly MSG = 43564;
}
