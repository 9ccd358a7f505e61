import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { PopTabView } from '#ui/base/PopTabView';

/** A page of the arena's window, below its painting. */
export class ArenaPage extends PopTabView {
  gImgBg: Image;

  override show(): void {
    // The page covers the window's close button, so it mustn't take touches itself.
    this.touchArea = false;
    this.gImgBg.loadByURL(UrlManager.getArenaTabBgUrl(this.tabIndex));
  }
}
