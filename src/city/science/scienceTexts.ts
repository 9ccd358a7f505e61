/*
 * Builds the texts on a science's level and bonus in one place, so that they read alike wherever
 * they are used.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ScienceInfoVo } from './ScienceInfoVo';

const TEXT_LEVEL = 51000;

export const levelText = (level: number): string => LanguageUtil.getLanguage(TEXT_LEVEL, level);

/**
 * Level 1 of 10 reads `Lv.1/10`.
 */
export const progressText = ({ level, maxLevel }: ScienceInfoVo): string => `${levelText(level)}/${maxLevel}`;

/** The science's bonus with its current value, as markup. */
export const bonusMarkup = (science: ScienceInfoVo): string =>
  science.desc + HtmlUtil.color(science.getCurrentAddAttrStr(), '#FFFFFF');
