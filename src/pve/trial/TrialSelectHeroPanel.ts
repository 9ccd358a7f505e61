/*
 * Offers the player's heroes in the state the trial has left them in. The candidates of the base
 * class are exchanged for the manager's trial copies, so the rows show the remaining troops of the
 * run, and a pick is checked against them before the base class handles it.
 */
import { EventName } from '#core/bus/EventName';
import { ComSelectHeroItem } from '#hero/head/ComSelectHeroItem';
import type { HeroVo } from '#hero/own/HeroVo';
import { HeroPicker } from '#hero/team/pick/HeroPicker';
import { Message } from '#ui/message/Message';
import { HeroTrialManager } from './HeroTrialManager';

const TEXT_FALLEN = 7623005;
const FALLEN_TINT = 0x606060;

class TrialSelectHeroItemView extends ComSelectHeroItem {
  override updateView(hero: HeroVo): void {
    super.updateView(hero);
    const isFallen = hero.leftBingli <= 0;
    this.gHpProgress.visible = true;
    this.gHpProgress.setValue(hero.leftBingli, hero.totalHp);
    this.gDeathImg.visible = isFallen;
    // Both cases set the tint, so a row that showed a fallen hero is bright again for the next
    // one.
    this.gHeroImg.tint = isFallen ? FALLEN_TINT : 0xffffff;
  }
}

/** The window for choosing a hero. Fallen heroes come last and can't be chosen. */
export class TrialSelectHeroPanel extends HeroPicker {
  static readonly HERO_SELECT_ITEM = EventName.HERO_SELECT_ITEM;

  constructor() {
    super(TrialSelectHeroItemView);
  }

  protected override candidates(embattleId: number, heroId: number): readonly HeroVo[] {
    // flatMap drops a hero for whom the manager has no trial copy, since an empty array adds
    // nothing.
    const copies = super
      .candidates(embattleId, heroId)
      .flatMap((hero) => HeroTrialManager.getInstance().getTrialHeroVo(hero.heroId) ?? []);
    return [...copies.filter(({ isFallen }) => !isFallen), ...copies.filter(({ isFallen }) => isFallen)];
  }

  protected override pick(index: number): void {
    // An index without a hero gives undefined <= 0, which is false, so it goes on to super.pick.
    if (this.gHeroes[index]?.leftBingli <= 0) Message.say(TEXT_FALLEN);
    else super.pick(index);
  }

  protected announce(hero: HeroVo): void {
    this.appDispatcher(TrialSelectHeroPanel.HERO_SELECT_ITEM, hero);
  }
}
