/*
 * Importing this module plugs the feature into the client's registries: a controller, four
 * windows, four config tables and one answer for the tips. It exports nothing, so its whole effect
 * comes from the calls that run while it loads. The table callbacks and the tips' question all end
 * in the same manager, which parses the rows and later answers from them.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { registerWindow } from '#ui/window/windows';
import type { SkillRow, UpgradeAttrRow, UpgradeRow, UpStarRow } from './configs';
import { HighGradeEquipController } from './HighGradeEquipController';
import { HighGradeEquipManager } from './HighGradeEquipManager';
import { HighGradeEquipPanel } from './HighGradeEquipPanel';
import { HighGradeEquipUpGradeAttrDetailPanel } from './HighGradeEquipUpGradeAttrDetailPanel';
import { HighGradeEquipUpStarDetailPanel, HighGradeEquipUpStarSuccessPanel } from './starPanels';

/**
 * Types only, with no effect at run time. Each key must be spelt exactly as in its
 * `registerWindow` call below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'highGradeEquip.HighGradeEquipPanel': HighGradeEquipPanel;
    'highGradeEquip.HighGradeEquipUpGradeAttrDetailPanel': HighGradeEquipUpGradeAttrDetailPanel;
    'highGradeEquip.HighGradeEquipUpStarDetailPanel': HighGradeEquipUpStarDetailPanel;
    'highGradeEquip.HighGradeEquipUpStarSuccessPanel': HighGradeEquipUpStarSuccessPanel;
  }
}

/**
 * A function and not a constant, so that the singleton is fetched when a callback runs, not by
 * this line.
 */
const manager = () => HighGradeEquipManager.getInstance();

registerController(HighGradeEquipController);
registerWindow('highGradeEquip.HighGradeEquipPanel', HighGradeEquipPanel);
registerWindow('highGradeEquip.HighGradeEquipUpGradeAttrDetailPanel', HighGradeEquipUpGradeAttrDetailPanel);
registerWindow('highGradeEquip.HighGradeEquipUpStarDetailPanel', HighGradeEquipUpStarDetailPanel);
registerWindow('highGradeEquip.HighGradeEquipUpStarSuccessPanel', HighGradeEquipUpStarSuccessPanel);
registerTable('highGradeLevel', (rows: Record<string, UpgradeRow>) => manager().parseUpgradeConfigData(rows));
registerTable('highGradeStar', (rows: Record<string, UpStarRow>) => manager().parseUpStarConfigData(rows));
registerTable('highGradeSkill', (rows: Record<string, SkillRow>) => manager().parseStarSkillConfigData(rows));
registerTable('highGradeSpecial', (rows: Record<string, UpgradeAttrRow>) => manager().parseUpgradeAttrConfigData(rows));

// Fills a slot that the tips own, so they can ask for star skills without importing this feature.
tipQuestions.starSkillsOf = (tid) => manager().getStarSkills(tid);
