import { Message } from '#ui/message/Message';
import { SystemOpenManager } from './SystemOpenManager';

/** Whether the player may use a function (`SystemIconID`); if not, he is told what opens it. */
export function mayUse(systemId: number): boolean {
  const vo = SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId);
  if (!vo || vo.isOpened) return true;
  Message.show(vo.conditionDes);
  return false;
}
