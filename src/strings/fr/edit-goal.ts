/** It stands beside "Objectif", where all of it would take a line of its own. */
export const editGoal = 'Modifier<span class="visually-hidden"> l\'objectif</span>'
