/*
 * Draws one request for help: who asks, for what, how far it has come, and either a help button
 * or, on the player's own request, the time saved. Tapping the head asks for that player's info,
 * and tapping the button sends the request's user, id and type. Whether help is still possible is
 * read from the manager's list, not from the counts in the row.
 */
import { ScienceManager } from '#city/science/ScienceManager';
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { LiveRow } from '#ui/base/LiveRow';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { CountryController } from '../nation/CountryController';
import { CountryManager } from '../nation/CountryManager';
import { HelpType } from '../nation/constants';
import type { CountryHelpVo } from '../nation/records';

const TEXT_BUILD = 68198;
const TEXT_RESEARCH = 68199;
const TEXT_OVER = 7604006;

/**
 * Every type other than `BUILD` is looked up among the sciences. Level 5 of a subject named Farm
 * ends in `Lv.5Farm`; without a config entry the bare id is shown.
 */
function describe({ helpType, helpId, helpLv }: CountryHelpVo): string {
  const isBuild = helpType === HelpType.BUILD;
  const subject = isBuild
    ? MainCityManager.getInstance().getMainCityMapConfigVoById(helpId)
    : ScienceManager.getInstance().getScienceConfigVo(helpId);
  return subject
    ? `${LanguageUtil.getLanguage(isBuild ? TEXT_BUILD : TEXT_RESEARCH, '')}Lv.${helpLv}${subject.name}`
    : `${helpId}`;
}

/** The row of a request for help. */
export class CountryHelpItem extends LiveRow<CountryHelpVo> {
  gHeadPlace: Group;
  gTxtName: Label;
  gTxtDesc: Label;
  gGroupProgress: Group;
  gBarHelp: ProgressBar;
  gTxtCount: Label;
  gGroupSaved: Group;
  gTxtSaved: Label;
  gBtnHelp: SimpleButton;
  private gHead: HeadGrid;

  constructor() {
    super('skins.unionHelpItemSkin');
  }

  protected override configUI(): void {
    this.gHead = this.gHeadPlace.addChild(new HeadGrid());
    this.onTap(this.gHead, () => this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, this.touched.userId));
    this.onTap(this.gBtnHelp, () => {
      const { userId, helpId, helpType } = this.touched;
      // A disabled button still gets taps, so the handler has to check `enabled` itself before it
      // sends anything.
      if (this.gBtnHelp.enabled) CountryController.getInstance().sendCountryHelpCMD(userId, helpId, helpType);
      else Message.say(TEXT_OVER);
    });
  }

  /**
   * `includes` compares by reference, so the row must hold the very object from the manager's
   * list; a copy with equal fields would disable the button.
   */
  protected override drawRow(request: CountryHelpVo): void {
    const { userId, userName, headId, helpId, helpTimes, maxHelpTimes, reduceTime } = request;
    const isOwn = userId === RoleManager.selfPlayerVo.userId;
    this.gHead.setData(headId);
    this.gTxtName.text = userName;
    this.gTxtDesc.text = helpId ? describe(request) : '';
    // A `helpId` of 0 means that there is nothing to describe: the text stays empty and the
    // progress is hidden.
    this.gGroupProgress.visible = helpId > 0;
    this.gBarHelp.maximum = maxHelpTimes;
    this.gBarHelp.value = helpTimes;
    this.gTxtCount.text = `${helpTimes}/${maxHelpTimes}`;
    this.gBtnHelp.visible = !isOwn;
    // The window keeps the rows of those who need no more help.
    this.gBtnHelp.enabled = CountryManager.getInstance().getCountryHelpList().includes(request);
    this.gGroupSaved.visible = isOwn;
    this.gTxtSaved.text = TimeUtil.getTimeStrBySeconds5(reduceTime);
  }
}
