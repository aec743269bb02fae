// The one way to the phone app's own classes.
import { callPhone, type NativeValue } from './phone';

const STRING = 'Ljava/lang/String;';

/** Answers to a question about something under way; any other text means that it is still running. */
export const AdState = {
  NONE: 'none',
  WAIT: 'wait',
  FINISH: 'finish',
  ERROR: 'error',
  CANCEL: 'cancel',
  UNKNOWN: 'unknown',
} as const;

export const JavaParams = {
  STRING,
  INT: 'I',
  FLOAT: 'F',
  BOOL: 'Z',
  /** The class that shows adverts. */
  JAVA_PACKAGE_NAME: 'com/qv/vivoadsdk/VivoAdMgr',

  /** The type signature of a method, from the codes of its arguments and of its result. */
  buildParams(codes = '', result = 'V'): string {
    return `(${codes})${result}`;
  },

  callStaticMethod(method: string, signature: string, ...values: NativeValue[]): string {
    return callPhone(JavaParams.JAVA_PACKAGE_NAME, method, signature, values);
  },

  callStaticMethodForClass(classPath: string, method: string, signature: string, ...values: NativeValue[]): string {
    return callPhone(classPath, method, signature, values);
  },

  getAdState(tag: string, adId: string): string {
    return JavaParams.callStaticMethod('getAdState', JavaParams.buildParams(STRING + STRING, STRING), tag, adId);
  },
};
