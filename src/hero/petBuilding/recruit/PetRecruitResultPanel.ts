/*
 * Reveals the drawn items in turn and interrupts the sequence for a good pet card. `show` hands
 * the items to the base class, `startShow` decides whether an item opens the pet view, and the
 * event that hides this view leads to `drop`. The flag `awaitsPet` connects the last two steps.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { PropVo } from '#items/prop/PropVo';
import type { Drawn } from '../../party/revealOrder';
import { SummonResultPanel } from '../../party/SummonResultPanel';
import { PetNewTipsView } from '../../pet/info/PetNewTipsView';
import { PetManager } from '../../pet/PetManager';
import { PetRecruitManager } from './PetRecruitManager';
import { recruitPets } from './recruitPets';

const TEXT_AGAIN = 14385;
const TEXT_KEPT = 14386;

/** Shows the results of a recruit. A good pet is presented on the whole screen first. */
export class PetRecruitResultPanel extends SummonResultPanel {
  private times = 0;
  private awaitsPet = false;

  constructor() {
    super(UrlManager.getPetRecruitResultBg());
    this.gTxt1.textId = TEXT_KEPT;
    this.gBtnAgain.descId = TEXT_AGAIN;
  }

  static getInstance(): PetRecruitResultPanel {
    return single(PetRecruitResultPanel);
  }

  show(items: readonly PropVo[], times: number): void {
    this.times = times;
    // Clears a wait left over from an earlier run before the new reveal begins.
    this.awaitsPet = false;
    this.refreshCost();
    // Wraps each item in an entry of its own, because `startShow` looks at the first item of an
    // entry and no further.
    this.revealInOrder(
      items.map((item) => ({ heroId: 0, items: [item] })),
      times,
    );
  }

  override active(): void {
    super.active();
    this.listen(EventName.HIDE_PET_NEW_TIP, this.onHideGetNewPetTipHandler);
  }

  protected get leastShownQuality(): number {
    return ColorType.PURPLE;
  }

  protected again(): void {
    // Any number other than 1 or 10 does nothing.
    if (this.times === 1 || this.times === 10) recruitPets(this.times);
  }

  protected override startShow({ items: [{ tid, color }] }: Drawn): boolean {
    const pets = PetManager.getInstance();
    const kind = pets.kindOfCard(tid);
    // Both conditions must hold: a pet card below purple opens no view, and neither does a purple
    // item that isn't a pet card.
    this.awaitsPet = kind > 0 && color >= this.leastShownQuality;
    if (this.awaitsPet) PetNewTipsView.getInstance().show(pets.getShowPetVo(kind, 1));
    return this.awaitsPet;
  }

  protected refreshCost(): void {
    const { config, tickets } = PetRecruitManager.getInstance();
    this.showCost({ tid: config.costItemId, count: this.times, held: tickets });
  }

  private onHideGetNewPetTipHandler(): void {
    if (!this.awaitsPet) return;
    // Cleared before `drop`: if that call led to `startShow` for another pet, clearing it
    // afterwards would wipe out the new wait.
    this.awaitsPet = false;
    this.drop();
  }
}
