/*
 * Forms the common base of the pages that show one chosen product. The window first passes the
 * compound type to show and then announces the product by an event, which the page stores before
 * it draws. While the page is active, changes of the forge data, the bag or the money draw it
 * again. Subclasses supply the drawing itself.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopTabView } from '#ui/base/PopTabView';
import { Effect } from '#ui/effect/Effect';
import type { PropGrid } from '#ui/item/PropGrid';
import { BagManager } from '../../bag/BagManager';

const GLOW = 5003;
/** The page begins below the window's lists of groups and products. */
const TOP = 350;

/** A page of the forge, with the chosen product and its materials. */
export abstract class CompoundPage extends PopTabView {
  gImgBg: Image;
  gGrpGlow: Group;
  gProduct: PropGrid;
  protected gCompoundType = 0;
  /**
   * It is 0 until a product is announced, and also if the chosen group has none, so draw must cope
   * with 0.
   */
  protected gCompositeId = 0;
  private glow: Effect | null = null;

  constructor(skinName: string) {
    super(skinName);
    this.y = TOP;
  }

  override show([compoundType]: readonly number[]): void {
    this.gCompoundType = compoundType;
  }

  override active(): void {
    super.active();
    this.listen(EventName.SELECT_COMPOSITE, ({ data }) => {
      // The window uses one page class for two compound types, so a page must skip choices meant
      // for another type.
      if (data.compoundType !== this.gCompoundType) return;
      this.gCompositeId = data.compositeId;
      this.draw();
    });
    for (const type of [EventName.UPDATE_COMPOUND_DATA, EventName.ONE_KEY_UPDATE_COMPOUND_DATA])
      this.listenPerFrame(type, this.draw);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.draw);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.draw);
    this.glow = Effect.createEffect(GLOW);
    this.glow.showEffect(0, 0, this.gGrpGlow, 0);
  }

  override deActive(): void {
    super.deActive();
    // Each activation creates a new effect, so the old one is given back here and forgotten.
    this.glow?.reset();
    this.glow = null;
  }

  protected abstract draw(): void;
}
