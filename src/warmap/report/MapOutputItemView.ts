/*
 * Shows one entry of a battle's resources as an icon, a name and a signed, coloured amount, and
 * sets all of them anew on each `updateView`.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { PropManager } from '#items/prop/PropManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { MapAwardVo } from '../tile/MapCheckVo';

const UNCHANGED = 0xb9a88a;

/** A resource that was gained, or with a count below 0 lost. */
export class MapOutputItemView extends BaseContainer {
  gIcon: Image;
  gTxtName: Label;
  gTxtCount: Label;

  constructor() {
    super('skins.mapOutputItemView');
  }

  updateView({ propId, count }: Pick<MapAwardVo, 'propId' | 'count'>): void {
    this.gIcon.source = MoneyUtil.getMoneyIconUrlByTid(propId);
    this.gTxtName.text = PropManager.getInstance().getPropConfigData(propId)?.name ?? '';
    this.gTxtCount.text = count > 0 ? `+${count}` : `${count}`;
    // `Math.sign` gives -1, 0 or 1, so adding 1 makes an index: a count of -70 takes 0, red, and a
    // count of 0 takes 1, the neutral colour.
    this.gTxtCount.textColor = [ColorUtil.RED_NUM, UNCHANGED, ColorUtil.GREEN_NUM][Math.sign(count) + 1];
  }
}
