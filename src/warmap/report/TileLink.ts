import { LinkTextManager } from '#core/link/LinkTextManager';
import { StringUtil } from '#core/text/StringUtil';
import { LinkText } from '#ui/link/LinkText';

/** Coordinates as a link. A tap closes all windows and leads to the tile. */
export class TileLink extends LinkText {
  constructor() {
    super(110);
  }

  show(x: number, y: number): void {
    this.setText(LinkTextManager.getMapMoveToPointLinkStr(StringUtil.getPosStr(x, y), x, y));
  }
}
