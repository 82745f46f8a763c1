/** In a browser, hands the navigation to tests and tools. A phone has nobody to hand it to. */
export function exposeNavigation() {}
