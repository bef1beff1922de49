export { CaptureScreen } from './capture/capture-screen';
export { NewScanScreen } from './check-in/new-screen';
export { SavedScanScreen } from './check-in/saved-screen';
export { UploadScanScreen } from './check-in/upload-screen';
export { CompareScreen } from './compare/compare-screen';
export { ScanHistoryScreen } from './history/history-screen';
export { ScanPhotosScreen } from './history/photos-screen';
export { ScanResultScreen } from './result/result-screen';
