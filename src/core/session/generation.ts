// Rises each time a sign-in session ends. A leaf: anything may import it.
let generation = 0;

/** Take it before asynchronous work, and write the result only while `sessionToujours` still says yes. */
export const generationDeSession = () => generation;

export const sessionToujours = (then: number) => then === generation;

export const nouvelleSession = () => {
  generation += 1;
};
