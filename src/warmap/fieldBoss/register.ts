/*
 * Importing this module has the side effect of making the field boss feature available: its
 * top-level calls hand the controller, the windows and the level table to their registries, and it
 * exports nothing.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { FieldBossController } from './FieldBossController';
import { FieldBossMainPanel } from './FieldBossMainPanel';
import { FieldBossManager } from './FieldBossManager';
import { FieldBossMassPanel } from './FieldBossMassPanel';
import { FieldBossPropBuyPanel } from './FieldBossPropBuyPanel';
import { FieldBossWarDetailPanel } from './FieldBossWarDetailPanel';
import { FieldBossWarPanel } from './FieldBossWarPanel';

/**
 * Ties each window name to its panel class for the type checker. The same names are used in the
 * `registerWindow` calls below, so both places change together.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'fieldBoss.FieldBossMainPanel': FieldBossMainPanel;
    'fieldBoss.FieldBossMassPanel': FieldBossMassPanel;
    'fieldBoss.FieldBossPropBuyPanel': FieldBossPropBuyPanel;
    'fieldBoss.FieldBossWarDetailPanel': FieldBossWarDetailPanel;
    'fieldBoss.FieldBossWarPanel': FieldBossWarPanel;
  }
}

registerController(FieldBossController);
registerWindow('fieldBoss.FieldBossMainPanel', FieldBossMainPanel);
registerWindow('fieldBoss.FieldBossMassPanel', FieldBossMassPanel);
registerWindow('fieldBoss.FieldBossPropBuyPanel', FieldBossPropBuyPanel);
registerWindow('fieldBoss.FieldBossWarDetailPanel', FieldBossWarDetailPanel);
registerWindow('fieldBoss.FieldBossWarPanel', FieldBossWarPanel);
// The manager is fetched inside the callback, so the rows are looked up when the registry calls
// it.
registerRows('fieldBossLevel', () => FieldBossManager.getInstance().levels);
