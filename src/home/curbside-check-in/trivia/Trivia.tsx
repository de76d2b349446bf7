/*
 * Runs a quiz over a shuffled list of questions. Two values hold its state: left, whose first item
 * is the current question, and chosen, the place of the tapped answer, or undefined while the
 * question is open. A wrong answer clears only chosen, so the same question returns. A right one
 * also drops the question from left, and after the last one an action leads home.
 */
import { type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { Logo } from '#/common/pictures/Logo';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { goToHomeAction } from '#/state/actions/tracking/curbsideCheckIn';
import { useAppDispatch } from '#/state/hooks';
import correctAnswer from './images/correctAnswer.png';
import wrongAnswer from './images/wrongAnswer.png';
import { questions, type TriviaQuestion } from './questions';

type AnswersProps = { question: TriviaQuestion; onAnswer: (place: number) => void };

/**
 * Places count from 0 but test ids from 1: the second answer calls onAnswer(1) and has the id
 * "trivia_answer_2_bttn". The text is the key, so the answers of one question have to differ.
 */
const Question = ({ question: { prompt, answers }, onAnswer }: AnswersProps) => (
  <>
    <Logo height={40} />
    <Text style={styles.title} accessibilityRole="header">
      {prompt}
    </Text>
    {answers.map((answer, place) => (
      <OutlinedButton
        key={answer}
        style={styles.wide}
        onPress={() => onAnswer(place)}
        testID={`trivia_answer_${place + 1}_bttn`}
      >
        {answer}
      </OutlinedButton>
    ))}
  </>
);

type ResultProps = { picture: ImageSourcePropType; title: string; answer?: string; children: ReactNode };

/**
 * The result replaces the question on the same page, so aria-live lets a screen reader announce
 * the title. The children are the button that leads on.
 */
const Result = ({ picture, title, answer, children }: ResultProps) => (
  <>
    <Image source={picture} style={styles.picture} resizeMode="contain" aria-hidden />
    <Text style={styles.title} accessibilityRole="header" aria-live="polite">
      {title}
    </Text>
    <Text style={styles.text}>You answered: {answer}</Text>
    {children}
  </>
);

/** In another order each time. */
const shuffle = <Item,>(items: readonly Item[]): Item[] =>
  items
    .map(item => ({ item, place: Math.random() }))
    .sort((one, other) => one.place - other.place)
    .map(({ item }) => item);

/** A few questions that pass the time until the order comes. Each wants its right answer before the next. */
export function TriviaScreen() {
  const dispatch = useAppDispatch();
  // Passed as a function so that the shuffle runs at mount and not at every render. It sorts a
  // mapped copy, so the imported questions keep their order.
  const [left, setLeft] = useState(() => shuffle(questions));
  const [chosen, setChosen] = useState<number>();
  // With three left, question is the first and others holds two. An empty list gives no question,
  // and the screen draws nothing.
  const [question, ...others] = left;
  if (!question) return null;

  const isLast = others.length === 0;
  const goOn = () => {
    // left stays as it is here, so "Correct!" remains in view until the action leads away; setting
    // the empty others would blank the page.
    if (isLast) return dispatch(goToHomeAction());
    // Both have to change together: the old chosen would be taken as an answer to the next
    // question.
    setLeft(others);
    setChosen(undefined);
  };
  // Compared with undefined because 0, the first answer, is a valid choice that a plain truth test
  // would miss.
  const answer = chosen === undefined ? undefined : question.answers[chosen];
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <View style={styles.content}>
        {chosen === undefined && <Question question={question} onAnswer={setChosen} />}
        {chosen === question.correctAnswer && (
          <Result picture={correctAnswer} title="Correct!" answer={answer}>
            <PanelButton style={styles.wide} onPress={goOn} testID="trivia_done_bttn">
              {isLast ? 'Done' : 'Next Question'}
            </PanelButton>
          </Result>
        )}
        {chosen !== undefined && chosen !== question.correctAnswer && (
          <Result picture={wrongAnswer} title={'Sorry!\nThat was incorrect.'} answer={answer}>
            <PanelButton style={styles.wide} onPress={() => setChosen(undefined)} testID="trivia_try_again_bttn">
              Try Again
            </PanelButton>
          </Result>
        )}
      </View>
    </ScrollView>
  );
}

const PICTURE = 140;

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: sideMargin },
  content: { alignItems: 'center', gap: gap + 4 },
  title: { ...textStyles.title, textAlign: 'center' },
  text: { ...textStyles.body, textAlign: 'center' },
  picture: { width: PICTURE, height: PICTURE },
  wide: { alignSelf: 'stretch' },
});
