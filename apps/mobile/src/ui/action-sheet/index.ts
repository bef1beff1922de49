export { ActionSheetHost } from './action-sheet-host';
export { type Choice, pickOne } from './pick-one';
export { type ActionSheetOption, type ActionSheetRequest, showActionSheet } from './requests';
