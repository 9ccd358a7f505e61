import { PopTabView } from '#ui/base/PopTabView';

/** A page as large as its window, which lets touches through to the window's close button. */
export class TeamPKPage extends PopTabView {
  constructor(skinName: string) {
    super(skinName);
    this.touchArea = false;
  }
}
