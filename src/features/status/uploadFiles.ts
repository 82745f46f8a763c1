function named(uri: string, defaultName: string) {
  const name = uri.slice(uri.lastIndexOf('/') + 1) || defaultName;
  return { name, extension: /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() };
}

export function photoFile(uri: string) {
  const { name, extension = 'jpeg' } = named(uri, 'status.jpg');
  return { uri, name, type: `image/${extension === 'jpg' ? 'jpeg' : extension}` };
}

export function soundFile(uri: string) {
  const { name, extension = 'm4a' } = named(uri, 'status-audio.m4a');
  return { uri, name, type: `audio/${extension}` };
}
