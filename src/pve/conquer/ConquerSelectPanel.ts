/*
 * Lets the player pick one soul weapon from the first open choice of the manager's current floor.
 * A tap on a card runs through ask, a confirmation and a request to the server. Once the weapon is
 * held, the card flies to the bag and goOn either deals the next choice or closes the window. The
 * cards and the flight timer belong to one showing of the window, and deActive gives both up.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ConquerManager } from './ConquerManager';
import { ConquerSoulWeaponItemView, replaceCards } from './ConquerSoulWeaponItemView';

const TEXT_TAKE_IT = 994653;
const TEXT_HELD = 994656;
const FLIGHT_TIME = 1000;

const manager = () => ConquerManager.getInstance();

export class ConquerSelectPanel extends PopPanel {
  gGroupCards: Group;
  gBtnLater: SimpleButton;
  private gTimer = 0;

  constructor() {
    super('skins.conquerSelectSoulWeaponSkin', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    for (const wayOut of [this.gBgMask, this.gBtnLater]) this.onTap(wayOut, this.onMaskTouchHandlder);
  }

  override active(): void {
    super.active();
    this.refreshData();
  }

  override deActive(): void {
    super.deActive();
    // Without this, goOn could still run after the window has closed, and deal cards into it.
    Clock.getInstance().clearTimeout(this.gTimer);
    replaceCards(this.gGroupCards, []);
  }

  protected override onMaskTouchHandlder(): void {
    this.appDispatcher(EventName.CLOSE_SELECT_SOUL_WEAPON_PANEL);
  }

  private refreshData(): void {
    // Just the first open choice is shown; later ones follow through goOn. If the floor has no
    // data or no open choice, the list is empty and the row gets no cards.
    const { id = 0, list = [] } = manager().getSoulWeaponData(manager().floor)?.selectSoulWeaponList[0] ?? {};
    const cards = list.map((weapon) => new ConquerSoulWeaponItemView(weapon, (card) => this.ask(card, id, weapon.tid)));
    // Undoes the lock that takeAway puts on the row, so that the next choice can be tapped.
    this.gGroupCards.touchChildren = true;
    replaceCards(this.gGroupCards, cards);
  }

  private ask(card: ConquerSoulWeaponItemView, id: number, tid: number): void {
    // The floor is fixed at the tap, so the request and the check for its success speak of the
    // same floor even if the manager's floor changes meanwhile.
    const { floor } = manager();
    // Used twice: it turns down a weapon that the floor already holds, and it tells the attempt
    // that the pick has gone through.
    const isHeld = () => manager().holdsSoulWeapon(floor, tid);
    const pick = () =>
      attempt(EventName.SELECT_SOUL_WEAPON, { floor, id, tid })
        .until(EventName.UPDATE_CONQUER_SOUL_WEAPON_DATA, isHeld)
        .done(() => {
          if (card.stage) this.takeAway(card);
          // The player has closed this window and opened it again, so it still shows the choice that he has made.
          else if (this.isPop) this.goOn();
        });
    if (isHeld()) Message.say(TEXT_HELD);
    else AlertII.ask(LanguageUtil.getLanguage(TEXT_TAKE_IT, card.config?.name ?? ''), pick);
  }

  private takeAway(card: ConquerSoulWeaponItemView): void {
    // Keeps the player from picking a second card while the first is in flight.
    this.gGroupCards.touchChildren = false;
    MoveMotionUtil.moveToBag(card.gGrid);
    this.gTimer = Clock.getInstance().setTimeout(this.goOn, this, FLIGHT_TIME);
  }

  private goOn(): void {
    if (manager().getIsCanSelectSoulWeapon(manager().floor)) this.refreshData();
    else this.appDispatcher(EventName.CLOSE_SELECT_SOUL_WEAPON_PANEL);
  }
}
