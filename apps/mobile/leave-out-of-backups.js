const { withAppDelegate } = require('expo/config-plugins');

/**
 * Photos of bodies stay on their phone, so the backups of iOS leave their folder out. Android makes none of this app, and
 * by the rules of expo-secure-store a new phone gets no files of the old one either.
 */
const CODE = `
    var keptPhotos = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask)[0]
      .appendingPathComponent("kept-photos", isDirectory: true)
    try? FileManager.default.createDirectory(at: keptPhotos, withIntermediateDirectories: true)
    var leftOut = URLResourceValues()
    leftOut.isExcludedFromBackup = true
    try? keptPhotos.setResourceValues(leftOut)
`;
const START = /didFinishLaunchingWithOptions launchOptions: [^{]*\{\n/;

module.exports = (config) =>
  withAppDelegate(config, (app) => {
    const { contents } = app.modResults;
    if (!START.test(contents)) throw new Error('The app would have its photos in the backups of iOS.');
    if (!contents.includes(CODE))
      app.modResults.contents = contents.replace(START, (start) => start + CODE.slice(1));
    return app;
  });
