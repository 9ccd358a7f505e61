/*
 * Adds nothing to its base; it gives quality steps a cell class of their own.
 */
import { HeroSoulSelectItem } from '../star/material/HeroSoulSelectItem';

export class HeroUpgradeQualitySoulSelectItem extends HeroSoulSelectItem {}
