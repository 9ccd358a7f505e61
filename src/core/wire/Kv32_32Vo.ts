import type { Kv32_32MsgVo } from './messages';

/** A pair of a key and a number. This is the client's record for `Kv32_32MsgVo`. */
export class Kv32_32Vo {
  type = 0;
  value = 0;

  setData({ type, value }: Kv32_32MsgVo): void {
    this.type = type;
    this.value = value;
  }
}
