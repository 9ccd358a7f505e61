import { MainCityMapId } from '#core/const/MainCityMapId';
import { PropType } from '#core/const/PropType';
import { Manager } from '#core/state/Manager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { shortFor } from '#ui/cost/price';
import { BagManager } from '../bag/BagManager';
import { DragonSoulManager } from '../dragonSoul/DragonSoulManager';
import type { Amount } from '../prop/amounts';
import type { PropVo } from '../prop/PropVo';
import { awardOf } from '../prop/propOf';
import { EquipComposeManager } from './compose/EquipComposeManager';
import { type CompoundRow, CompoundType, FORGE_SPEED_UP_ITEMS, type ForgeTable, recipeCost } from './recipes';
import { type Reported, TreasureForge } from './TreasureForge';
import { TreasureRecipes } from './TreasureRecipes';

/** The forge. Treasures of heroes, war horses and jewels are made at once; the player's own treasures take time. */
export class CompoundManager extends Manager {
  static readonly SPEED_UP_ITEM_ID_LIST = FORGE_SPEED_UP_ITEMS;

  readonly recipes = this.kept(new TreasureRecipes());
  readonly treasures = new TreasureForge(this);
  /** Whether the forge may have a red dot for what can be made. The dot ends when the player opens the forge. */
  gFirstOpen = this.kept(true);
  /** Whether the bag has got a jewel since the player last opened the jewels' page. */
  needTipJewel = false;
  /** The recipes by compound type and composite type. */
  private gConfigDataArray = this.kept<CompoundRow[][][]>([]);
  private readonly rowsByProduct = this.kept(new Map<number, CompoundRow>());
  /** The price of each product: items first, then currencies. */
  private readonly costs = this.kept(new Map<number, readonly Amount[]>());
  private gJewelCountData: ReadonlyMap<number, number> | null = null;

  parseConfigData(table: ForgeTable<CompoundRow>): void {
    this.gConfigDataArray = [];
    this.rowsByProduct.clear();
    this.costs.clear();
    for (const row of Object.values(table)) {
      this.gConfigDataArray[row.totaltype] ??= [];
      const groups = this.gConfigDataArray[row.totaltype];
      while (groups.length <= row.detailedtype) groups.push([]);
      groups[row.detailedtype].push(row);
      this.rowsByProduct.set(row.equip_id, row);
      this.costs.set(row.equip_id, recipeCost(row));
    }
  }

  getConfigDataArray(compoundType: number): readonly (readonly CompoundRow[])[];
  getConfigDataArray(compoundType: number, compositeType: number): readonly CompoundRow[];
  getConfigDataArray(compoundType: number, compositeType?: number): readonly unknown[] {
    const groups = this.gConfigDataArray[compoundType] ?? [];
    return compositeType === undefined ? groups : (groups[compositeType] ?? []);
  }

  getRecipe(product: number): CompoundRow | null {
    return this.rowsByProduct.get(product) ?? null;
  }

  /** The price of a product: items first, then currencies. */
  getMaterialDataArray(product: number): PropVo[] {
    return (this.costs.get(product) ?? []).map(awardOf);
  }

  checkCompositeMaterialEnough(product: number): 0 | 1 {
    const cost = this.costs.get(product);
    return cost && !shortFor(cost) ? 1 : 0;
  }

  /** The first recipe of a compound type that the player can pay for. */
  getAffordableRecipe(compoundType: number): CompoundRow | null {
    return (
      this.getConfigDataArray(compoundType)
        .flat()
        .find(({ equip_id }) => this.checkCompositeMaterialEnough(equip_id)) ?? null
    );
  }

  getCompositeBubbleState(compoundType: number, compositeType: number): boolean {
    return this.getConfigDataArray(compoundType, compositeType).some(({ equip_id }) =>
      this.checkCompositeMaterialEnough(equip_id),
    );
  }

  /** Whether the player can begin to make a treasure now. */
  getTreasureBubbleState(): boolean {
    return (
      !this.treasures.getTreasureCompounding() &&
      this.recipes.treasureCompoundSuitIdList.some((suit) => this.treasures.checkSuitTreasureCanMake(suit))
    );
  }

  getCompoundBubbleState(): boolean {
    return Object.values(CompoundType).some((type) => this.getAffordableRecipe(type)) || this.getTreasureBubbleState();
  }

  updateCompoundBubbleState(): void {
    const invites =
      this.gFirstOpen &&
      (this.getCompoundBubbleState() || EquipComposeManager.getInstance().getEquipComposeBubbleState());
    MainCityManager.getInstance().setMapRedBubble(
      MainCityMapId.FORGE,
      invites || DragonSoulManager.getInstance().getDragonSoulComposeBubble() ? 1 : 0,
    );
  }

  /** Ends the red dot that invites the player to open the forge. */
  noteOpened(): void {
    this.gFirstOpen = false;
    this.updateCompoundBubbleState();
  }

  updateJewelCountData(): void {
    const before = this.gJewelCountData;
    const counts = new Map<number, number>();
    for (const { tid, count } of BagManager.getInstance().getPropListByType(PropType.JEWEL))
      counts.set(tid, (counts.get(tid) ?? 0) + count);
    if (!before || [...counts].some(([tid, count]) => count > (before.get(tid) ?? 0))) this.needTipJewel = true;
    this.gJewelCountData = counts;
  }

  // Other features call these on the manager, which passes the calls on to its parts.

  get treasureCompoundSuitIdList(): number[] {
    return this.recipes.treasureCompoundSuitIdList;
  }

  readonly getTreasureCompoundMaterialExchangeList = (tid: number) =>
    this.recipes.getTreasureCompoundMaterialExchangeList(tid);

  readonly getTreasureCompoundShowListBySuit = (suit: number) => this.treasures.getTreasureCompoundShowListBySuit(suit);
  readonly checkSuitTreasureCanMake = (suit: number) => this.treasures.checkSuitTreasureCanMake(suit);
  readonly getTreasureCompounding = () => this.treasures.getTreasureCompounding();
  readonly isTreasureCompoundingNotFinished = () => this.treasures.isTreasureCompoundingNotFinished();
  readonly hasTreasurCompoundFinished = () => this.treasures.hasTreasurCompoundFinished();
  readonly updateTreasureCompoundingList = (list: readonly Reported[]) =>
    this.treasures.updateTreasureCompoundingList(list);
  readonly countWorkItem = () => this.treasures.countWorkItem();
  readonly getTreasureCompoundSpeedUpIds = (seconds: number) => this.treasures.getTreasureCompoundSpeedUpIds(seconds);
  readonly getSpeedItemSpeedUpTime = (tid: number) => this.treasures.getSpeedItemSpeedUpTime(tid);
}
