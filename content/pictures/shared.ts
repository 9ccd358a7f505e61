// The frames that every window is made of: width, height, and how it is drawn. Layouts are measured against these sizes,
// so a size that changes here moves things in many skins. The margins beside a frame aren't stretched with it: they
// hold its ornament, and skins name them first in `scale9Grid`.
import type { Draw } from '../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../brush/colours';
import {
  arrowHead,
  button,
  closeTongue,
  cross,
  knob,
  letter,
  minus,
  plus,
  radio,
  stretchButton,
  tabOff,
  tabOn,
} from './buttons';
import * as mark from './marks';
import * as panel from './panels';

export type Frames = Record<string, readonly [w: number, h: number, draw: Draw]>;

const { red, jade, gold, ink, grey } = TONES;

const BUTTONS: Frames = {
  // Buttons that close something: 0 to 2 and 23 close windows, 999 dialogs, and 87 (an icon) strips.
  skin_button_0: [62, 62, knob(red, cross)],
  skin_button_1: [95, 48, closeTongue],
  skin_button_2: [95, 48, closeTongue],
  skin_button_23: [95, 48, closeTongue],
  skin_button_999: [62, 62, knob(red, cross)],
  // Stretched to any size; margins 11 and 15.
  skin_button_3: [32, 67, stretchButton(red)],
  // Small buttons: 5 agrees, 4 declines or leads somewhere. 39 and 40 are the same pair in a lower form, for the rows
  // of lists.
  skin_button_4: [120, 50, button(jade)],
  skin_button_5: [120, 50, button(red)],
  skin_button_39: [120, 46, button(red)],
  skin_button_40: [120, 46, button(ink)],
  skin_button_10: [120, 46, button(gold)],
  // Middle buttons: 14 leads somewhere, 15 takes what is there or buys it.
  skin_button_14: [128, 54, button(jade)],
  skin_button_15: [128, 54, button(red)],
  // Large buttons: 17 does what the window is for, 22 is the second choice.
  skin_button_17: [200, 68, button(red)],
  skin_button_22: [200, 68, button(jade)],
  // Disabled buttons in the three sizes.
  skin_button_idle_1: [120, 50, button(grey)],
  skin_button_idle_2: [128, 54, button(grey)],
  skin_button_idle_3: [200, 68, button(grey)],
  skin_button_25: [200, 54, button(ink)],
  skin_button_995: [92, 36, button(ink)],
  skin_button_7: [36, 36, knob(red, plus)],
  skin_button_8: [36, 36, knob(jade, minus)],
  skin_button_11: [44, 44, knob(red, plus)],
  skin_button_12: [44, 44, knob(jade, minus)],
  // The buttons of a stepper, as large as a fingertip. The ends jump to the least and the most.
  skin_button_step_up: [56, 56, knob(red, plus)],
  skin_button_step_down: [56, 56, knob(jade, minus)],
  skin_button_step_end: [78, 56, button(ink)],
  // Tabs; margins 20 and 14.
  skin_button_tab_on: [174, 58, tabOn],
  skin_button_tab_off: [174, 58, tabOff],
  skin_button_30: [34, 34, radio(true)],
  skin_button_31: [34, 34, radio(false)],
  skin_button_46: [40, 40, knob(ink, arrowHead(-Math.PI / 2))],
  skin_button_998: [34, 34, knob(ink, arrowHead(Math.PI / 2))],
  skin_button_question: [46, 46, knob(jade, letter('?'))],
  skin_button_question_2: [38, 38, knob(jade, letter('?'))],
  skin_button_share: [46, 46, knob(jade, letter('享'))],
  skin_lock2: [26, 33, mark.lock],
};

const BACKGROUNDS: Frames = {
  // Windows: 3 and 11 fill the screen, 4 is a dialog. 57 and the two frames are hollow, and lie on top of these.
  skin_bg_3: [656, 143, panel.windowPaper(49)], // margins 233, 67
  skin_bg_4: [607, 142, panel.dialogPaper], // margins 127, 67
  skin_bg_11: [656, 37, panel.windowPaper(0)], // margins 233, 14
  skin_bg_57: [66, 42, panel.frame(6)], // margins 32, 20
  skin_bg_frame_3: [66, 42, panel.frame(7)], // margins 32, 20
  skin_bg_frame_4: [638, 47, panel.frame(7)], // margins 310, 18
  skin_bg_1: [30, 30, panel.solid('#0d0a08')], // margin 10
  // Rows and cards.
  skin_bg_2: [552, 112, panel.card({ corner: 8 })],
  skin_bg_19: [113, 101, panel.card({ corner: 10, lit: true })], // margins 56, 50
  skin_bg_891: [141, 101, panel.card({ corner: 10, lit: true, rim: GOLD })], // margins 70, 50
  skin_bg_25: [104, 110, panel.card({ corner: 9, rim: GOLD })], // margins 24, 12
  skin_bg_71: [550, 140, panel.card({ corner: 8 })],
  skin_bg_74: [576, 43, panel.strip('#1a1410', '#6d5430')],
  skin_bg_95: [443, 73, panel.card({ corner: 10 })], // margins 221, 36
  skin_bg_997: [50, 50, panel.card({ corner: 8 })], // margin 20
  skin_bg_43: [27, 16, panel.card({ corner: 4, rim: GOLD })], // margins 13, 7
  skin_bg_44: [19, 19, panel.card({ corner: 2 })], // margin 9
  skin_bg_52: [88, 60, panel.card({ corner: 0, rim: GOLD })], // margins 42, 3
  skin_bg_85: [140, 44, panel.card({ corner: 6, rim: GOLD })],
  // Questions and messages.
  skin_bg_51: [591, 46, panel.card({ corner: 12, rim: GOLD })], // margins 77, 22
  skin_bg_42: [329, 38, panel.strip('#0f0b08', GOLD)], // margins 150, 15
  // Bars under tabs, and at the lower edge.
  skin_bg_9: [640, 57, panel.tabBand],
  skin_bg_17: [225, 81, panel.lowTabBand(22)], // margins 110, 63
  skin_bg_50: [225, 81, panel.lowTabBand(22)], // margins 110, 63
  skin_bg_28: [136, 122, panel.card({ corner: 8 })], // margins 67, 60
  skin_bg_106: [225, 42, panel.tabBand], // margins 110, 15
  skin_bg_118: [626, 67, panel.tabBand], // margins 292, 40
  skin_bg_123: [640, 66, panel.tabBand],
  skin_bg_16: [41, 108, panel.tabBand], // margins 20, 100
  skin_bg_20: [575, 120, panel.card({ corner: 8 })],
  skin_bg_29: [631, 52, panel.tabBand],
  skin_bg_49: [634, 76, panel.tabBand],
  // Small plates behind a word or a number.
  skin_bg_10: [78, 22, panel.solid('#000000')],
  skin_bg_22: [49, 24, panel.strip('#120d0a')],
  skin_bg_32: [39, 25, panel.card({ corner: 3 })], // margins 15, 9
  skin_bg_45: [190, 29, panel.strip('#120d0a', '#8a6a3c')],
  skin_bg_59: [69, 21, panel.groove],
  skin_bg_63: [73, 31, panel.strip('#120d0a', '#8a6a3c')], // margins 35, 15
  skin_bg_70: [116, 24, panel.strip('#120d0a')],
  skin_bg_117: [68, 19, panel.groove],
  skin_bg_897: [300, 34, panel.strip('#7e2018', GOLD)],
  // Ornament: 6 and 47 beside a heading, 7 under the chosen tab.
  skin_bg_6: [110, 24, panel.flourish],
  skin_bg_47: [150, 16, panel.flourish],
  skin_bg_7: [66, 10, panel.line(GOLD_LIGHT)],
};

const LINES: Frames = {
  skin_line_1: [545, 8, panel.line()],
  skin_line_2: [3, 48, panel.line('#a5854e')],
  skin_line_3: [545, 8, panel.line()],
  skin_line_7: [420, 6, panel.line('#a5854e')],
  skin_line_8: [477, 8, panel.line()],
  skin_line_9: [444, 8, panel.line()],
  skin_line_13: [430, 8, panel.line()],
  skin_line_22: [407, 8, panel.line()],
};

const BARS: Frames = {
  // Grooves: 10 for sliders, which 11 fills; bg_3, bg_4 and bg_9 behind the coloured bars.
  bar_10: [68, 24, panel.groove], // margins 33, 8
  bar_11: [68, 16, panel.filling(gold)], // margins 33, 7
  bg_3: [31, 28, panel.groove], // margin 6
  bg_4: [17, 18, panel.groove], // margins 5, 4
  bg_9: [81, 22, panel.groove],
  block_1: [30, 47, button(gold)],
  bar_2: [200, 16, panel.filling(gold)],
  bar_4: [78, 17, panel.filling({ light: '#a6e06a', base: '#4f9a2c', dark: '#255a14' })], // margins 1, 2
  bar_6: [200, 16, panel.filling({ light: '#a6e06a', base: '#4f9a2c', dark: '#255a14' })],
  bar_7: [200, 16, panel.filling(red)],
  bar_9: [57, 16, panel.filling(gold)], // margins 12, 0
  bar_15: [97, 16, panel.filling({ light: '#ffc06a', base: '#e07a1c', dark: '#8a3e08' })], // margins 12, 2
  bar_16: [97, 16, panel.filling({ light: '#8fd0ff', base: '#2f86c8', dark: '#124a7c' })], // margins 12, 2
  bar_19: [30, 16, panel.filling({ light: '#dca0f5', base: '#9a4cc0', dark: '#54206e' })], // margin 3
  bar_24: [81, 22, panel.filling({ light: '#8fd0ff', base: '#2f86c8', dark: '#124a7c' })],
  bar_25: [81, 22, panel.filling({ light: '#a6e06a', base: '#4f9a2c', dark: '#255a14' })],
};

const MARKS: Frames = {
  skin_icon_4: [32, 28, mark.tick()],
  skin_icon_54: [30, 30, mark.wrong],
  skin_icon_5: [44, 38, mark.tick()],
  skin_icon_42: [30, 30, mark.box],
  skin_icon_994: [28, 24, mark.tick()],
  skin_icon_97: [44, 38, mark.tick()],
  skin_icon_998: [36, 32, mark.tick()],
  skin_icon_52: [28, 28, mark.redDot],
  skin_icon_6: [46, 46, knob(jade, plus)],
  skin_icon_41: [46, 46, knob(jade, letter('?'))],
  skin_icon_87: [34, 34, knob(red, cross)],
  skin_icon_16: [22, 26, mark.arrow({ light: '#b4f07a', base: '#3f9a20', dark: '#12400a' }, 'up')],
  skin_icon_15: [22, 26, mark.arrow({ light: '#ff9a80', base: '#c42314', dark: '#4a0805' }, 'down')],
  skin_icon_up: [28, 32, mark.arrow({ light: '#b4f07a', base: '#3f9a20', dark: '#12400a' }, 'up')],
  skin_icon_33: [44, 56, mark.chevron],
  skin_icon_27: [95, 95, panel.rim(gold)],
  skin_icon_32: [95, 95, panel.rim(gold)],
  skin_icon_108: [100, 100, panel.cell(ink, 'item', true)],
  skin_icon_999: [100, 100, panel.cell(grey, 'item', true)],
  skin_icon_991: [110, 110, panel.cell(ink, 'item', true)],
  skin_icon_992: [110, 110, panel.cell(gold, 'item', true)],
  skin_icon_88: [26, 33, mark.lock],
  skin_icon_lock1: [26, 33, mark.lock],
  skin_icon_lock2: [40, 50, mark.lock],
  skin_icon_103: [39, 48, mark.badge('魂', red)],
  skin_icon_small_debris: [34, 34, mark.badge('碎', ink)],
  skin_icon_drop: [44, 30, mark.badge('掉落', red)],
  skin_icon_118: [34, 34, mark.badge('长', red)],
  skin_icon_star1: [30, 30, mark.star(mark.GOLD_STAR)],
  skin_icon_star2: [30, 30, mark.star(mark.DARK_STAR)],
  skin_icon_reconnect: [90, 90, mark.spinner],
};

const STARS: Frames = {
  hero_star_icon: [24, 24, mark.star(mark.GOLD_STAR)],
  hero_star_icon3: [24, 24, mark.star(mark.DARK_STAR)],
  hero_star_icon8: [13, 11, mark.star(mark.GOLD_STAR)],
  hero_star_icon9: [24, 24, mark.star(mark.RED_STAR)],
  hero_star_icon10: [13, 11, mark.star(mark.RED_STAR)],
};

/** By sheet. */
export const SHARED: Readonly<Record<string, Frames>> = {
  skin_button: BUTTONS,
  skin_bg: BACKGROUNDS,
  skin_bg2: {
    skin_bg2_11: [24, 24, panel.card({ corner: 5, rim: GOLD })], // margin 10
  },
  skin_line: LINES,
  skin_progressbar: BARS,
  skin_icon: MARKS,
  hero: STARS,
  roleMessage: { roleMessage_RedBtg: [42, 40, panel.card({ corner: 6, rim: GOLD })] },
  alert: {
    alert_button_4: [200, 68, button(jade)],
    alert_button_5: [200, 68, button(red)],
    skin_bg_151: [591, 77, panel.card({ corner: 12, rim: GOLD })], // margins 77, 38
    skin_line_1: [545, 8, panel.line()],
  },
};
