/** The soft colours that a picture can stand on. */
export const grounds = {
  butter: '#fcf1cf',
  lilac: '#ece7f7',
  mint: '#dff1e6',
  peach: '#fde8d9',
  rose: '#fbe3e7',
  sand: '#f1ece3',
  sky: '#dfeef7',
};

type Picture = { icon: string; ground: keyof typeof grounds };

/** What the sandbox can draw, by the name in the address; the icons are named as in the set that they come from. */
export const pictures: Record<string, Picture> = {
  bagel: { icon: 'bagel', ground: 'butter' },
  burger: { icon: 'hamburger', ground: 'peach' },
  burrito: { icon: 'burrito', ground: 'mint' },
  coffee: { icon: 'hot-beverage', ground: 'sand' },
  cookie: { icon: 'cookie', ground: 'rose' },
  donut: { icon: 'doughnut', ground: 'lilac' },
  fries: { icon: 'french-fries', ground: 'butter' },
  fuel: { icon: 'fuel-pump', ground: 'sky' },
  gift: { icon: 'wrapped-gift', ground: 'rose' },
  hotDog: { icon: 'hot-dog', ground: 'peach' },
  iceCream: { icon: 'soft-ice-cream', ground: 'sky' },
  pizza: { icon: 'pizza', ground: 'mint' },
  points: { icon: 'coin', ground: 'butter' },
  sandwich: { icon: 'sandwich', ground: 'mint' },
  soda: { icon: 'cup-with-straw', ground: 'sky' },
  store: { icon: 'convenience-store', ground: 'sand' },
  taco: { icon: 'taco', ground: 'butter' },
  ticket: { icon: 'admission-tickets', ground: 'lilac' },
  trophy: { icon: 'trophy', ground: 'sky' },
};
