export const applicationId = 'com.ruvo.app';
export const getAndroidId = () => 'a-phone-in-node';
export const getIosIdForVendorAsync = async () => 'a-phone-in-node';
