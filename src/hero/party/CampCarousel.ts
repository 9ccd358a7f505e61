import { Container } from '#engine/display/Container';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { CampCallItem } from './CampCallItem';
import { SUMMON_CAMPS, type SummonCamp } from './summons';

const TURN_TIME = 500;
/** The places of the banners: in front, left, at the back, right. */
const PLACES = [
  { x: 193, y: 400, size: 1 },
  { x: 18, y: 284, size: 0.7 },
  { x: 243.5, y: 162, size: 0.6 },
  { x: 444, y: 284, size: 0.7 },
];
const BACK_TO_FRONT = [2, 1, 3, 0];

/** The carousel with the banners of the four camps. */
export class CampCarousel extends Container {
  shown: SummonCamp = SUMMON_CAMPS[0];
  private readonly cards = SUMMON_CAMPS.map(({ index }) => new CampCallItem(index));
  private isTurning = false;

  constructor() {
    super();
    this.settle();
  }

  /** Turns to a camp. The index after the last one is the first again. Does nothing while the carousel turns. */
  turnTo(index: number): void {
    const camp = SUMMON_CAMPS[(index - 1 + PLACES.length) % PLACES.length];
    if (camp === this.shown || this.isTurning) return;
    this.shown = camp;
    this.isTurning = true;
    this.forEachCard((card, { x, y, size }) => {
      tween(card.scale).to({ x: size, y: size }, TURN_TIME, ease.quad.out);
      tween(card)
        .to({ x, y, alpha: size }, TURN_TIME, ease.quad.out)
        .call(() => (this.isTurning = false));
    });
  }

  /** Puts every banner in its place without a motion. */
  settle(): void {
    this.isTurning = false;
    this.forEachCard((card, { x, y, size }) => {
      stopTweens(card);
      stopTweens(card.scale);
      card.position.set(x, y);
      card.scale.set(size);
      card.alpha = size;
    });
  }

  private forEachCard(move: (card: CampCallItem, place: (typeof PLACES)[number]) => void): void {
    for (const place of BACK_TO_FRONT) {
      move(this.addChild(this.cards[(place + this.shown.index - 1) % PLACES.length]), PLACES[place]);
    }
  }
}
