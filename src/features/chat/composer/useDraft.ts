import { useEffect, useState } from 'react';
import { createStore, useStore } from '#/core/createStore';
import { ecrireBrouillon, lireBrouillon } from '#/core/messages/drafts';
import { generationDeSession } from '#/core/session/generation';

const SAVED_AFTER_MS = 400;

function createDraft(key: string | undefined) {
  const text = createStore('');
  const session = generationDeSession();
  let typed = false;
  let unsaved: ReturnType<typeof setTimeout> | undefined;

  const save = () => {
    clearTimeout(unsaved);
    unsaved = undefined;
    // A sign-out has removed all drafts: the next member must not find this one.
    if (key && session === generationDeSession()) ecrireBrouillon(key, text.read());
  };

  return {
    key,
    text,
    write: (next: string) => {
      typed = true;
      text.set(next);
      if (next === '') return save();
      clearTimeout(unsaved);
      unsaved = setTimeout(save, SAVED_AFTER_MS);
    },
    open: () => {
      // Words that were typed before the chat had its key.
      if (text.read()) {
        typed = true;
        save();
      }
      // What the member typed meanwhile wins over what a slow store brings.
      if (key) void lireBrouillon(key).then((stored) => stored && !typed && text.set(stored));
      return () => {
        if (unsaved) save();
      };
    },
  };
}

/** Those of the fields that are open. A chat may be open twice, with a page between: both hold one text. */
const inUse: ReturnType<typeof createDraft>[] = [];

const draftOf = (key: string | undefined) => (key && inUse.find((one) => one.key === key)) || createDraft(key);

/** The text being composed, kept under `key` from one visit to the next. `read` is never a drawing late. */
export function useDraft(key: string | undefined) {
  const [draft, setDraft] = useState(() => draftOf(key));
  if (draft.key !== key) {
    // A chat gets its key with its first message, while the member may be typing the second.
    const next = draftOf(key);
    if (!draft.key && draft.text.read()) next.text.set(draft.text.read());
    setDraft(next);
  }
  useEffect(() => {
    inUse.push(draft);
    const close = draft.open();
    return () => {
      inUse.splice(inUse.indexOf(draft), 1);
      close();
    };
  }, [draft]);
  return { text: useStore(draft.text), read: draft.text.read, write: draft.write };
}
