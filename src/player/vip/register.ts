import { registerRows } from '#core/config/tables';
import { VipManager } from './VipManager';

registerRows('vip', () => VipManager.getInstance().levels);
