import { EventName } from '#core/bus/EventName';
import type { Attempt } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { BagManager } from './BagManager';
import { ownedPiece } from './ownedPiece';

/** A window that improves one piece of equipment. It closes when the player no longer has the piece. */
export abstract class PiecePanel extends PopPanel {
  protected piece: PropVo;
  /**
   * The last order that the player has paid for. Its answer may give the piece another id, so the window waits for it.
   */
  protected order: Attempt<unknown> | null;

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.checkPiece);
    this.listenPerFrame(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, this.checkPiece);
  }

  /** The ids by which commands name the piece. Its hero is looked up, since another one may wear it by now. */
  protected get place(): { heroId: number; id: number } {
    const { id } = this.piece;
    return { heroId: ownedPiece(id)?.heroId ?? 0, id };
  }

  private checkPiece(): void {
    if (!this.order?.isWaiting && !ownedPiece(this.piece.id)) this.close();
  }
}
