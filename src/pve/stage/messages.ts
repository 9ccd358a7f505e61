import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';

/** One enemy of a stage. */
export class ThousandFloorsTowerDeployMonsterMsgVo extends BaseMsg {
  /** The enemy's place, from 1 to 6. */
  pos = new Int8();
  heroId = 0;
  heroLv = new Int16();
  fight = 0;
  star = new Int16();
  quality = new Int8();
}
