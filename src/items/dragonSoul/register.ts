/*
 * Connects the dragon soul feature to the rest of the program as a side effect of being imported.
 * It hands its controller, windows, hero page, tips, skin tag and config tables to the registries
 * of the core, the UI and the hero pages. The tables and the mark of the hero page lead to one
 * shared manager, which keeps no reference here but is fetched when a callback runs.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { PropType } from '#core/const/PropType';
import { registerTag } from '#engine/theme/tags';
import { markHeroAndPage, registerHeroPage } from '#hero/info/heroPages';
import { PanelTabType } from '#hero/info/PanelTabType';
import { registerTips } from '#ui/tips/tipsOf';
import { registerWindow } from '#ui/window/windows';
import { ComposeProgress } from './ComposeProgress';
import type { ComposeRow, QuenchRow, RebuildRow, SoulSkillRow } from './configs';
import { DragonSoulComposeAwardPanel } from './DragonSoulComposeAwardPanel';
import { DragonSoulController } from './DragonSoulController';
import { DragonSoulManager } from './DragonSoulManager';
import { DragonSoulQuenchPanel } from './DragonSoulQuenchPanel';
import { DragonSoulQuenchViewPanel } from './DragonSoulQuenchViewPanel';
import { DragonSoulRebuildPanel } from './DragonSoulRebuildPanel';
import { DragonSoulSelectSoulPanel } from './DragonSoulSelectSoulPanel';
import { DragonSoulSkillTips } from './DragonSoulSkillTips';
import { DragonSoulSkillViewPanel } from './DragonSoulSkillViewPanel';
import { DragonSoulTabView } from './DragonSoulTabView';
import { DragonSoulTips } from './DragonSoulTips';
import { DragonSoulWearPanel } from './DragonSoulWearPanel';

/**
 * Gives the type checker the class behind each window name. A name here and its string in
 * `registerWindow` below belong together, so rename both.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'dragonSoul.DragonSoulComposeAwardPanel': DragonSoulComposeAwardPanel;
    'dragonSoul.DragonSoulQuenchPanel': DragonSoulQuenchPanel;
    'dragonSoul.DragonSoulQuenchViewPanel': DragonSoulQuenchViewPanel;
    'dragonSoul.DragonSoulRebuildPanel': DragonSoulRebuildPanel;
    'dragonSoul.DragonSoulSelectSoulPanel': DragonSoulSelectSoulPanel;
    'dragonSoul.DragonSoulSkillTips': DragonSoulSkillTips;
    'dragonSoul.DragonSoulSkillViewPanel': DragonSoulSkillViewPanel;
    'dragonSoul.DragonSoulWearPanel': DragonSoulWearPanel;
  }
}

/**
 * A function instead of a constant, so that loading this module doesn't create the manager before
 * a callback needs it.
 */
const manager = () => DragonSoulManager.getInstance();

registerController(DragonSoulController);
registerWindow('dragonSoul.DragonSoulComposeAwardPanel', DragonSoulComposeAwardPanel);
registerWindow('dragonSoul.DragonSoulQuenchPanel', DragonSoulQuenchPanel);
registerWindow('dragonSoul.DragonSoulQuenchViewPanel', DragonSoulQuenchViewPanel);
registerWindow('dragonSoul.DragonSoulRebuildPanel', DragonSoulRebuildPanel);
registerWindow('dragonSoul.DragonSoulSelectSoulPanel', DragonSoulSelectSoulPanel);
registerWindow('dragonSoul.DragonSoulSkillTips', DragonSoulSkillTips);
registerWindow('dragonSoul.DragonSoulSkillViewPanel', DragonSoulSkillViewPanel);
registerWindow('dragonSoul.DragonSoulWearPanel', DragonSoulWearPanel);
registerHeroPage(PanelTabType.HERO_DRAGON_SOUL, DragonSoulTabView);
// Uses the same tab key as the page above, which ties the mark to that page; the manager judges
// the hero it is given.
markHeroAndPage(PanelTabType.HERO_DRAGON_SOUL, (hero) => manager().checkHeroDragonSoulBubble(hero));
// The function is passed without its class, so this call does not bind `this` to DragonSoulTips.
registerTips(PropType.DRAGON_SOUL, DragonSoulTips.showTips);
registerTag('SoulComposeProgress', ComposeProgress);
// The row types in these four callbacks are annotations without a check at run time, so a table
// whose columns change needs its row type and its parser changed too.
registerTable('dragonSoulSkill', (table: Record<string, SoulSkillRow>) => manager().parseSkillCfg(table));
registerTable('dragonSoulCompose', (table: Record<string, ComposeRow>) => manager().parseComposeCfg(table));
registerTable('dragonSoulQuench', (table: Record<string, QuenchRow>) => manager().parseQuenchCfg(table));
registerTable('dragonSoulRebuild', (table: Record<string, RebuildRow>) => manager().parseRebuildCfg(table));
