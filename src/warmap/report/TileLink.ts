import { LinkTextManager } from '#core/link/LinkTextManager';
import { LinkText } from '#ui/link/LinkText';
import { posStrOf } from '../tile/MapBaseVo';

/** Coordinates that lead to their tile, which closes all windows. */
export class TileLink extends LinkText {
  constructor() {
    super(110);
  }

  show(x: number, y: number): void {
    this.setText(LinkTextManager.getMapMoveToPointLinkStr(posStrOf(x, y), x, y));
  }
}
