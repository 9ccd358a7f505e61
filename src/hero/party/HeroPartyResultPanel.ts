import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import { type GuidePlace, pointAt, tutorial } from '#guide/tutorial/tutorial';
import type { PropVo } from '#items/prop/PropVo';
import { HeroPartyController } from './HeroPartyController';
import { HeroPartyManager } from './HeroPartyManager';
import { whenPayable } from './paying';
import type { SoulFromHeroVo } from './records';
import { SummonResultPanel } from './SummonResultPanel';
import { campOfSummon, type Summon, SummonType } from './summons';

/** Text ids: the line below the result, and the text of the button. */
const PARTY_TEXTS = [50022, 50023];
const CAMP_TEXTS = [994332, 994333];
const GUIDED: readonly GuidePlace[] = [
  ['HERO_PARTY', 3],
  ['HERO_PARTY', 6],
  ['HERO_PARTY_2', 3],
];

/** Shows the result of a summon in the tavern. */
export class HeroPartyResultPanel extends SummonResultPanel {
  private next: Summon;

  protected get leastShownQuality(): number {
    return ColorType.GREEN;
  }

  override active(): void {
    super.active();
    // The server may tell only after the result that the free summon is used up. Then the button needs its price.
    this.listen(HeroPartyManager.getInstance(), EventName.CHANGE_HEROPARTY_TIMEINFO, this.refreshCost);
  }

  showHeroAndItem(
    heroIds: readonly number[],
    items: readonly PropVo[],
    turned: readonly SoulFromHeroVo[],
    type: number,
    count: number,
  ): void {
    this.next = { type: type === SummonType.FIRST ? SummonType.GOLD : type, count };
    [this.gTxt1.textId, this.gBtnAgain.descId] = campOfSummon(type) ? CAMP_TEXTS : PARTY_TEXTS;
    this.refreshCost();
    this.reveal(heroIds, items, turned, count);
  }

  protected again(): void {
    const { next } = this;
    const send = () => this.appDispatcher(EventName.SEND_HEROPARTY_ACTION_INFO, next);
    if (this.isNextFree) send();
    else whenPayable(next, send);
  }

  protected override onRevealed(): void {
    if (!tutorial.checkIsInGuideArray(GUIDED)) return;
    pointAt(this.gBtnSure, GUIDED, () => this.close());
    HeroPartyController.getInstance().closePartyPanelHandler();
  }

  /** Whether the next summon is free. The server then takes nothing, so the player mustn't be asked for gold. */
  private get isNextFree(): boolean {
    const { type, count } = this.next;
    return count === 1 && !campOfSummon(type) && HeroPartyManager.getInstance().isFree(type);
  }

  protected refreshCost(): void {
    this.showCost(HeroPartyManager.getInstance().costOf(this.next));
    this.gBtnAgain.isFree = this.isNextFree;
  }
}
