/*
 * Lays out the price of a star in a row: the item first, then a cell for each material. `show` can
 * be called again for another hero or star; it keeps the cells it has, adds missing ones from the
 * pool and gives back the surplus.
 */
import { BagManager } from '#items/bag/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropGrid } from '#ui/item/PropGrid';
import type { HeroStarConfigVo } from '../../config/growth';
import { HeroSoulMaterialGrid } from './HeroSoulMaterialGrid';

const CELL = 112;
const PITCH = 114;
const NAME_SIZE = 18;

/** The item and the materials that a star costs, centred in their parent. */
export class StepCosts extends BaseContainer {
  private gCostItem: PropGrid;
  private readonly gMaterials: HeroSoulMaterialGrid[] = [];

  protected override configUI(): void {
    this.anchors = { horizontalCenter: 0 };
    this.height = CELL;
    this.gCostItem = this.addChild(new PropGrid());
    this.gCostItem.showCost = true;
    this.gCostItem.nameRoom = PITCH;
    this.gCostItem.setNameLabelSize(NAME_SIZE);
    this.gCostItem.showNameLabel();
  }

  show(heroId: number, { needPropId, cost, soulList, excludeList }: HeroStarConfigVo): void {
    const materials = soulList[heroId] ?? [];
    this.gCostItem.setData(needPropId, cost);
    // `splice` cuts off and returns the surplus: with three cells and one material, the last two
    // are disposed of.
    for (const grid of this.gMaterials.splice(materials.length)) grid.dispose();
    materials.forEach(({ type, effect }, at) => {
      this.gMaterials[at] ??= this.addChild(HeroSoulMaterialGrid.getItem());
      const grid = this.gMaterials[at];
      // The number must be set before `setSoulData`, which builds the slot from it. The item
      // stands at 0, so cell 1 goes to 114 and cell 2 to 228.
      grid.index = at + 1;
      grid.x = PITCH * grid.index;
      grid.setSoulData(heroId, type, effect, excludeList[heroId]);
    });
    this.width = CELL + PITCH * materials.length;
  }

  protected override registerGlobalEventHandler(): void {
    // The material cells listen to the bag themselves.
    this.listen(BagManager.getInstance(), BagManager.UPDATE, () => this.gCostItem.updateTxtRBByCost());
  }
}
