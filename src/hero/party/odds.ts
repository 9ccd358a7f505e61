/** Of millionths; rounded up, so that nothing that can be won shows as 0%. */
export const oddsText = (rate: number): string => `${Math.ceil(rate / 10) / 1000}%`;
