import { AccessibilityInfo } from 'react-native';

/** Tells whether a screen reader is on, now and whenever that changes. */
export function followScreenReader(report: (on: boolean) => void) {
  AccessibilityInfo.isScreenReaderEnabled().then(report, () => {});
  AccessibilityInfo.addEventListener('screenReaderChanged', report);
}
