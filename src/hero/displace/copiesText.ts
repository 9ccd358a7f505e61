import { fillOfSlot } from '../star/material/slotTexts';
import { HeroDisplaceManager } from './HeroDisplaceManager';

/** The chosen copies and the needed number, as markup. */
export function copiesText(): string {
  const manager = HeroDisplaceManager.getInstance();
  const count = manager.getSelectSoulListCount();
  const need = manager.getCountFromHeroId(manager.transferFromId);
  return fillOfSlot({ count, need, isFull: count >= need });
}
