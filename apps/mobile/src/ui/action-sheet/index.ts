export { ActionSheetHost } from './action-sheet-host';
export { type ActionSheetOption, type ActionSheetRequest, showActionSheet } from './requests';
