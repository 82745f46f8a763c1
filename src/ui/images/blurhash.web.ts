/** The same as on a phone, drawn once for all: a browser works a blurhash out anew for every picture of the page. */
export const FLOU_PAR_DEFAUT = {
  uri: 'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAgAAAAICAIAAABLbSncAAAAnUlEQVR42hXJW27DIBAAQO5/qEiJUilOG9exgX3BLgu456gizd+Ev9nP4Wdv0226jf4x3cL5iTZbHSbdpLc6XEfTcI4+m7pkg01xtwKu0rWE6d6raFz594vfjwJvE3ChMMwao2wLPC/wunF8KSYjCF6rEtC25O8rrHeOa4WokIIKV8x0rLgtdPxI3gumgikURqHMcHDeBWOhXAgE0z+bj6OOilArZQAAAABJRU5ErkJggg==',
};
export const FLOU_SOMBRE = {
  uri: 'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR42mNQ09ACAADwAHk/DDbGAAAAAElFTkSuQmCC',
};
