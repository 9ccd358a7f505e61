/*
 * Makes the soul weapon feature known to the application: its controller, three windows, a skin
 * tag and two configuration tables. It works by its side effects on import, so nothing here takes
 * effect until the module is loaded.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import type { SoulWeaponLevelRow, SoulWeaponRow } from './records';
import { SoulWeaponSheet } from './SoulWeaponSheet';
import { SoulWeaponStrengPanel } from './SoulWeaponStrengPanel';
import { SoulWeaponsAwakenPanel } from './SoulWeaponsAwakenPanel';
import { SoulWeaponsController } from './SoulWeaponsController';
import { SoulWeaponsManager } from './SoulWeaponsManager';
import { SoulWeaponTip } from './SoulWeaponTip';

declare module '#ui/window/windows' {
  // Merged into the shared interface, which ties each window name to its class. The names must
  // match those given to registerWindow and to creatPanel.
  interface Windows {
    SoulWeaponsAwakenPanel: SoulWeaponsAwakenPanel;
    SoulWeaponStrengPanel: SoulWeaponStrengPanel;
    SoulWeaponTip: SoulWeaponTip;
  }
}

/**
 * A function and not a value, so the manager is asked for when a table arrives and not while
 * modules are still loading.
 */
const weapons = () => SoulWeaponsManager.getInstance();

registerController(SoulWeaponsController);
registerWindow('SoulWeaponsAwakenPanel', SoulWeaponsAwakenPanel);
registerWindow('SoulWeaponStrengPanel', SoulWeaponStrengPanel);
registerWindow('SoulWeaponTip', SoulWeaponTip);
registerTag('SoulWeaponSheet', SoulWeaponSheet);
registerTable('soulWeapon', (rows: Record<string, SoulWeaponRow>) => weapons().parseBaseCfg(rows));
registerTable('soulWeaponLevel', (rows: Record<string, SoulWeaponLevelRow>) => weapons().parseSoulWeaponlvlCfg(rows));
