// A browser has no store for secrets. They last as long as the tab does.
export const secureStorage = {
  getItem: async (key: string) => sessionStorage.getItem(key),
  setItem: async (key: string, text: string) => sessionStorage.setItem(key, text),
  removeItem: async (key: string) => sessionStorage.removeItem(key),
  isLeftover: async () => false,
};
