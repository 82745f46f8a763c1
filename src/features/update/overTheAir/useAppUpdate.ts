import { useEffect, useState } from 'react';
import { createStore, useStore } from '#/core/createStore';
import { appState } from '#/platform/appState';
import { updates } from '#/platform/updates';

export type UpdatePhase = 'idle' | 'disabled' | 'checking' | 'uptodate' | 'downloading' | 'ready' | 'error';

interface Status {
  phase: UpdatePhase;
  /** The note published with the last update that was downloaded. */
  pendingMessage: string | null;
  error: string | null;
}

type Manifest = { extra?: { expoClient?: { extra?: { updateMessage?: unknown } } } } | null | undefined;

function lireMessage(manifest: unknown) {
  const note = (manifest as Manifest)?.extra?.expoClient?.extra?.updateMessage;
  return typeof note === 'string' ? note : null;
}

function createUpdater() {
  const diagnostic = updates.running();
  const status = createStore<Status>({
    phase: diagnostic.isEnabled ? 'idle' : 'disabled',
    pendingMessage: null,
    error: null,
  });
  const change = (next: Partial<Status>) => status.set({ ...status.read(), ...next });
  const fail = (failure: unknown) =>
    change({ phase: 'error', error: failure instanceof Error ? failure.message : String(failure) });
  let isChecking = false;

  async function fetchIfAny() {
    if (!(await updates.check()).isAvailable) return change({ phase: 'uptodate' });
    change({ phase: 'downloading' });
    const { isNew, manifest } = await updates.fetch();
    change({ phase: 'ready', ...(isNew && { pendingMessage: lireMessage(manifest) }) });
  }

  async function check({ silencieux = false } = {}) {
    if (!diagnostic.isEnabled || isChecking) return;
    isChecking = true;
    change({ error: null, ...(!silencieux && { phase: 'checking' }) });
    await fetchIfAny().catch(fail);
    isChecking = false;
  }

  async function apply() {
    if (status.read().phase === 'ready') await updates.reload().catch(fail);
  }

  return { status, diagnostic, check, apply };
}

/** Looks for newer scripts now and at each return to the app. Every caller has a status of its own. */
export function useAppUpdate() {
  const [{ status, diagnostic, check, apply }] = useState(createUpdater);
  useEffect(() => {
    if (!diagnostic.isEnabled) return;
    void check({ silencieux: true });
    return appState.subscribe((phase) => {
      if (phase === 'active') void check({ silencieux: true });
    });
  }, [diagnostic, check]);
  return { ...useStore(status), diagnostic, check, apply };
}

export type AppUpdate = ReturnType<typeof useAppUpdate>;
