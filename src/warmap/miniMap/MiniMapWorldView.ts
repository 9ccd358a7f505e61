import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { EmpireAreaId } from '../tile/MapConst';
import type { MiniMapHost } from './MiniMapHost';
import { MiniMapWorldItem } from './MiniMapWorldItem';
import { travelToArea } from './travelToArea';

const TITLE = 174;
const TEXT_RULES = 32608;
const TEXT_MERGED_RULES = 32646;
const TEXT_KUSHAN_LOCKED = 59205;
const TEXT_PARTHIA_LOCKED = 59206;
const TEXT_ROME_LOCKED = 59207;
const EMPIRES = [
  ['gBtnKusanEmpire', EmpireAreaId.KUSHAN_EMPIRE, TEXT_KUSHAN_LOCKED],
  ['gBtnParthianEmpire', EmpireAreaId.PARTHIAN_EMPIRE, TEXT_PARTHIA_LOCKED],
  ['gBtnRomanEmpire', EmpireAreaId.ROMAN_EMPIRE, TEXT_ROME_LOCKED],
] as const;
/** The HUD's bar covers the bottom of the screen. */
const BAR_HEIGHT = 68;

const store = () => WarfareMapManager.getInstance();

/** The whole world, from which the player travels to any area that is open to him. */
export class MiniMapWorldView extends BaseContainer {
  gScroller: Scroller;
  gGroupMap: Group;
  gImgWorld: Image;
  gTitleImgP: Image;
  gBtnHelp: SimpleButton;
  gBtnClose: SimpleButton;
  gBtnKusanEmpire: SimpleButton;
  gBtnParthianEmpire: SimpleButton;
  gBtnRomanEmpire: SimpleButton;

  constructor(private readonly host: MiniMapHost) {
    super('skins.miniMapWorldViewSkin');
  }

  override fitStage(): void {
    this.width = GameUtil.stageWidth;
    this.height = GameUtil.stageHeight - this.host.y - BAR_HEIGHT;
  }

  protected override configUI(): void {
    this.gTitleImgP.loadByURL(UrlManager.getPanelTitleUrl(TITLE));
    this.gImgWorld.loadByURL(UrlManager.getMiniWorldMapUrl());
    for (const area of store().mapAreaConfig) if (area.center_city) this.gGroupMap.addChild(new MiniMapWorldItem(area));
    this.onTap(this.gBtnClose, () => this.appDispatcher(EventName.OPEN_WORLD_MAP, false));
    this.onTap(this.gBtnHelp, () => {
      const id = GameManager.getInstance().isMergeServer ? TEXT_MERGED_RULES : TEXT_RULES;
      this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id });
    });
    for (const [button, areaId, refusal] of EMPIRES) {
      this.onTap(this[button], () => {
        if (store().getHasUnlockAreaById(areaId)) travelToArea(areaId);
        else Message.say(refusal);
      });
    }
  }

  override active(): void {
    super.active();
    // A locked empire's button only looks disabled, so that a tap can tell why.
    for (const [button, areaId] of EMPIRES) {
      this[button].filters = store().getHasUnlockAreaById(areaId) ? null : [Image.GRAY_FILTER];
    }
    this.gGroupMap.scrollH = 0;
    this.gGroupMap.scrollV = (this.gImgWorld.height - this.height) / 2;
  }
}
