export { parseTime, timeLabel } from './time';
export { TimePicker, type TimePickerProps } from './time-picker';
