/*
 * Lets the player change the piece in one slot of a hero. `show` stores the choice of hero and
 * slot, and `showOffers` builds the list from it, again whenever the bag or a hero's equipment
 * changes. Each offer carries its own action, which sends the request through `change` and closes
 * the window after the answer.
 */
import { EventName } from '#core/bus/EventName';
import { PropType } from '#core/const/PropType';
import { attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { EquipChangeType } from '../own/messages';
import type { EquipChoice } from './events';
import { type EquipOffer, HeroEquipSelectItem } from './HeroEquipSelectItem';

const TEXT_EMPTY = 7103012;
const TITLE = 7103001;

/** First the worn piece, then those that the hero can wear, then the others; the strongest first in each group. */
const byUse = (a: EquipOffer, b: EquipOffer) =>
  Number(b.isWorn) - Number(a.isWorn) || a.needsLevel - b.needsLevel || b.gain - a.gain || a.piece.id - b.piece.id;

/** Lists the worn piece of one of a hero's slots, and the pieces in the bag that fit there. */
export class HeroEquipSelectPanel extends PopPanel {
  private gList: LumScroller;
  private gChoice: EquipChoice;

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 793);
    this.setSubImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(HeroEquipSelectItem, 552, 704, 0, 8));
    this.gList.position.set(18, 68);
    this.fitTo(this.gList);
  }

  show(choice: EquipChoice): void {
    // The choice has to be stored first, since `showOffers` reads the hero and the slot from it.
    this.gChoice = choice;
    this.open();
    this.showOffers(true);
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showOffers);
    this.listenPerFrame(HeroManager.getInstance(), EventName.HERO_EQUIP_VO_CHANGE, this.showOffers);
  }

  private showOffers(fromStart = false): void {
    const hero = HeroManager.getInstance().getOneHeroInfoMsg(this.gChoice.heroId);
    // If the hero is no longer found, the list becomes empty and the hint for an empty list gets a
    // count of 0.
    const offers = hero ? this.offersFor(hero) : [];
    this.gList.updateData(offers, fromStart);
    BeautyTipsManager.showIfNone(this, offers.length, TEXT_EMPTY, 133, 190);
  }

  private offersFor(hero: HeroVo): EquipOffer[] {
    const { equipType } = this.gChoice;
    const worn = hero.getEquipProp(equipType);
    const pieces = BagManager.getInstance().getPropsByType(PropType.EQUIP, equipType);
    const offerOf = (piece: PropVo): EquipOffer => {
      const isWorn = piece === worn;
      const limit = PropManager.getInstance().getEquipPropConfigData(piece.tid)?.limitLv ?? 0;
      // For a hero at level 45, a piece with a limit of 60 gets `needsLevel` 60; at level 60 it
      // gets 0. With a worn piece of power 500, one of 620 gains 120. If the slot is empty, the
      // gain is the full 620.
      return {
        piece,
        isWorn,
        needsLevel: !isWorn && limit > hero.level ? limit : 0,
        gain: worn ? piece.fight - worn.fight : piece.fight,
        choose: () => this.change(hero, piece.id, isWorn ? EquipChangeType.TAKE_OFF : EquipChangeType.WEAR),
      };
    };
    // `map` makes a new array, so sorting doesn't reorder the bag's own list.
    return (worn ? [worn, ...pieces] : pieces).map(offerOf).sort(byUse);
  }

  private change({ heroId }: HeroVo, propId: number, type: number): void {
    const order = attempt(EventName.HERO_EQUIP_CHANGE, { type, heroId, propId });
    // An equipment change of another hero doesn't count as the answer, because the ids are
    // compared.
    this.closeAfter(
      order.until(HeroManager.getInstance(), EventName.HERO_EQUIP_VO_CHANGE, ({ data }) => data.heroId === heroId),
    );
  }
}
