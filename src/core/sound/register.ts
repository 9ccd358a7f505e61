/*
 * Connects sound to the rest of the program on import, so that the table, the controller, touches
 * and the host reach it.
 */
import { clientSide } from '#boot/host/clientSide';
import { registerController } from '../app/controllers';
import { registerTable } from '../config/tables';
import { TouchUtil } from '../util/TouchUtil';
import { BGMController } from './BGMController';
import type { SoundRow } from './SoundConfigVo';
import { SoundManager } from './SoundManager';
import { SoundUtil } from './SoundUtil';

registerTable('sound', (table: Record<string, SoundRow>) => SoundManager.getInstance().parseData(table));
registerController(BGMController);
// These static methods can be handed over unbound, since they don't use `this`.
TouchUtil.playSound = SoundUtil.playEffectSound;
clientSide.stopSound = SoundUtil.stopSound;
clientSide.startSound = SoundUtil.startSound;
