/*
 * Draws one army of a battle's queue and opens the details of that army when the row is tapped.
 * The player's own armies stand out by a green name and the flag of their formation.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { isOwnId } from '../../../shared/Combatant';
import type { ZhengbaBattleCityArmyVo } from '../../data/battleRecords';
import { ZhengbaArmyOpType } from '../../data/constants';
import { ZhengbaUtil } from '../../data/ZhengbaUtil';

/**
 * Pictures for the two states that have one; an army in another state gets none.
 */
const STATUS_PICTURES: Readonly<Record<number, string>> = {
  [ZhengbaArmyOpType.BATTLE]: 'zhengba_json.world-img-40_png',
  [ZhengbaArmyOpType.ATTACK]: 'zhengba_json.world-img-41_png',
};

/** An army in one of a battle's two queues. */
export class ZhengbaCityBattleInfoItem extends BaseItemRenderer<ZhengbaBattleCityArmyVo> {
  gTxtIndex: Label;
  gImgCamp: Image;
  gTxtName: Label;
  gImgArmyFlag: Image;
  gImgStatus: Image;

  constructor() {
    super('skins.zhengbaCityBattleInfoItem');
    this.onTap(this, () => {
      const { playerId, formationId, cityId } = this.data;
      this.appDispatcher(EventName.OPEN_ZHENGBA_CAPITAL_ARMY_DETAIL_PANEL, { playerId, formationId, cityId });
    });
  }

  protected override drawRow(army: ZhengbaBattleCityArmyVo): void {
    const isOwn = isOwnId(army.playerId);
    this.gTxtIndex.text = `${army.index}`;
    // Any armyType other than 0 gives a blue number, and 0 gives a red one.
    this.gTxtIndex.textColor = army.armyType ? ColorUtil.BLUE_NUM : ColorUtil.RED_NUM;
    this.gImgCamp.source = ZhengbaUtil.getFlagImg(army.playerCamp);
    this.gTxtName.text = army.playerName;
    this.gTxtName.textColor = isOwn ? ColorUtil.GREEN_NUM : ColorUtil.WHITE_NUM;
    // Null clears the flag, which matters when a row that showed an own army is drawn again for
    // someone else's.
    this.gImgArmyFlag.source = isOwn ? `zhengba_json.team_num_${army.formationId}_png` : null;
    this.gImgStatus.source = STATUS_PICTURES[army.armyStatus] ?? null;
  }
}
