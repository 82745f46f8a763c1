/** The screen tells the failure itself. */
export const SILENT = { headers: { 'X-Silent-Error': '1' } };

/** A second mail, or a second deletion, goes out only when the member asks again. */
export const SILENT_AND_ONCE = { headers: { ...SILENT.headers, 'X-No-Retry': '1' } };

export const bodyOf = <Body>({ data }: { data: Body }) => data;
