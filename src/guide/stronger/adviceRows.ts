import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { HandlerUtil } from '../functionOpen/HandlerUtil';
import { mayUse } from '../functionOpen/mayUse';
import type { StrongerConfigVo, StrongerSecondConfigVo } from './StrongerManager';

/** These lead to another scene, which the advisor would cover. */
const TO_SCENES: readonly number[] = [
  HandlerType.OPEN_WORLDWAR,
  HandlerType.OPEN_BIGMAP,
  HandlerType.OPEN_CITY_MAP_VIEW,
  HandlerType.OPEN_CITY_MAP_AND_SELECT,
  HandlerType.MOVE_TO_MAINCITY_ITEM,
];

/** A row whose button leads to where its advice can be followed. */
abstract class JumpRow extends BaseContainer {
  gTxtName: Label;
  gTxtDes: Label;
  gBtnGo: SimpleButton;

  constructor(skinName: string, { name, des, jumpId, funId }: StrongerSecondConfigVo) {
    super(skinName);
    const [jump, ...params] = jumpId.split(',');
    this.gTxtName.htmlText = name;
    this.gTxtDes.htmlText = des;
    this.gBtnGo.visible = Number(jump) > 0;
    this.onTap(this.gBtnGo, () => {
      if (funId > 0 && !mayUse(funId)) return;
      if (TO_SCENES.includes(Number(jump))) this.appDispatcher(EventName.CLOSE_STRONGER_PANEL);
      HandlerUtil.doHandler(jump, params);
    });
  }
}

export class StrongerItemView extends JumpRow {
  gImgIcon: Image;

  constructor(advice: StrongerConfigVo) {
    super('skins.strongerItemView', advice);
    this.gImgIcon.source = UrlManager.getStrongerIcon(advice.icon);
  }
}

export class StrongerGetResourceSecondItem extends JumpRow {
  gItem: PropRow;

  constructor(way: StrongerSecondConfigVo) {
    super('skins.strongerGetResourceSecondItem', way);
    this.gItem.show([{ tid: way.icon, count: 0 }]);
  }
}
