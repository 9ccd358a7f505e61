/*
 * Shows a window whose skins and pictures are all made in code. The font, the asset adapter and
 * the skins are set up first, because the window's constructor already needs its skin and parts.
 * Whenever a skin names a picture, the adapter gets it from draw, which has paint make it on a
 * canvas the first time and keeps the texture for later. After that, the slider and a button drive
 * the two progress bars through events.
 */
import reading from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-600-normal.woff2?url';
import { Texture } from 'pixi.js';
import { GOLD, GOLD_DARK, INK, PAPER, quality, TONES, type Tone } from '#content/brush/colours';
import type { Stage } from '#engine/display/Stage';
import { EngineEvent } from '#engine/events/EngineEvent';
import { TextField } from '#engine/text/TextField';
import { adaptSkins } from '#engine/theme/adaptSkins';
import { installTheme } from '#engine/theme/theme';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { setAssetAdapter } from '#engine/ui/assets';
import type { Button } from '#engine/ui/Button';
import { Component } from '#engine/ui/Component';
import type { HSlider } from '#engine/ui/HSlider';
import type { ProgressBar } from '#engine/ui/ProgressBar';

/**
 * The dark Rect covers a stage of 640 by 1136 around the centred window: (588 - 640) / 2 = -26 and
 * (860 - 1136) / 2 = -138. The doubled backslash keeps the two characters \n in the attribute,
 * where XML would turn a real line break into a space.
 */
const WINDOW = `
<Skin width="588" height="860">
  <Rect x="-26" y="-138" width="640" height="1136" color="#000000" alpha="0.6" touchEnabled="false"/>
  <Image source="paper" left="0" right="0" top="20" bottom="0" scale9Grid="30,30,4,4"/>
  <Image source="title" horizontalCenter="0" y="0" width="330" scale9Grid="40,10,4,4"/>
  <Label id="txtTitle" horizontalCenter="0" y="14" size="30" textColor="#fbeab8" text="桃园粮仓"/>
  <Image id="gBtnClose" source="close" right="-6" top="8"/>

  <Label x="40" y="84" size="24" textColor="#4a3524" text="今日可领取的物资：粮草、木材与良驹。\\n每日子时重置。" lineSpacing="8"/>
  <Tiles x="40" y="170" columns="5" gapX="13" gapY="14">
    <Repeat from="1" count="10">
      <Group id="gCell_{i}">
        <Image source="tile_{i}" width="90" height="90"/>
        <Rect y="66" width="90" height="24" color="#14100d" alpha="0.6"/>
        <Label right="6" y="68" size="18" text="x{i}0"/>
      </Group>
    </Repeat>
  </Tiles>

  <Component skinName="Line" x="40" y="390" width="508"/>
  <Column x="40" y="410" gap="14">
    <ProgressBar id="gBarPlain" skinName="PlainBar" value="70"/>
    <ProgressBar id="gBarSliced" skinName="SlicedBar" width="508" value="35" slideTime="400"/>
  </Column>
  <HSlider id="gSlider" skinName="Slider" x="40" y="510" width="508" value="35"/>

  <Component skinName="Line" x="40" y="576" width="508"/>
  <Scroller x="40" y="592" width="508" height="150">
    <Column gap="6">
      <Repeat count="9">
        <Row gap="12" vertical="center">
          <Image source="tile_{i}" width="34" height="34"/>
          <Label size="22" textColor="#4a3524" text="第{i}队 · 校场点兵"/>
        </Row>
      </Repeat>
    </Column>
  </Scroller>

  <Row horizontalCenter="0" bottom="34" gap="30">
    <Button id="gBtnOff" source="button" width="190" height="62" scale9Grid="20,20,4,4" enabled="false" label="已领取" labelSize="26"/>
    <Button id="gBtnOk" source="button" width="190" height="62" scale9Grid="20,20,4,4" label="确定" labelSize="26"/>
  </Row>
</Skin>`;

/**
 * Apart from the window's own, the keys are the skinName values in WINDOW and must change together
 * with them. The thumb of PlainBar is 502 by 24, exactly the size at which paint makes the
 * stripes, so it isn't stretched.
 */
const SKINS = {
  'skins.GalleryWindow': WINDOW,
  Line: '<Skin height="3"><Rect left="0" right="0" height="2" color="#7a5522" alpha="0.5"/></Skin>',
  PlainBar: `
    <Skin width="508" height="30">
      <Image source="track" left="0" right="0" top="0" bottom="0" scale9Grid="8,7,2,2"/>
      <Image id="thumb" source="stripes" x="3" y="3" width="502" height="24"/>
      <Label id="caption" horizontalCenter="0" verticalCenter="0" size="18"/>
    </Skin>`,
  SlicedBar: `
    <Skin height="30">
      <Image source="track" left="0" right="0" top="0" bottom="0" scale9Grid="8,7,2,2"/>
      <Image id="thumb" source="fill" left="3" right="3" y="3" height="24" scale9Grid="8,7,2,2"/>
      <Label id="caption" horizontalCenter="0" verticalCenter="0" size="18"/>
    </Skin>`,
  Slider: `
    <Skin height="40">
      <Image id="track" source="track" left="0" right="0" height="16" y="12" scale9Grid="8,7,2,2"/>
      <Image id="trackHighlight" source="fill" height="16" y="12" scale9Grid="8,7,2,2"/>
      <Image id="thumb" source="knob"/>
    </Skin>`,
};

/**
 * The fields carry the ids of the skin and have no initial values. An initializer would run after
 * super and overwrite the part that the constructor is about to use.
 */
class GalleryWindow extends Component {
  txtTitle: TextField;
  gBtnClose: Button;
  gBtnOk: Button;
  gBarPlain: ProgressBar;
  gBarSliced: ProgressBar;
  gSlider: HSlider;

  constructor() {
    super('skins.GalleryWindow');
    // Both events lead to the same method, so the upper bar follows the drag and is also right at
    // its end.
    this.gSlider.addEventListener(EngineEvent.CHANGE, this.follow, this);
    this.gSlider.addEventListener(EngineEvent.CHANGE_END, this.follow, this);
    this.gBtnOk.addEventListener(EngineTouchEvent.TOUCH_TAP, this.fill, this);
    // Nothing puts the window back once it is closed; the page has to be opened again.
    this.gBtnClose.addEventListener(EngineTouchEvent.TOUCH_TAP, this.removeFromParent, this);
  }

  private follow(): void {
    this.gBarPlain.value = this.gSlider.pendingValue;
  }

  private fill(): void {
    // The bar starts at the 35 given in the skin. Further taps set 100 again and leave the value
    // as it is.
    this.gBarSliced.value = 100;
  }
}

/** A window as a feature would have it: dragging the slider moves the upper bar, the right button fills the lower. */
export default async function show(stage: Stage): Promise<void> {
  // The font must be ready before the first tile is painted. A canvas keeps the letters it was
  // given, so tiles written in a substitute font would stay that way.
  document.fonts.add(await new FontFace('Reading', `url(${reading})`).load());
  TextField.defaultFontFamily = 'Reading';
  // The callback runs before getAsset returns, with the owner as its `this`, so no picture arrives
  // late.
  setAssetAdapter({ getAsset: (source, callback, owner) => callback.call(owner, draw(source), source) });
  installTheme(adaptSkins(JSON.stringify({ skins: SKINS })));
  const window = stage.addChild(new GalleryWindow());
  window.anchors = { horizontalCenter: 0, verticalCenter: 0 };
  // A tap that comes before the first frame would find the window in the corner.
  await new Promise<void>((done) => Clock.getInstance().setTimeout(done, null, 1));
}

/**
 * One texture for each picture name, kept as long as the page lives. Parts that name the same
 * picture, such as the two buttons at the bottom, share it.
 */
const drawn = new Map<string, Texture>();

function draw(name: string): Texture {
  let texture = drawn.get(name);
  if (!texture) {
    const canvas = document.createElement('canvas');
    paint(name, canvas);
    texture = Texture.from(canvas);
    drawn.set(name, texture);
  }
  return texture;
}

function paint(name: string, canvas: HTMLCanvasElement): void {
  // Paints a rounded plate with a gradient and a rim, and returns the pen for further strokes. The
  // sizes must fit the scale9Grid values in the skins: 44 for a button is 20 + 4 + 20, and 18 by
  // 16 for a track is 8 + 2 + 8 by 7 + 2 + 7.
  const plate = (width: number, height: number, tone: Tone, rim: string, radius = 6) => {
    // Setting the size clears a canvas and resets its pen, so it has to come before any drawing.
    canvas.width = width;
    canvas.height = height;
    const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
    const shade = pen.createLinearGradient(0, 0, 0, height);
    shade.addColorStop(0, tone.light);
    shade.addColorStop(0.5, tone.base);
    shade.addColorStop(1, tone.dark);
    pen.fillStyle = shade;
    pen.strokeStyle = rim;
    pen.lineWidth = 3;
    pen.beginPath();
    // The inset of 1.5 is half the line's width. Without it the outer half of the rim would be cut
    // off.
    pen.roundRect(1.5, 1.5, width - 3, height - 3, radius);
    pen.fill();
    pen.stroke();
    return pen;
  };
  // A name such as tile_7 gives the kind tile and the number 7. Names without an underscore leave
  // the number undefined, and the cases that have their own label don't read it.
  const [kind, number] = name.split('_');
  switch (kind) {
    case 'paper': {
      const pen = plate(64, 64, { light: PAPER, base: PAPER, dark: PAPER }, INK, 10);
      pen.lineWidth = 2;
      pen.strokeStyle = GOLD_DARK;
      // The inner frame runs 9 from each edge, within the 30 that the grid keeps as a border, so
      // its corners and thickness survive the stretching.
      pen.strokeRect(9, 9, 46, 46);
      return;
    }
    case 'title':
      plate(84, 56, TONES.ink, GOLD, 12);
      return;
    case 'close': {
      // The radius is more than half the shape's 49, so roundRect reduces it and the plate becomes
      // a circle. The knob gets its shape in the same way.
      const pen = plate(52, 52, TONES.red, GOLD, 26);
      // A new path is needed, or the rim would be stroked again with the cross. Colour and width
      // are still those of the rim.
      pen.beginPath();
      pen.moveTo(18, 18);
      pen.lineTo(34, 34);
      pen.moveTo(34, 18);
      pen.lineTo(18, 34);
      pen.stroke();
      return;
    }
    case 'button':
      plate(44, 44, TONES.red, GOLD, 10);
      return;
    case 'track':
      plate(18, 16, TONES.ink, INK, 7);
      return;
    case 'fill':
      plate(18, 16, TONES.gold, GOLD_DARK, 7);
      return;
    case 'knob':
      plate(40, 40, TONES.red, GOLD, 20);
      return;
    case 'stripes': {
      const pen = plate(502, 24, TONES.jade, INK);
      for (let x = 50; x < 500; x += 50) pen.fillRect(x, 3, 2, 18);
      return;
    }
    default: {
      const pen = plate(90, 90, quality(Number(number)), GOLD_DARK);
      pen.font = '52px Reading';
      pen.textAlign = 'center';
      pen.fillStyle = PAPER;
      // Adding 9 instead of subtracting 1 keeps the index from going negative: tile_1 gives index
      // 0, 粮, tile_10 gives 9, 水, and tile_0 would give 水 too.
      pen.fillText('粮木马兵将城国军山水'.charAt((Number(number) + 9) % 10), 45, 63);
    }
  }
}
