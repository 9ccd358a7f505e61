import { BaseMsg } from './BaseMsg';
import { Int16 } from './Int16';
import { Int64 } from './Int64';

/** An attribute (`AttType`) of a hero, an item, a building or the player, and its value. */
export class AttMsgVo extends BaseMsg {
  type = new Int16();
  value = 0;
}

/** The same for amounts that may need 64 bits, such as currencies. */
export class Att64MsgVo extends BaseMsg {
  type = new Int16();
  value64 = new Int64();

  get value(): number {
    return this.value64.value;
  }

  set value(value: number) {
    this.value64.value = value;
  }
}
