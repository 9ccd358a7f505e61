import type { Image } from '#core/picture/Image';
import type { Attempt } from '#core/wire/Attempt';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';

const HALF_TURN = 200;

/** Lets one card turn at a time. */
interface CardTable {
  isCanTouch(): boolean;
  setIsTouch(isOpen: boolean): void;
}

/** A card that turns at a tap, and then asks the server what lies below it. */
export abstract class TurningCard<Card> extends BaseContainer {
  /** What covers it. */
  gImgCard: Image;
  protected gCard: Card;
  /** It turns, and the server hasn't been asked yet. */
  private gIsTurning: boolean;

  constructor(skinName: string) {
    super(skinName);
    this.gIsTurning = false;
    this.onTap(this.gImgCard, this.turn);
  }

  protected abstract get table(): CardTable;

  /** Whether it lies open. */
  protected abstract isOpen(card: Card): boolean;

  /** Tells the player why not. */
  protected abstract mayTurn(): boolean;

  protected abstract request(card: Card): Attempt<unknown>;

  get data(): Card {
    return this.gCard;
  }

  set data(card: Card) {
    this.gCard = card;
    this.gImgCard.visible = !this.isOpen(card);
  }

  /** Nothing has been paid yet, so the turn is called off. */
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
    this.table.setIsTouch(false);
    this.gIsTurning = true;
    tween(this.gImgCard.scale)
      .to({ x: 0 }, HALF_TURN)
      .to({ x: 1 }, HALF_TURN)
      .call(() => this.ask());
  }

  private ask(): void {
    const free = () => this.table.setIsTouch(true);
    this.gIsTurning = false;
    this.request(this.gCard).done(free).failed(free);
  }
}
