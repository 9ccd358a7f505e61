/*
 * Draws one entry of the nation's log: its time, and beside it a text that may hold links. The
 * text field is created once for a row and reused for each entry the row shows.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LinkText } from '#ui/link/LinkText';
import type { Label } from '#ui/text/Label';
import type { CountryLogVo } from '../nation/CountryLogVo';

export class CountryLogItem extends BaseItemRenderer<CountryLogVo> {
  gTxtTime: Label;
  gContentPlace: Group;
  private gContent: LinkText;

  constructor() {
    super('skins.countryLogItem');
  }

  protected override configUI(): void {
    this.gContent = this.gContentPlace.addChild(new LinkText(this.gContentPlace.width));
    this.gContent.size = 21;
    this.gContent.textColor = 0xd6cead;
  }

  protected override drawRow(line: CountryLogVo): void {
    // Only the first space is replaced, so the time takes two lines at most.
    this.gTxtTime.text = TimeUtil.getTimeStr2(line.getTime()).replace(' ', '\n');
    this.gContent.setText(line.getContent());
    // The height is known only after the text is set. A text 40 high in a place 60 high starts at
    // 10.
    this.gContent.y = (this.gContentPlace.height - this.gContent.textHeight) / 2;
  }
}
