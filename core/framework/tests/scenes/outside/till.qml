import Casino.Framework
Scene {}
