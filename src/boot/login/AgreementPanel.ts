import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { AgreementPage } from './AgreementPage';
import { AgreementType } from './AgreementType';
import { agreementFile, hasOneAgreement } from './agreementFile';

const TEXT_LOADING = 8;
const TEXT_FAILED = 47;

/** Shows the user agreement or the privacy policy of the player's platform. */
export class AgreementPanel extends PopPanel {
  private gType: number;
  private gPage: AgreementPage;

  constructor() {
    super('', Frame.BARE);
  }

  protected override configUI(): void {
    this.gType = -1;
    this.gPage = this.addChild(new AgreementPage());
    this.gPage.addEventListener(AgreementPage.CLOSED, this.close, this);
  }

  showPanel(type = AgreementType.USER): void {
    this.gType = type;
    this.open();
    if (!hasOneAgreement()) this.gPage.title = `login_json.agreement_title_${type}_png`;
    this.gPage.paragraphs = [`${LanguageUtil.getStaticLanguage(TEXT_LOADING)}…`];
    // The file is always loaded anew. A damaged copy in the browser's cache would never be replaced otherwise, and the
    // text is read rarely.
    WebInterfaceUtil.getDataXHR(agreementFile(type), this.onLoaded, this, { data: type, cache: 'reload' });
  }

  override deActive(): void {
    super.deActive();
    this.gPage.paragraphs = [];
  }

  /** Does nothing, since the page fills the whole screen and darkens it itself. */
  protected override updatePos(): void {}

  private onLoaded(text: string, type: number): void {
    if (type !== this.gType || !this.isPop) return;
    const paragraphs = StringUtil.jsonToObj<string[]>(text);
    this.gPage.paragraphs = Array.isArray(paragraphs) ? paragraphs : [LanguageUtil.getStaticLanguage(TEXT_FAILED)];
  }
}
