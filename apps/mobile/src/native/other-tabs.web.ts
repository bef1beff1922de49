export const followOtherTabs = (...keys: string[]) =>
  addEventListener('storage', ({ key }) => {
    if (key && keys.includes(key)) location.replace('/');
  });
