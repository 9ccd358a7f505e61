/*
 * Fills one layer with small widgets, a group at a time, each fixed in a state worth looking at. A
 * shared helper places an object and adds it to that layer, so whatever comes later lies on top;
 * the background goes first and the lists that can open go last. The server's time is set at the
 * start, and the countdowns are given ends relative to it. A row of buttons at the foot starts the
 * motions.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Rect } from '#engine/ui/Rect';
import { MapCountDownProgress } from '#maincity/decor/MapCountDownProgress';
import { furnish } from '#test/game/furnish';
import { HeadGrid } from '#ui/head/HeadGrid';
import { LinkText } from '#ui/link/LinkText';
import { SharePos } from '#ui/link/SharePos';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { countDown } from '#ui/text/countDown';
import { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontHorizontalAlign } from '#ui/text/ImageFrontAlign';
import { Arrow } from '#ui/widget/Arrow';
import { CheckBox } from '#ui/widget/CheckBox';
import { ComIconFunButton } from '#ui/widget/ComIconFunButton';
import { ComMaskPic } from '#ui/widget/ComMaskPic';
import { ComRepeatIcon } from '#ui/widget/ComRepeatIcon';
import { ExtendBtnData } from '#ui/widget/ExtendBtnData';
import { ExtendBtnGroup } from '#ui/widget/ExtendBtnGroup';
import { ExtendBtnType } from '#ui/widget/ExtendBtnType';
import { HintUtil } from '#ui/widget/HintUtil';
import { LumHSlider } from '#ui/widget/LumHSlider';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { ProgressCircleBar } from '#ui/widget/ProgressCircleBar';
import { RedBorder } from '#ui/widget/RedBorder';
import { UIManager } from '#ui/widget/UIManager';

/** Below the layers that messages and flying rewards have. */
const ground = () => LayerManager.popLayer;

/**
 * Returns the object with its own type, so a caller can place a widget and go on setting it up in
 * the same statement.
 */
function at<T extends DisplayObject>(x: number, y: number, object: T): T {
  object.x = x;
  object.y = y;
  return ground().addChild(object);
}

/** The small widgets in their states; the buttons at the foot start what moves. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // The widgets that count down add their remaining seconds to this number, so the two have to be
  // changed together.
  GameManager.getInstance().serverDate = 1000;
  // The first object on the layer, because it is opaque and would hide all that was added before
  // it.
  const paper = at(0, 0, new Rect(0x241c16));
  paper.width = stage.stageWidth;
  paper.height = stage.stageHeight;
  boxes();
  bars();
  choices();
  texts();
  heads();
  moving();
  lists();
}

function boxes(): void {
  // The index gives the states: 0 is neither selected nor disabled, 1 is selected, 2 is selected
  // and disabled.
  for (const [i, state] of ['未选', '已选', '停用'].entries()) {
    const box = at(10 + i * 140, 16, new CheckBox());
    box.label = state;
    box.selected = i > 0;
    box.endabled = i < 2;
  }
  const stars = at(450, 20, new ComRepeatIcon());
  stars.setStyle(32);
  stars.setData(3, 5);
}

function bars(): void {
  // Three fillings out of 10: empty, three tenths and full. The index also picks the look of the
  // bar and one of its offsets.
  for (const [i, share] of [0, 3, 10].entries()) {
    const groove = at(20 + i * 205, 70, new Image('skin_progressbar_json.bg_3_png'));
    // Only the middle of the picture stretches to the width of 190; the borders outside this
    // rectangle keep their shape.
    groove.scale9Grid = { x: 6, y: 6, width: 19, height: 16 };
    groove.width = 190;
    groove.height = 26;
    const bar = UIManager.createProgressBar(UIManager.createProgressAsset(i), groove, [2, 7, 2][i], 0, 3, 3, 16);
    bar.setValue(share, 10);
  }
  const draining = MapCountDownProgress.getItem();
  // Ends 3661 seconds after the server's time set above, which is one hour, one minute and one
  // second.
  draining.setTime(0, 1000 + 3661);
  at(430, 200, draining);
  const ring = at(
    540,
    105,
    UIManager.createCirProgressBar(new Image('skin_icon_json.skin_icon_reconnect_png'), null, 0, 0, 45),
  );
  ring.setValue(1, 3);
  const disc = at(430, 105, new ProgressCircleBar());
  // `addChild` returns the image, so the same object becomes a child of the disc and its `thumb`.
  disc.setPart('thumb', disc.addChild(new Image('skin_button_json.skin_button_0_png')));
  disc.value = 40;
}

function choices(): void {
  at(10, 120, new NumberStepper(391, true)).maximum = 120;
  at(10, 172, new NumberStepper(391, false)).setgBtnAddEnable(false);
  const slider = at(90, 235, new LumHSlider(236, 16, 7, 8));
  slider.setTrackStyle('skin_progressbar_json.bar_11_png', 16, { x: 33, y: 8, width: 2, height: 1 });
  slider.setThumbStyle('skin_progressbar_json.block_1_png', 47);
  slider.setCusRange(1, 20);
  slider.setCurValue(8);
  // The share of the range below the current value: (8 - 1) / (20 - 1) = 7/19, which is about 87
  // of the width of 236.
  slider.setMaskWidth((7 / 19) * 236);
}

function texts(): void {
  const link = at(20, 290, new LinkText(300));
  // Inside the braces `$` separates the parts, and the last two repeat the coordinates written in
  // the words before them.
  link.setText(
    '我军已在{12$(305,118)$305$118}击退来犯之敌，残部逃往{12$许昌城外的官道(120,87)$120$87}，请速派兵追击。',
  );
  const clock = at(360, 290, UIManager.createLabel());
  clock.size = 22;
  // Minutes aren't split into hours: 3725 seconds read as 62 minutes and 5 seconds.
  countDown(clock, 1000 + 3725, (seconds) => `剩余 ${Math.floor(seconds / 60)}分${seconds % 60}秒`);
  const number = at(480, 340, new ImageFront());
  number.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
  number.setText('+12580', 'front_fightingPower');
  at(560, 280, new SharePos()).setData('黄巾营寨', 5, 120, 87);
}

function heads(): void {
  // Each row is the full list of arguments of `setData`, taken from its own type, so a change of
  // that method shows up here when types are checked.
  const players: Parameters<HeadGrid['setData']>[] = [
    [1, 12, 1, 1, 35, false, 1],
    [2, 0, 2, 2, 0, true, 1],
    [3, 100, 3, 3, 120, false, 2],
    [4, 7, 4, 1, 8, false, 3],
  ];
  // The heads stand 140 apart, at x 20, 160, 300 and 440.
  for (const [i, player] of players.entries()) at(20 + i * 140, 605, HeadGrid.getHeadGrid()).setData(...player);
}

function moving(): void {
  at(420, 420, Arrow.getArrow());
  const icon = at(500, 400, new ComIconFunButton());
  icon.setStyle('city_json.awardBtn_png', false, '可领取');
  icon.isShowBar(true);
  icon.setBarValue(3, 10);
  at(20, 770, new Image('skin_bg_json.skin_bg_2_png')).width = 300;
  at(20, 770, new ComMaskPic()).setData(false, 110, 110, 90, 50, 300, 112);
  const cell = at(360, 770, new Image('skin_icon_json.skin_icon_992_png'));
  // Kept in an array, because one of the buttons below moves these four rows. They stand 52 apart,
  // from y 770 to 926.
  const rows = ['甲', '乙', '丙', '丁'].map((name, i) => {
    const row = at(500, 770 + i * 52, UIManager.createButton(4));
    row.label = name;
    return row;
  });
  // Labels and what a tap on them does. The functions run at the tap, so `cell` and `rows` can be
  // used over and over as targets.
  const acts: Record<string, (button: DisplayObject) => void> = {
    // The same cell three times stands for three rewards that start from one place.
    入包: () => MoveMotionUtil.moveToBag([cell, cell, cell]),
    拖尾: () => MoveMotionUtil.trailingMotion({ x: 60, y: 980 }, { x: 560, y: 700 }, ground(), null, null, 600),
    铜钱: () => MoveMotionUtil.moveToMoney(cell, 99, { x: 320, y: 800 }, { x: 60, y: 30 }),
    滑入: () => {
      // The index goes along with each row, so the motion can tell the rows apart.
      for (const [i, row] of rows.entries()) MoveMotionUtil.moveOutInItem(row, 500, i);
    },
    闪光: (button) => HintUtil.light(button),
    警报: () => RedBorder.show(),
  };
  // Six buttons, each 100 wide and 104 apart: the last starts at 530 and ends at 630.
  Object.entries(acts).forEach(([name, act], i) => {
    const button = at(10 + i * 104, 1060, UIManager.createButton(4));
    button.width = 100;
    button.label = name;
    // Hands over the button itself, which the flash needs as its target; the other functions
    // ignore it.
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => act(button));
  });
}

/** Last, since an open list lies over what came before. */
function lists(): void {
  // The first list stays closed with its first entry chosen. The second, of the type `UP`, is open
  // with its second entry chosen.
  for (const [i, type] of [ExtendBtnType.DOWN, ExtendBtnType.UP].entries()) {
    const list = at(20 + i * 190, 535, new ExtendBtnGroup(0, type, [997, 28][i], 158, 50, 24));
    list.setBtnList(['一星', '二星', '三星'].map((label, value) => new ExtendBtnData(label, value)));
    list.setIndex(i);
    list.extend = i === 1;
  }
}
