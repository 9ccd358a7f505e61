import { EventName } from '#core/bus/EventName';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_GO } from '#core/text/words';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RequireRow } from './RequireRow';

const IDLE_ROWS = 5;
const TEXT_NAME = 51009;

/** Shows the level that the player's city needs first. */
export class MainCityRequireItem extends RequireRow {
  private static readonly pool = new Pool(() => new MainCityRequireItem(), IDLE_ROWS);

  private level: number;

  constructor() {
    super(TEXT_GO);
    this.level = 0;
  }

  /** Takes a row from the pool, or creates one. */
  static getItem(): MainCityRequireItem {
    return MainCityRequireItem.pool.take();
  }

  setNeedLv(level: number): void {
    this.level = level;
    this.gBgIcon.load('moneyIcon_json', 'moneyIcon_12_png');
    this.gTxtName.text = LanguageUtil.getLanguage(TEXT_NAME);
    this.update();
  }

  override update(): void {
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    if (this.level) this.showState(`${mainCityLevel}/${this.level}`, mainCityLevel >= this.level, false);
  }

  /** Empties the row and returns it to the pool. The caller has to remove it from its parent. */
  reset(): void {
    this.level = 0;
    this.clear();
    MainCityRequireItem.pool.giveBack(this);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.update);
  }

  protected override onGetHandler(): void {}
}
