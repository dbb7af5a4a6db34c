#!/usr/bin/python3
"""Sends the same messages to both clients, in turn, each with the time of its sending."""
import asyncio
import sys
import time
from pathlib import Path

import socketio

sys.path.append(str(Path(__file__).resolve().parents[2] / "core/app/tests"))
from pushserver import serve

ROUNDS = int(sys.argv[1])
SIZES = {"wallet": 1, "table": 500}
server = socketio.AsyncServer(async_mode="aiohttp")
clients = []


@server.event
async def connect(sid, environ):
    clients.append(sid)
    if len(clients) == 2:
        server.start_background_task(measure)


async def measure():
    await asyncio.sleep(0.5)
    for kind, rows in SIZES.items():
        row = {"user": {"wallet": {"chips": 9007199254740991, "real": 0}}, "name": "Rival of the night"}
        for turn in range(ROUNDS):
            for sid in clients if turn % 2 else reversed(clients):
                message = {"s": "suite", "type": kind, "payload": [row] * rows, "sent": time.time() * 1000}
                await server.emit("message", message, to=sid)
                await asyncio.sleep(0.004)
    await server.emit("message", {"type": "done"})


serve(server)
