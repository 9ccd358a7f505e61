import { fillOfSlot } from '../star/material/slotTexts';
import { HeroDisplaceManager } from './HeroDisplaceManager';

/** The copies that are picked for the transfer against those that it takes, as markup. */
export function copiesText(): string {
  const manager = HeroDisplaceManager.getInstance();
  const count = manager.getSelectSoulListCount();
  const need = manager.getCountFromHeroId(manager.transferFromId);
  return fillOfSlot({ count, need, isFull: count >= need });
}
