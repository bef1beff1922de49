export { GYM_MUSCLE_LABEL as MUSCLE_LABEL } from '@brovik/shared';

export { BodyFigure, type BodyFigureProps, BodyPair } from './body-figure';
export { BODY_MAP } from './body-map';
