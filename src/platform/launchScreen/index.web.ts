// A browser shows the page's own colour until the first picture: there is nothing to hold.
export const launchScreen = { hold: async () => {}, hide: async () => {} };
