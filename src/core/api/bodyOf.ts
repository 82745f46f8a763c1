/** For `then`: what the server has answered. */
export const bodyOf = <Body>({ data }: { data: Body }) => data;
