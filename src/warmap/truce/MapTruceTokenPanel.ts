/*
 * Fills a dialog with one row for each truce token that `PropManager` lists. The rows are built
 * anew at each opening and dropped in `deActive`, and the CLOSE event that a row sends once its
 * order went out closes the whole panel.
 */
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapTruceTokenItem } from './MapTruceTokenItem';

/** Every kind of truce token, to use or to get. */
export class MapTruceTokenPanel extends PopPanel {
  gRows: Group;

  constructor() {
    super('skins.MapTruceTokenPanel', Frame.DIALOG);
    this.setSubImgTitle(72);
  }

  override deActive(): void {
    super.deActive();
    this.gRows.removeChildren();
  }

  override open(): void {
    // Clears the rows here too, so that a second `open` without a `deActive` in between doesn't
    // list the tokens twice.
    this.gRows.removeChildren();
    for (const token of PropManager.getInstance().getPropsTruceTokenList()) {
      const row = this.gRows.addChild(new MapTruceTokenItem(token));
      row.addEventListener(EngineEvent.CLOSE, this.close, this);
    }
    super.open();
  }
}
