import { EventName } from '#core/bus/EventName';
import type { Attempt } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { BagManager } from './BagManager';
import { ownedPiece } from './ownedPiece';

/** A window in which one piece is improved. It closes when the player has the piece no longer. */
export abstract class PiecePanel extends PopPanel {
  protected piece: PropVo;
  /** What the player has paid for last. The answer may bring the piece back under another id. */
  protected order: Attempt<unknown> | null;

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.checkPiece);
    this.listenPerFrame(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, this.checkPiece);
  }

  /** How commands name the piece. The hero is looked up, since the piece may have changed hands meanwhile. */
  protected get place(): { heroId: number; id: number } {
    const { id } = this.piece;
    return { heroId: ownedPiece(id)?.heroId ?? 0, id };
  }

  private checkPiece(): void {
    if (!this.order?.isWaiting && !ownedPiece(this.piece.id)) this.close();
  }
}
