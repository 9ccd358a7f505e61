import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';

export class AttMsgVo extends BaseMsg {
  /** One of `AttType`, unless the message says otherwise. */
  type = new Int16();
  value = 0;
}

/** An attribute whose value may need more than 32 bits. */
export class Att64MsgVo extends BaseMsg {
  /** In a price one of `MoneyType`. Other messages say what it means. */
  type = new Int16();
  value64 = new Int64();

  get value(): number {
    return this.value64.value;
  }

  set value(value: number) {
    this.value64.value = value;
  }
}
