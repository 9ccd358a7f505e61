/*
 * Lists the armies in the capital, each with a button that asks for its details. When the window
 * becomes active it shows the stored list at once and subscribes to the update event; update then
 * replaces the list and handles the notice for an empty one. A row's button only sends an event,
 * on which ZhengbaController asks the server for the details.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import type { PvpHead } from '../../shared/PvpHead';
import { CityWindow } from '../battle/panel/CityWindow';
import type { ZhengbaCapitalArmyVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { CAMP_STYLE } from '../season/seasonViews';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';

const TEXT_POWER = 14364;
const TEXT_EMPTY = 1020075;

class ZhengbaCapitalInfoItem extends BaseItemRenderer<ZhengbaCapitalArmyVo> {
  gHead: PvpHead;
  gTxtName: Label;
  gTxtFight: Label;
  gBtnLook: SimpleButton;

  constructor() {
    super('skins.zhengbaCapitalInfoItem');
    this.onTap(this.gBtnLook, () => {
      // The data is read at the tap, so the event names the army that the row shows at that
      // moment.
      const { playerId, formationId } = this.data;
      // The city is the capital of the player's own camp and doesn't come from the row. If there
      // is no such city, the id is 0.
      const cityId = ZhengbaManager.getInstance().getCapitalCity(ZhengbaSeasonManager.getInstance().camp)?.cityId ?? 0;
      this.appDispatcher(EventName.OPEN_ZHENGBA_CAPITAL_ARMY_DETAIL_PANEL, { playerId, formationId, cityId });
    });
  }

  protected override drawRow(army: ZhengbaCapitalArmyVo): void {
    this.gHead.setData(army.playerAvatar, 0, army.playerCamp, 1, 0, false, CAMP_STYLE);
    this.gTxtName.text = army.playerName;
    this.gTxtFight.text = LanguageUtil.getLanguage(TEXT_POWER, army.armyFight);
  }
}

/** The armies that wait in the capital. */
export class ZhengbaCapitalInfoPanel extends CityWindow {
  /**
   * Field initializers run after the super constructor, so the list is added after anything that
   * constructor has added.
   */
  private readonly gList = this.addChild(pageList(ZhengbaCapitalInfoItem, 566, 1056));

  constructor() {
    super('skins.ZhengbaCapitalInfoPanel');
  }

  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_CAPITAL_ARMY_LIST_UPDATE, this.update);
    // Until the server answers, this is the list of the last visit. If it is empty, that says nothing yet.
    this.gList.dataProvider = ZhengbaManager.getInstance().capitalArmyList;
  }

  private update(): void {
    const { capitalArmyList } = ZhengbaManager.getInstance();
    this.gList.dataProvider = capitalArmyList;
    // The count is passed on at each update, a filled list included, so the notice is decided anew
    // each time.
    BeautyTipsManager.showIfNone(this, capitalArmyList.length, TEXT_EMPTY, 180, 650, 0.8);
  }
}
