import { LanguageUtil } from '#core/text/LanguageUtil';
import { type Limit, traitsOfLimit } from './teamRules';

const TEXT_AT_MOST = 994624;
const TEXT_AT_LEAST = 994625;
/** The texts for each value of a trait, from 1. */
const TRAIT_TEXTS = {
  belongCamp: [991100, 991101, 991102, 1000684],
  armType: [44040, 44041, 44042],
  type: [1004, 994626, 1005],
};

/** The condition of a stage, in words. */
export function limitText([type, ...values]: Limit): string {
  const words = traitsOfLimit(type)
    .map((trait, at) => TRAIT_TEXTS[trait][values[at] - 1])
    .map((id) => (id ? LanguageUtil.getLanguage(id) : ''));
  return LanguageUtil.getLanguage(type % 2 ? TEXT_AT_LEAST : TEXT_AT_MOST, words.join(''), values[values.length - 1]);
}
