import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropShopTabView } from '#pay/shop/PropShopTabView';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';

const TITLE = 7622001;
/**
 * The pages aren't read from the table of shop pages: there, the number of the page for tokens belongs to the
 * travelling trader's store. The goods can't be mixed up, since the server sends those of the trader.
 */
const PAGES = [
  { page: PropShopType.NANBAN_SCORE, payType: MoneyType.NANBAN_SOCRE, textId: 7622003 },
  { page: PropShopType.NANBAN_TOKEN, payType: MoneyType.NANBAN_TOKEN, textId: 7622004 },
];

class NanbanShopTabView extends PropShopTabView {
  protected override get payType(): number {
    return PAGES[this.tabIndex].payType;
  }

  override show(): void {
    super.show(PAGES[this.tabIndex].page);
  }

  override active(): void {
    super.active();
    this.gTxtTitle.text = LanguageUtil.getLanguage(PAGES[this.tabIndex].textId);
  }
}

export class NanbanShopPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  showShop(type: number): void {
    this.showPanel(
      Math.max(
        0,
        PAGES.findIndex(({ page }) => page === type),
      ),
    );
  }

  protected override initClasss(): void {
    this.gClass = PAGES.map(() => NanbanShopTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(PAGES.map(({ textId }) => textId));
  }
}
