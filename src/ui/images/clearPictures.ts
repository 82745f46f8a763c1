import { Image } from 'expo-image';

/** Forgets every picture that was loaded. They are loaded again when they are next shown. */
export const clearPictures = () => Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()]);
