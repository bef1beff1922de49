// The goat's own colours, in every picture of it.
export const coat = '#EDB984';
export const coatShade = '#D99C66';
export const coatSide = '#E2A971';
export const cream = '#FFF3E2';
export const creamShade = '#F3DCC0';
export const horn = '#6A5578';
export const hornLight = '#8C7699';
export const ink = '#2B2148';
export const blush = '#F49A86';
export const cloth = '#5D4FEA';
export const clothShade = '#4435C9';
export const clothLight = '#8478F5';
export const brass = '#FFC24B';
