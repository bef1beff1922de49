// The page's own picture is painted first, unless nobody looks; and a stack that is taken while a script itself runs
// makes a browser read all of it again, as its tools do at the first timer.
const painted = new Promise((resolve) => {
  requestAnimationFrame(() => setTimeout(resolve));
  setTimeout(resolve, 100);
});
void painted.then(() => require('expo-router/entry'));
