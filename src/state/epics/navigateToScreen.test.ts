import { of } from 'rxjs';
import { expect, it } from 'vitest';
import { navigateAction, resetAction } from '../../navigation/engine/actions';
