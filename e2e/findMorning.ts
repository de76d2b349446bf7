/** Where it is between nine and ten in the morning now: stores, kitchens and drivers have their hours. */
export function findMorning() {
  const ahead = ((9 - new Date().getUTCHours() + 36) % 24) - 12;
  return `Etc/GMT${ahead > 0 ? '-' : '+'}${Math.abs(ahead)}`;
}
