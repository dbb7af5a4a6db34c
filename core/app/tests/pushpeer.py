#!/usr/bin/python3
"""A Socket.IO server of independent make. Prints its port, then sends what the client asks for by "command"."""
import sys

import socketio
from pushserver import serve

interval, timeout = (float(argument) for argument in sys.argv[1:3]) if len(sys.argv) > 2 else (25, 20)
server = socketio.AsyncServer(async_mode="aiohttp", ping_interval=interval, ping_timeout=timeout)


@server.event
async def connect(sid, environ):
    query = environ["QUERY_STRING"]
    if "nobody" in query:
        raise socketio.exceptions.ConnectionRefusedError("who are you?")
    await server.emit("message", {"query": query}, to=sid)


@server.event
async def command(sid, data):
    kind = data["type"]
    if kind == "binary":
        await server.emit("state", {"deep": [b"\x00\x01\xff", {"more": b"second"}]}, to=sid)
    elif kind == "ack":
        await server.emit("message", {"n": 1}, to=sid, callback=lambda *answer: None)
    elif kind == "bye":
        await server.disconnect(sid)
    else:
        await server.emit(data["event"], data["data"], to=sid)


serve(server)
