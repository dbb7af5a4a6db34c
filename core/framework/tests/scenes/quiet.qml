import Casino.Framework
Scene { undisturbed: true }
