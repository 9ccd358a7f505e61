import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

export class C_ACTIVITY_NOTICE_INFO extends BaseCmd {
  static readonly CMD = 44490;
}

export class GamePlayMsgVo extends BaseMsg {
  id = new Int16();
  count = 0;
}

export class M_ACTIVITY_NOTICE_INFO extends BaseMsg {
  static readonly MSG = 44490;
  gamePlayArr = [new GamePlayMsgVo()];
}
