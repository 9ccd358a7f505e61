/*
 * Wires the god weapon feature into the game as a side effect of being imported; it exports
 * nothing. Windows, tags, the controller and a jump are entered in their registries under fixed
 * names, and the hero panel gets its weapon page. Each config table is bound to a callback that
 * hands its rows to the manager, which therefore holds the parsed data the rest of the feature
 * reads.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerTag } from '#engine/theme/tags';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { GrowthTable } from '../att/GrowthTable';
import { HeroEnterTab, heroEnterPages } from '../list/enterPages';
import type { GodWeaponChangeRow, GodWeaponRaiseRows, GodWeaponRow } from './configs';
import { GodWeaponChangePanel } from './GodWeaponChangePanel';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponMainView } from './GodWeaponMainView';
import { GodWeaponManager } from './GodWeaponManager';
import { GodWeaponPreviewView } from './GodWeaponPreviewView';
import { GodWeaponRebirthPrePanel } from './GodWeaponRebirthPrePanel';
import { GodWeaponSelectView } from './GodWeaponSelectView';
import { GodWeaponSignetPanel } from './GodWeaponSignetPanel';
import { GodWeaponTabView } from './GodWeaponTabView';
import { WeaponSkillCard } from './WeaponSkillCard';

/**
 * Merges these names into the window registry's type. It has no effect at run time, so a new
 * window needs both an entry here and a registerWindow call below under the same name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    GodWeaponChangePanel: GodWeaponChangePanel;
    GodWeaponMainView: GodWeaponMainView;
    GodWeaponPreviewView: GodWeaponPreviewView;
    GodWeaponRebirthPrePanel: GodWeaponRebirthPrePanel;
    GodWeaponSelectView: GodWeaponSelectView;
    GodWeaponSignetPanel: GodWeaponSignetPanel;
  }
}

/**
 * Fetches the singleton at each call instead of keeping it in a constant, so evaluating this line
 * doesn't create it yet.
 */
const manager = () => GodWeaponManager.getInstance();

registerController(GodWeaponController);
registerWindow('GodWeaponChangePanel', GodWeaponChangePanel);
registerWindow('GodWeaponMainView', GodWeaponMainView);
registerWindow('GodWeaponPreviewView', GodWeaponPreviewView);
registerWindow('GodWeaponRebirthPrePanel', GodWeaponRebirthPrePanel);
registerWindow('GodWeaponSelectView', GodWeaponSelectView);
registerWindow('GodWeaponSignetPanel', GodWeaponSignetPanel);
registerTag('GrowthTable', GrowthTable, { room: 'number' });
registerTag('WeaponSkillCard', WeaponSkillCard);

registerTable('godWeapon', (rows: Record<string, GodWeaponRow>) => manager().parseWeaponCfg(rows));
// The four growth tables share one row type, so the compiler won't notice if two of them are
// swapped; the table's name must fit the parser.
registerTable('godWeaponLevel', (rows: GodWeaponRaiseRows) => manager().levels.parse(rows));
registerTable('godWeaponSkill', (rows: GodWeaponRaiseRows) => manager().skills.parse(rows));
registerTable('godWeaponRefine', (rows: GodWeaponRaiseRows) => manager().refinings.parse(rows));
registerTable('godWeaponCasting', (rows: GodWeaponRaiseRows) => manager().castings.parse(rows));
registerTable('godWeaponChange', (rows: Record<string, GodWeaponChangeRow>) => manager().parseChangeCfg(rows));
registerTable('godWeaponChangeLevel', (rows: GodWeaponRaiseRows) => manager().parseChangeLevelUpCfg(rows));

heroEnterPages[HeroEnterTab.GOD_WEAPON] = {
  page: GodWeaponTabView,
  // The search stops at the first weapon with something to report, and an empty list gives no dot.
  hasDot: () =>
    manager()
      .getGodWeaponList()
      .some((weapon) => manager().checkWeaponBubble(weapon)),
};
registerJump(HandlerType.OPEN_GOD_WEAPON, () =>
  GameDispatcher.send(EventName.SHOW_HERO_ENTER_PANEL, HeroEnterTab.GOD_WEAPON),
);
