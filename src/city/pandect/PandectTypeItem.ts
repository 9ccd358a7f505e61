import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { QUEUE_GROUPS } from './groups';

/** A heading in the overview, with a button that leads to where its jobs are started. */
export class PandectTypeItem extends BaseContainer {
  gBgTitle: Image;
  gTxtName: Label;
  gBtnGo: SimpleButton;
  private gType = 0;

  constructor() {
    super('skins.pandectTypeItem');
    this.onTap(this.gBtnGo, () => QUEUE_GROUPS[this.gType].go?.());
  }

  setQueueType(type: number): void {
    const { look, nameText, go } = QUEUE_GROUPS[type];
    this.gType = type;
    this.gBgTitle.source = `pandect_json.pandect_queueType_${look}_png`;
    this.gTxtName.textId = nameText;
    this.gBtnGo.visible = !!go;
  }
}
