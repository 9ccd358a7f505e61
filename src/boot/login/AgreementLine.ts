/*
 * Shows a checkbox beside a sentence with two links. A tap on a link goes out on the bus as a
 * request to open that agreement, while the tick stays here until the owner asks for it.
 */
import { EventName } from '#core/bus/EventName';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { CheckBox } from '#ui/widget/CheckBox';
import { UIManager } from '#ui/widget/UIManager';
import { AgreementType } from './AgreementType';

const LINK = '#ffd27a';

/** A checkbox for the player's consent to the terms, with links to read them. */
export class AgreementLine extends BaseContainer {
  private gBox: CheckBox;
  private gText: Label;

  protected override configUI(): void {
    this.gBox = this.addChild(new CheckBox());
    this.gBox.onlySelectShow = true;
    this.gText = this.addChild(UIManager.createLabel());
    this.gText.position.set(56, 8);
    this.gText.size = 19;
    this.gText.textColor = 0xcdb98e;
    const user = HtmlUtil.href('《用户协议》', AgreementType.USER, LINK);
    const privacy = HtmlUtil.href('《隐私政策》', AgreementType.PRIVACY, LINK);
    this.gText.htmlText = `我已阅读并同意${user}和${privacy}`;
    this.gText.addEventListener(EngineEvent.LINK, this.read, this);
  }

  /**
   * Nothing here holds the player back without a tick. The caller has to check this before it goes
   * on.
   */
  get selected(): boolean {
    return this.gBox.selected;
  }

  private read({ data }: EngineEvent): void {
    // The link's data is the `AgreementType` given to `HtmlUtil.href`, turned into a number again
    // for the panel.
    this.appDispatcher(EventName.OPEN_AGREEMENT_PANEL, Number(data));
  }
}
