import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropManager } from '../../prop/PropManager';
import type { TreasureCompoundVo } from '../treasureRecords';

/** A tab for a recipe: a hammer in the colour of the product. Its parent handles the taps. */
export class TreasureCompoundTabItem extends BaseContainer {
  gImgSelect: Image;
  gImgIcon: Image;
  /** The line between this tab and the one before. */
  gVLine: Image;

  constructor() {
    super('skins.treasureCompoundTabItem');
  }

  set data({ tid }: TreasureCompoundVo) {
    const color = PropManager.getInstance().getPropConfigData(tid)?.color ?? 0;
    this.gImgIcon.source = `treasureCompound_json.hammer_${color}_png`;
  }

  set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }
}
