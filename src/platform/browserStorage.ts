type TextStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

function createMemory(): TextStore {
  const texts = new Map<string, string>();
  return {
    getItem: key => texts.get(key) ?? null,
    setItem: (key, text) => void texts.set(key, text),
    removeItem: key => void texts.delete(key),
  };
}

/** A browser that blocks cookies fails at the first touch of its storage. Then the page remembers for as long as it stands. */
function openStore(read: () => Storage): TextStore {
  const memory = createMemory();
  return {
    getItem(key) {
      try {
        return read().getItem(key);
      } catch {
        return memory.getItem(key);
      }
    },
    setItem(key, text) {
      let store: TextStore = memory;
      try {
        store = read();
      } catch {}
      // A full storage still fails: who writes must know.
      store.setItem(key, text);
    },
    removeItem(key) {
      try {
        read().removeItem(key);
      } catch {
        memory.removeItem(key);
      }
    },
  };
}

/** Outlives the tab. */
export const lastingStore = openStore(() => localStorage);
/** Is gone with the tab. */
export const tabStore = openStore(() => sessionStorage);
