import { registerTable } from '#core/config/tables';
import { cultivationOfHeroes } from '../own/questions';
import { HeroDisplaceManager } from './HeroDisplaceManager';
import { SourceType, type StarMapRow } from './rules';

const manager = () => HeroDisplaceManager.getInstance();

registerTable('heroStarMap', (table: Record<string, StarMapRow>) => manager().parseStarMap(table));
cultivationOfHeroes.displacedHeroId = () => manager().heldId(SourceType.HERO);
cultivationOfHeroes.displacedCardId = () => manager().heldId(SourceType.CARD);
