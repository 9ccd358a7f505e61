/*
 * Connects the forge to the rest of the client as a side effect of being imported. It registers
 * the controllers, the windows under their names, the parsers of the four configuration tables and
 * the jumps that open the forge from elsewhere. Last, it fills in a question that item tips ask
 * about the forge.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { registerWindow } from '#ui/window/windows';
import { CompoundController } from './CompoundController';
import { CompoundManager } from './CompoundManager';
import { EquipComposeController } from './compose/EquipComposeController';
import { EquipComposeManager, type EquipComposeRow } from './compose/EquipComposeManager';
import { EquipComposePanel } from './compose/EquipComposePanel';
import { CompoundPanel } from './compound/CompoundPanel';
import type { CompoundRow, ForgeTable, MaterialExchangeRow, TreasureCompoundRow } from './recipes';
import { TreasureCompoundMaterialExchangePanel } from './treasure/TreasureCompoundMaterialExchangePanel';
import { TreasureCompoundPanel } from './treasure/TreasureCompoundPanel';
import { TreasureCompoundSpeedUpPanel } from './treasure/TreasureCompoundSpeedUpPanel';

/**
 * Merging the names into `Windows` ties each name to its class for the compiler. A new window
 * needs an entry here as well as a call of `registerWindow`.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'compound.CompoundPanel': CompoundPanel;
    'compound.TreasureCompoundPanel': TreasureCompoundPanel;
    'compound.TreasureCompoundSpeedUpPanel': TreasureCompoundSpeedUpPanel;
    'compound.TreasureCompoundMaterialExchangePanel': TreasureCompoundMaterialExchangePanel;
    'equipCompose.EquipComposePanel': EquipComposePanel;
  }
}

/**
 * A function and not a constant, so that the manager is fetched when a table or a question arrives
 * and not while modules are still loading.
 */
const forge = () => CompoundManager.getInstance();

registerController(CompoundController);
registerController(EquipComposeController);
registerWindow('compound.CompoundPanel', CompoundPanel);
registerWindow('compound.TreasureCompoundPanel', TreasureCompoundPanel);
registerWindow('compound.TreasureCompoundSpeedUpPanel', TreasureCompoundSpeedUpPanel);
registerWindow('compound.TreasureCompoundMaterialExchangePanel', TreasureCompoundMaterialExchangePanel);
registerWindow('equipCompose.EquipComposePanel', EquipComposePanel);

registerTable('compound', (table: ForgeTable<CompoundRow>) => forge().parseConfigData(table));
registerTable('treasureCompound', (table: ForgeTable<TreasureCompoundRow>) =>
  forge().recipes.parseTreasureCompoundData(table),
);
registerTable('treasureMaterialExchange', (table: ForgeTable<MaterialExchangeRow>) =>
  forge().recipes.parseTreasureCompoundMaterialExchangeData(table),
);
registerTable('equipCompose', (table: ForgeTable<EquipComposeRow>) =>
  EquipComposeManager.getInstance().parseConfig(table),
);

registerJump(HandlerType.OPEN_FORGE_PANEL, (params) => {
  // Blank parameters are dropped first because Number('') is 0, which would count as a tab. ['3',
  // ''] thus gives tab 3 and leaves the other two undefined.
  const [tab, compositeType, product] = params.filter((param) => param !== '').map(Number);
  // Without a tab the data is undefined as a whole, not a tuple of undefined places.
  GameDispatcher.send(EventName.OPEN_COMPOUND_PANEL, tab === undefined ? undefined : [tab, compositeType, product]);
});
// A missing or unreadable tab becomes NaN, which `|| 0` turns into the first tab.
registerJump(HandlerType.OPEN_EQUIP_COMPOSE_PANEL, ([tab]) =>
  GameDispatcher.send(EventName.OPEN_EQUIP_COMPOSE_PANEL, Number(tab) || 0),
);

tipQuestions.forgePageOf = (compoundType, tid) => {
  // Groups count from 0, so -1 can stand for a product without a recipe or with one of another
  // compound type.
  const recipe = forge().getRecipe(tid);
  return recipe?.totaltype === compoundType ? recipe.detailedtype : -1;
};
