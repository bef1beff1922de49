// A stack that is taken while the script itself runs makes a browser read all of it again, as its tools do at the first
// timer: the app starts right behind it.
queueMicrotask(() => require('expo-router/entry'));
