import Casino.Framework
Scene { waiting: true }
