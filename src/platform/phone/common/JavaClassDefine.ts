// Calls static Java methods of the phone app.
import { callPhone, type NativeValue } from './phone';

const STRING = 'Ljava/lang/String;';

/** Answers to polling. Any other text means that the task is still running. */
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
  JAVA_PACKAGE_NAME: 'com/qv/vivoadsdk/VivoAdMgr',

  /** JNI signature of a method, from the type codes of its arguments and result. */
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
