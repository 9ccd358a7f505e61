/*
 * Registers a window of four tabs under a name and gives it its skins. Each tab shows a
 * MusterView, which takes its camp from its tab index when it becomes active, fills a scrolling
 * list with made-up troops and writes the chosen row's number below it. The skins have to be
 * installed before the window is built, because the rows and views ask for them by name in their
 * constructors.
 */
import { adaptSkins } from '#engine/theme/adaptSkins';
import { installTheme } from '#engine/theme/theme';
import { AlertII } from '#ui/alert/AlertII';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { registerWindow } from '#ui/window/windows';

/**
 * Adds the name to the interface for the type checker. At run time the name exists through
 * registerWindow in bringMuster.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'muster.MusterPanel': MusterPanel;
  }
}

/** A troop that waits to be mustered. */
interface Troop {
  name: string;
  soldiers: number;
}

/**
 * The order counts: a tab's index picks the camp, and getTabIsOpen closes index 3, which is 水军.
 */
const CAMPS = ['步兵', '骑兵', '弓兵', '水军'];

/**
 * The ids must equal the field names in the classes below, which use these parts without creating
 * them.
 */
const SKINS = {
  musterItem: `<Skin width="600" height="112">
    <Image source="skin_bg_json.skin_bg_2_png" left="0" right="0" top="0" bottom="0" scale9Grid="20,20,512,72"/>
    <Label id="gTxtName" x="32" y="24" size="26" textColor="#f0e2c0"/>
    <Label id="gTxtSoldiers" x="32" y="66" size="20" textColor="#b9a88a"/>
    <Image id="gBtnCall" source="skin_button_json.skin_button_5_png" right="28" verticalCenter="0"/>
  </Skin>`,
  musterView: `<Skin width="640" height="1085">
    <Label id="gTxtChosen" horizontalCenter="0" y="926" size="22" textColor="#d6cead"/>
    <Image id="gBtnAll" source="skin_button_json.skin_button_17_png" horizontalCenter="0" bottom="36"/>
  </Skin>`,
};

class MusterItem extends BaseItemRenderer<Troop> {
  gTxtName: Label;
  gTxtSoldiers: Label;
  gBtnCall: SimpleButton;

  constructor() {
    super('musterItem');
    this.gBtnCall.label = '召集';
  }

  override set data(troop: Troop) {
    this.gTxtName.text = troop.name;
    this.gTxtSoldiers.text = `兵力 ${troop.soldiers}`;
  }
}

class MusterView extends PopTabView {
  gTxtChosen: Label;
  gBtnAll: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('musterView');
  }

  /**
   * The list must exist before active and showChoice run, since both use it without a check.
   */
  protected override configUI(): void {
    this.gBtnAll.label = '全部召集';
    this.gList = this.addChild(new LumScroller(MusterItem, 600, 756, 0, 8));
    this.gList.position.set(20, 150);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.showChoice, this);
    // The tap itself changes nothing. The list is emptied in the callback that is handed to the
    // question.
    this.onTap(this.gBtnAll, () => AlertII.ask('召集所有的营？', () => this.gList.updateData([])));
  }

  override active(): void {
    super.active();
    const camp = CAMPS[this.tabIndex];
    // On the second tab, index 1, the rows run from 骑兵第1营 with 500 soldiers to 骑兵第1000营 with 500 +
    // 999 * 20 = 20480.
    this.gList.dataProvider = Array.from({ length: 1000 }, (_, i) => ({
      name: `${camp}第${i + 1}营`,
      soldiers: 500 + i * 20,
    }));
    // The label has no text in the skin, so without this call it would stay empty until a row is
    // selected.
    this.showChoice();
  }

  private showChoice(): void {
    const { itemIndex } = this.gList;
    // The index counts from zero and is negative when no row is chosen: 0 gives 已选第1营.
    this.gTxtChosen.text = itemIndex < 0 ? '请选择一营' : `已选第${itemIndex + 1}营`;
  }
}

/** An example of a whole window: tabs, a scrolling list of rows, and a button that asks before it acts. */
class MusterPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setSize(640, 1085);
    this.setImgTitle(29);
  }

  protected override initClasss(): void {
    this.gClass = CAMPS.map(() => MusterView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(CAMPS);
  }

  override getTabIsOpen(index: number): boolean {
    return index !== 3;
  }
}

/** Registers the example's window and skins, as the game registers its own. */
export function bringMuster(): void {
  installTheme(adaptSkins(JSON.stringify({ skins: SKINS })));
  registerWindow('muster.MusterPanel', MusterPanel);
}
