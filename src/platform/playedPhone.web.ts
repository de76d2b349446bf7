// Where a browser keeps what it plays of a phone. The frame around the app writes there, too.

export const PERMISSIONS_KEY = 'ruvoPhonePermissions';
export const PLACE_KEY = 'ruvoPhonePlace';
