/*
 * Renders level emblems, level badges and gold XP bars from fixed values, with no state or
 * handler.
 */
import { Rang } from '#/features/devtools/galerie/Section';
import { BarreXpOr } from '#/features/progression/kit/BarreXpOr';
import { EmblemeNiveau } from '#/features/progression/kit/EmblemeNiveau';
import { LevelBadge } from '#/features/progression/levels/LevelBadge';

/**
 * Omitted props are part of the sample: the first emblem gives no largeur and the second badge no
 * size, so they show the defaults beside the sized ones.
 */
function Exemples() {
  return (
    <>
      <Rang>
        <EmblemeNiveau niveau={7} />
        <EmblemeNiveau largeur={44} niveau={12} />
        <EmblemeNiveau largeur={30} niveau={41} />
        <LevelBadge level={4} size="small" />
        <LevelBadge level={8} />
      </Rang>
      <BarreXpOr anime part={0.6} />
      <BarreXpOr fine part={0.25} />
    </>
  );
}

export const niveaux = { titre: 'Niveaux', recette: 'EmblemeNiveau, LevelBadge, BarreXpOr', Exemples };
