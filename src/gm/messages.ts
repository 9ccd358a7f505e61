import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** Asks for the commands for game masters. The server answers with `M_GM_LIST`. */
export class C_GM_LIST extends SteadyCmd {
  static readonly CMD = 33004;
}

/** A command as the server describes it. */
export class GmCommandMsgVo extends BaseMsg {
  /** The group in which the command is listed. */
  module = '';
  desc = '';
  cmd = '';
  example = '';
}

export class M_GM_LIST extends BaseMsg {
  static readonly MSG = 33004;
  list = [new GmCommandMsgVo()];
}

/** Lets the server run a command. It answers with `M_GM_COMMAND`. */
export class C_GM_COMMAND extends BaseCmd {
  static readonly CMD = 33005;
  cmd = '';
}

export class M_GM_COMMAND extends BaseMsg {
  static readonly MSG = 33005;
  result = '';
}
