// Drawn here, so that the demo needs no server. Android reads a picture in an address only in base 64.
const dessin = (formes: string) =>
  `data:image/svg+xml;base64,${btoa(`<svg xmlns="http://www.w3.org/2000/svg" width="320" height="240" viewBox="0 0 320 240">${formes}</svg>`)}`;

export const IMAGES_DEMO = {
  football: dessin(
    '<rect width="320" height="240" fill="#1f7a4a"/><g fill="none" stroke="#e8f5ec" stroke-width="5"><path d="M160 0v240M0 60h50v120H0M320 60h-50v120h50"/><circle cx="160" cy="120" r="42"/></g>',
  ),
  politique: dessin(
    '<rect width="320" height="240" fill="#27466e"/><path fill="#dfe8f3" d="M160 40l100 55H60zM76 105h24v75H76zM124 105h24v75h-24zM172 105h24v75h-24zM220 105h24v75h-24zM56 188h208v14H56z"/>',
  ),
  course: dessin(
    '<rect width="320" height="240" fill="#a8323e"/><path fill="#f6eeee" d="M80 60h40v40H80zM160 60h40v40h-40zM120 100h40v40h-40zM200 100h40v40h-40zM80 140h40v40H80zM160 140h40v40h-40z"/>',
  ),
};
