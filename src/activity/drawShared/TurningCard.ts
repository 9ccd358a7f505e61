import type { Image } from '#core/picture/Image';
import type { Attempt } from '#core/wire/Attempt';
import { currentDecision, runAs } from '#core/wire/decisions';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';

const HALF_TURN = 200;

/** Allows only one card at a time to turn. */
interface CardTable {
  isCanTouch(): boolean;
  setIsTouch(isOpen: boolean): void;
}

/** A tap turns the card, and then asks the server what it hides. */
export abstract class TurningCard<Card> extends BaseContainer {
  /** The cover. */
  gImgCard: Image;
  protected gCard: Card;
  /** True while the card turns and the server hasn't been asked yet. */
  private gIsTurning: boolean;

  constructor(skinName: string) {
    super(skinName);
    this.gIsTurning = false;
    this.onTap(this.gImgCard, this.turn);
  }

  protected abstract get table(): CardTable;

  /** Whether the card is already turned. */
  protected abstract isOpen(card: Card): boolean;

  /** Tells the player the reason if the card can't be turned. */
  protected abstract mayTurn(): boolean;

  protected abstract request(card: Card): Attempt<unknown>;

  get data(): Card {
    return this.gCard;
  }

  set data(card: Card) {
    this.gCard = card;
    this.gImgCard.visible = !this.isOpen(card);
  }

  /** Leaving the page cancels the turn. Nothing has been paid, as the request is sent only afterwards. */
  override deActive(): void {
    super.deActive();
    if (!this.gIsTurning) return;
    stopTweens(this.gImgCard.scale);
    this.gImgCard.scale.x = 1;
    this.gIsTurning = false;
    this.table.setIsTouch(true);
  }

  private turn(): void {
    if (!this.table.isCanTouch() || !this.mayTurn()) return;
    const decision = currentDecision();
    this.table.setIsTouch(false);
    this.gIsTurning = true;
    tween(this.gImgCard.scale)
      .to({ x: 0 }, HALF_TURN)
      .to({ x: 1 }, HALF_TURN)
      .call(() => runAs(decision, () => this.ask()));
  }

  private ask(): void {
    const free = () => this.table.setIsTouch(true);
    this.gIsTurning = false;
    this.request(this.gCard).done(free).failed(free);
  }
}
