import Casino.RemoteTeaser

RemoteImageTeaser { }
