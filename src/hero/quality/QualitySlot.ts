/*
 * Decides what a slot of a quality step accepts and where its picks go. The first slot narrows its
 * choice to the hero when `wantsHero` holds; otherwise the candidates and the objections come from
 * `MaterialSlot`. Picks are kept in `HeroUpgradeQualityManager` under the slot's index.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropManager } from '#items/prop/PropManager';
import { heroIdOfItem, type MaterialPick, MaterialType, PickType } from '../config/materials';
import { HeroManager } from '../own/HeroManager';
import { cultivationOfHeroes } from '../own/questions';
import { MaterialSlot } from '../star/material/MaterialSlot';
import { HeroUpgradeQualityManager } from './HeroUpgradeQualityManager';

const TEXT_DISPLACED_HERO = 14076;
export const MAIN_SLOT = 0;

/** A slot of a quality step. The first slot takes the hero himself, who isn't used up. */
export class QualitySlot extends MaterialSlot {
  /** Whether the slot takes only the hero whom its card names. */
  get wantsHero(): boolean {
    const { type, effect } = this.material;
    if (this.index !== MAIN_SLOT || type !== MaterialType.CARD) return false;
    const hero = HeroManager.getInstance().getOneHeroInfoMsg(heroIdOfItem(effect[0]));
    // He must still have the colour of his card. A hero whom the player doesn't own, or a card
    // without a configuration, gives false, and the slot falls back to the inherited candidates.
    return !!hero && hero.quality === PropManager.getInstance().getPropConfigData(effect[0])?.color;
  }

  override get candidates(): MaterialPick[] {
    return this.wantsHero ? [{ type: PickType.HERO, id: heroIdOfItem(this.material.effect[0]) }] : super.candidates;
  }

  protected override objectionTo(entry: MaterialPick): string | null {
    if (this.index !== MAIN_SLOT || entry.type !== PickType.HERO) return super.objectionTo(entry);
    return entry.id === cultivationOfHeroes.displacedHeroId() ? LanguageUtil.getLanguage(TEXT_DISPLACED_HERO) : null;
  }

  /**
   * Nothing is kept in the slot here: the manager holds the picks by index.
   */
  protected override store(picks: MaterialPick[]): null {
    HeroUpgradeQualityManager.getInstance().updateSelectSoulList(this.index, picks);
    return null;
  }
}
