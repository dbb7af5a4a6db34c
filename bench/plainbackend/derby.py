"""A race of four on a line of its own, which speaks FlatBuffers. They are written by hand here, so that nothing is
shared with the client's schema: a table is {field id: value}, a list a vector, a text a string, a number a byte."""
import asyncio
import struct
import time

import socketio

STATUS, GAME = 2, 1  # what a message holds
UNKNOWN, MATCHING, RUNNING, PENDING, PAID = range(5)
PREPARING, ON, OVER = 1, 2, 3


class Buffer:
    """Written from its end to its beginning. A place is counted from the end."""

    def __init__(self):
        self.bytes = b""

    def put(self, data):
        self.bytes = data + self.bytes
        return len(self.bytes)

    def align(self, coming=0):
        self.put(b"\0" * (-(len(self.bytes) + coming) % 4))

    def point(self, place):
        return self.put(struct.pack("<I", len(self.bytes) + 4 - place))

    def write(self, value):
        if isinstance(value, str):
            data = value.encode() + b"\0"
            self.align(len(data))
            return self.put(struct.pack("<I", len(data) - 1) + data)
        if isinstance(value, list):
            places = [self.write(each) for each in value]
            self.align()
            for place in reversed(places):
                self.point(place)
            return self.put(struct.pack("<I", len(places)))
        places = {field: self.write(each) for field, each in value.items() if not isinstance(each, int)}
        self.align()
        end = len(self.bytes)
        fields = {field: self.put(bytes([each])) for field, each in value.items() if isinstance(each, int)}
        self.align()
        fields |= {field: self.point(place) for field, place in places.items()}
        slots = 1 + max(value, default=-1)
        table = self.put(struct.pack("<i", 4 + 2 * slots))
        self.put(struct.pack(f"<{2 + slots}H", 4 + 2 * slots, table - end,
                             *(table - fields[field] if field in fields else 0 for field in range(slots))))
        return table


def message(kind, body):
    buffer = Buffer()
    root = buffer.write({1: kind, 2: body})
    buffer.align()
    buffer.point(root)
    return buffer.bytes


line = socketio.AsyncServer(async_mode="aiohttp", cors_allowed_origins="*")
users = {}


@line.event
async def connect(sid, environ):
    users[sid] = dict(part.split("=") for part in environ["QUERY_STRING"].split("&"))["userId"]


async def tell(sid, kind, body):
    await line.emit("race", message(kind, body), to=sid)


async def race(sid):
    start = int(time.time() * 1_000) + 3_000

    def state(status, progress):
        runners = [{0: user, 1: str(place), 2: str(9_000 // place), 3: str(max(0, progress - 6 * place)), 7: str(place)}
                   for place, user in enumerate([users[sid], "901", "902", "903"], 1)]
        teams = [{0: "t1", 1: runners[:2]}, {0: "t2", 1: runners[2:]}]
        return {1: str(start), 2: status, 3: teams, 5: str(start + 9_000)}

    await tell(sid, STATUS, {0: MATCHING, 3: "5000"})
    await asyncio.sleep(1)
    await tell(sid, GAME, state(PREPARING, 0))
    await asyncio.sleep(max(0, start / 1_000 - time.time()))
    await tell(sid, STATUS, {0: RUNNING, 3: "5000"})
    for progress in range(0, 107, 8):
        await tell(sid, GAME, state(ON, progress))
        await asyncio.sleep(0.6)
    await tell(sid, GAME, state(OVER, 106))
    await tell(sid, STATUS, {0: PENDING, 1: {0: "9000", 1: "1", 2: "100"}, 3: "5000"})


@line.event
async def command(sid, what):
    if what["type"] == "bet":
        asyncio.ensure_future(race(sid))
    else:
        await tell(sid, STATUS, {0: UNKNOWN, 3: "5000"})
