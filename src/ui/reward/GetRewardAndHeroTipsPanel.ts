/*
 * Puts the heads of the heroes in centred lines and passes the number of these lines to `fill`
 * together with the sorted items. The heads belong to this class, which removes them when the
 * panel closes and before it shows new ones.
 */
import { single } from '#engine/base/single';
import { GetHeroHeadItem, type HeroSimpleVo } from '../item/GetHeroHeadItem';
import type { PropLike } from '../item/PropRow';
import { RewardBand } from './RewardBand';
import { inRewardOrder } from './rewardOrder';

/** Like `GetRewardTipsPanel`, but also shows heroes that the player has won. They come first. */
export class GetRewardAndHeroTipsPanel extends RewardBand {
  /**
   * Undefined until heads are first dropped or shown, which `dropHeads` treats as an empty list.
   */
  private heads?: GetHeroHeadItem[];

  static getInstance(): GetRewardAndHeroTipsPanel {
    return single(GetRewardAndHeroTipsPanel);
  }

  show(heroes: readonly HeroSimpleVo[], items: readonly PropLike[]): void {
    if (heroes.length + items.length) this.present(() => this.showAll(heroes, items), null, null);
  }

  override closeDispose(): void {
    super.closeDispose();
    this.dropHeads();
  }

  private showAll(heroes: readonly HeroSimpleVo[], items: readonly PropLike[]): void {
    this.dropHeads();
    const { pitchX, pitchY, cellWidth } = this.gItems;
    const perLine = RewardBand.perLine(heroes.length);
    // A full line is as wide as its pitches plus one cell, so three heads take 2 * `pitchX` +
    // `cellWidth`.
    const left = (this.width - (perLine - 1) * pitchX - cellWidth) / 2;
    this.heads = heroes.map((hero, i) => {
      const head = this.gGroup.addChild(GetHeroHeadItem.getItem());
      head.data = hero;
      head.position.set(left + (i % perLine) * pitchX, Math.floor(i / perLine) * pitchY);
      return head;
    });
    // If `perLine` is 0 without heroes, 0 / 0 gives NaN, which becomes 0 lines here.
    this.fill(inRewardOrder(items), Math.ceil(heroes.length / perLine) || 0);
  }

  private dropHeads(): void {
    for (const head of this.heads ?? []) {
      head.removeFromParent();
      head.dispose();
    }
    this.heads = [];
  }
}
