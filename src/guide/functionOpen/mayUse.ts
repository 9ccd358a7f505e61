import { Message } from '#ui/message/Message';
import { SystemOpenManager } from './SystemOpenManager';

/** Whether the player can use a function (`SystemIconID`). If not, he is told what opens it. */
export function mayUse(systemId: number): boolean {
  const vo = SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId);
  if (!vo || vo.isOpened) return true;
  Message.show(vo.conditionDes);
  return false;
}
