/**
 * Holds a fixed list of trivia questions, each with its possible answers and the position of the
 * right one.
 */
export type TriviaQuestion = {
  prompt: string;
  answers: readonly string[];
  /** Its place among the answers. */
  correctAnswer: number;
};

/**
 * Positions count from zero: the 1 of the second question means 'Tulve'. Whoever reorders the
 * answers has to change correctAnswer with them.
 */
export const questions: readonly TriviaQuestion[] = [
  {
    prompt: 'What did the first Ruvo sell beside milk and bread?',
    answers: ['Coffee by the cup', 'Bicycles', 'Winter coats'],
    correctAnswer: 0,
  },
  {
    prompt: 'What is the name of Ruvo’s owl?',
    answers: ['Hooty', 'Tulve', 'Professor Feathers'],
    correctAnswer: 1,
  },
  {
    prompt: 'Why did Ruvo choose an owl?',
    answers: ['It flies fast', 'It loves doughnuts', 'It is up all night, like our stores'],
    correctAnswer: 2,
  },
  {
    prompt: 'When is our coffee at its best?',
    answers: ['When it is freshly brewed', 'After a night in the pot', 'In an ice cube'],
    correctAnswer: 0,
  },
];
