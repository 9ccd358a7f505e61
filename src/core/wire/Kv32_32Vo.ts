import type { Kv32_32MsgVo } from './messages';

/** A number by its key, as the client keeps it. */
export class Kv32_32Vo {
  type = 0;
  value = 0;

  setData({ type, value }: Kv32_32MsgVo): void {
    this.type = type;
    this.value = value;
  }
}
