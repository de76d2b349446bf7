/** In the order in which Android names them. */
export const getClients = () => [
  { label: 'Gmail', packageName: 'com.google.android.gm' },
  { label: 'Email', packageName: 'com.phone.email' },
];
