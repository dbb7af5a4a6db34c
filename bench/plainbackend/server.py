#!/usr/bin/python3
"""A small casino backend: start, heartbeat, games, push line and a few features. Its race is in derby.py.

It shares nothing with the sandbox and writes in a hand of its own: capital letters, members that nobody knows, nothing
that may be left out. Every call that doesn't stand here is answered with 404, as by a backend that isn't finished.
`server.py [port]` prints its address and serves until it is ended. These pages turn the world:

    /~/set?status.heartbeat=500   calls of that path meet this HTTP status from now on, 0 ends it;
                                  `refuse.` a refusal with this status, `slow.` so many seconds, `garbled.` no JSON
    /~/set?maintenance=1          and others: see `world`; box=100 fills a prize box, level=12 and spin=1 happen to all
    /~/push                       the body is sent as it stands to everybody on the line; ?event=b names the event
    /~/hangup                     cuts every line
    /~/seen                       what was asked so far: one line for each call
"""
import asyncio
import json
import socket
import struct
import sys
import time
import zlib
from collections import defaultdict

import derby
import socketio
from aiohttp import web

door = socket.create_server(("127.0.0.1", int(sys.argv[1]) if len(sys.argv) > 1 else 0))
PORT = door.getsockname()[1]
HERE = f"127.0.0.1:{PORT}"
RACES = f"ws://{HERE}/derby"

world = {
    "maintenance": 0,    # everything is answered with 406
    "expired": 0,        # sessions are gone: 403 or 401, as the number says
    "banned": 0, "deleted": 0,
    "update": "", "force": 0,   # update=9_0_0: a newer version, force=1: the old one may go no further
    "gift": 0, "offer": 0,      # the monthly gift waits, a status offer stands
    "texts": 0, "art": 1,       # the storage has texts, the games have pictures
}
faults = defaultdict(int)
seen = []

# ---- the games

WORDS = ("Amber Basalt Cobalt Dune Ember Fjord Glacier Harbour Indigo Juniper Karst Lagoon Meadow Nebula Orchard "
         "Prairie").split()
POT = {"Type": "internal", "Style": "jackpot", "Slug": "harbour-pot", "Active": True, "Currency": "chips",
       "Amount": 4_250_000, "MinBetAmount": 500, "MinUserLevel": 0, "Region": "north"}


def game(n, word):
    return {
        "Publisher": ["gamomat", "orbit-eleven", "netent", "bgaming"][n % 4],
        "Volatility": 0.5 + n / 10,
        "Title": f"{word} Nights", "Slug": f"{word.lower()}-nights", "Id": f"g{700 + n}",
        "MobileIntegrationType": ["html5", "html5_16_9", "html5_netent", "webgpu"][n % 4],
        **({"MobileRatio": "16 : 9"} if n % 2 else {}),
        "UnlockLevel": 40 if n == 15 else 0, "Rtp": 94 + n % 4,
        **({"Jackpots": [POT]} if word == "Harbour" else {}),
        "DisableBetSizeLayer": n % 3 == 0,
    }


GAMES = [game(n, word) for n, word in enumerate(WORDS)]
SLUGS = [each["Slug"] for each in GAMES]
BETS = [100, 500, 2_500, 10_000]

# ---- the players

LEVELS = ["none", "quartz", "amber", "opal", "jade", "sapphire", "ruby", "emerald", "diamond"]
POINTS = [0, 500, 2_000, 6_000, 15_000, 40_000, 90_000, 200_000, 500_000]


def box(order, name, number, progress, status):
    return {"Order": order, "Status": status, "Type": f"paymentBox_{number}", "Name": name, "Progress": progress,
            "Colour": "#804010", "Info": [["3900 Chips"], ["Boosts your wins"], ["Up to 3 rewards"]],
            "Rewards": [{"Type": "Chips", "Amount": 3_900}, {"Type": "Chips", "Amount": "11000"},
                        {"Type": "MoonDust", "Amount": 12}]}


class Player:
    byDevice, bySession = {}, {}

    def __init__(self, device):
        self.device, self.id, self.created = device, str(52_000 + len(self.byDevice)), int(time.time())
        self.chips, self.jokers, self.level, self.spins = 250_000, 12, 5, 0
        self.points, self.loyalty, self.locale = 740, 1, None
        self.boxes = [box(3, "Small Box", 1, 40, "active"), box(9, "Big Box", 3, 0, "open")]
        self.run, self.bet, self.won, self.done, self.left = None, 0, 0, 0, 0
        self.gifts, self.nextWheel = 2, 0
        self.byDevice[device] = self

    def record(self):
        return {
            "Level": self.level, "LevelProgress": 0.35, "MaxLevel": False, "LevelUp": {"Cards": []},
            "Name": f"Guest {self.id}", "Id": int(self.id), "Status": "active", "Created": self.created,
            "Wallet": {"Real": 0, "Chips": self.chips}, "JackpotJoker": self.jokers,
            "inventory": {"Active": {}, "Available": {"spare-key": 3}}, "Shard": 14,
            **({"Locale": self.locale} if self.locale else {}),
        }

    def wallet(self):
        return {"s": "suite", "target": "user", "type": "wallet",
                "payload": {"user": {"wallet": {"chips": self.chips, "real": 0}}}}

    def takes(self, rewards):
        self.chips += sum(int(reward["Amount"]) for reward in rewards if reward["Type"] == "Chips")


class Refused(Exception):
    def __init__(self, status, code, message):
        super().__init__(message)
        self.answer = {"Error": {"Message": message, "Code": code}, "R": False, "status": status}


def whoAsks(call):
    player = Player.bySession.get(call.get("sessionId"))
    if not player or world["expired"]:
        raise Refused(world["expired"] or 401, 6, "No such session")
    if world["banned"]:
        raise Refused(401, 115, "Banned")
    if world["deleted"]:
        raise Refused(401, 4, "Deleted")
    return player


# ---- the calls: each is answered with what its function returns, beside the envelope

calls = {}


def answers(path):
    return lambda function: calls.setdefault(path, function)


@answers("init")
def init(call):
    return {"Time": int(time.time()), "CountryCode": "PT", "DeviceId": "d-" + str(call.get("uniqueId")),
            "Cv": {"Checksum": "c0ffee17", "Cdn": HERE},
            "Config": {"Revision": 31, "unityRemoteSettings": {
                "languages": ["en_GB", "de_DE", "pl_PL", "uk_UA"], "cluster_sorting": {"popular": 1, "new": 2},
                "weather": {"rain": True}}}}


@answers("quickSignup")
def quickSignup(call):
    player = Player.byDevice.get(call["deviceId"]) or Player(call["deviceId"])
    world["expired"] = world["deleted"] = 0
    session = f"s{len(Player.bySession)}-{player.id}"
    Player.bySession[session] = player
    return {"Session": {"ValidUntil": int(time.time()) + 86_400, "Id": session}}


def event(slug, kind, subType, output):
    now = int(time.time())
    return {"slug": slug, "event_type": kind, "sub_type": subType, "start": now // 9_000 * 9_000,
            "end": now // 9_000 * 9_000 + 90_000, "outputData": output, "settings": [], "mobileTeasers": []}


@answers("competitions2/initial")
def races(call):
    whoAsks(call)
    return {"Visible": True, "Config": {"Rewards": [], "AdditionalRewards": []}}


@answers("heartbeat")
def heartbeat(call):
    player = whoAsks(call)
    level = player.loyalty
    layers = [{"Type": "monthly-surprise", "Data": {"Level": level, "Details": {"Items": [
        {"Type": "Chips", "Amount": "25000"}, {"Type": "Chips", "Amount": "5000"}]}}}] if world["gift"] else []
    offer = {"Slug": "499.status", "Price": 4.99, "Currency": "EUR", "Goods": [
        {"Type": "Chips", "Amount": "90000"}, {"Type": "LoyaltyPoints", "Amount": "300"}]} if world["offer"] else None
    return {
        "loyaltyLayers": layers, "loyaltyOffer": offer, "loyaltyLevelUp": 0,
        "loyalty": {"Level": level, "CurrentPoints": player.points, "Name": LEVELS[level], "monthlyPoints": 240,
                    "monthlyGoalPoints": 1_000, "monthlyGoalShow": True, "bonus_level_hourly_dlb": 0.05 * level,
                    "bonus_purchase": 0.1 * level, "bonus_loyalty_points": 0.02 * level, "monthly_surprise": True},
        "SocketConfigs": {"CasinoSocket": {"Port": PORT, "Host": "127.0.0.1", "Ssl": False, "Region": "eu"}},
        "DailyShopBonus": {"NextBook": int(time.time()) + 3_600, "nextStepAmountOverall": 700},
        "magicwheelBonus": wheel(player),
        "Highroller": {"Active": False}, "featureList": {}, "user": player.record(),
        "events": [event("parade-17", "parade", None, []),
                   event("derby-3", "competitions2", "DERBY", {"socket": RACES, "socket_dev": RACES})],
        **({"Update": {"Force": bool(world["force"]), "CurrentVersion": world["update"]}} if world["update"] else {}),
    }


@answers("games/getAllGames")
def getAllGames(call):
    whoAsks(call)
    return {"GetAllGames": GAMES}


@answers("games/lobbyClusters")
def lobbyClusters(call):
    whoAsks(call)
    return {"LobbyClusters": {"new": SLUGS[:6], "popular": SLUGS[4:], "nothing-yet": [], "flash": SLUGS[2:5],
                              "house-of-stone": SLUGS[::3] + ["not-in-the-list"]}}


@answers("play")
def play(call):
    player = whoAsks(call)
    chosen = next((each for each in GAMES if each["Id"] == call["gameId"]), None)
    if not chosen:
        raise Refused(404, 31, "No such game")
    player.bet = call.get("defaultBet") or 500
    return {"GameSession": {"Url": f"http://{HERE}/page/{chosen['Slug']}?player={player.id}", "GameId": chosen["Id"],
                            "MinBet": "100", "Token": "t" + player.id, "Jackpots": chosen.get("Jackpots", []),
                            "SuggestedBetSizes": BETS}}


@answers("user/setLocale")
def setLocale(call):
    whoAsks(call).locale = call["locale"]
    return {}


@answers("offers/trigger")
def trigger(call):
    whoAsks(call)
    return {}


@answers("loyalty/allDetails")
def allDetails(call):
    return {"LoyaltyData": [{
        "Points": POINTS[n], "Name": name, "bonus_purchase": n * 0.1, "bonus_level_hourly_dlb": n * 0.05,
        "bonus_loyalty_points": n * 0.02, "bonus_personal_jackpot": 0, "monthly_surprise": n > 0,
        "phone_service": n > 5, "special_slots": n > 2} for n, name in enumerate(LEVELS)]}


@answers("loyalty/claimSurprise")
def claimSurprise(call):
    player = whoAsks(call)
    if not world["gift"]:
        raise Refused(400, 77, "No gift waits")
    world["gift"] = 0
    player.chips += 30_000
    return {}


@answers("payment-box/get")
def paymentBoxes(call):
    boxes = whoAsks(call).boxes
    return {"Data": {"Open": [each for each in boxes if each["Status"] == "open"],
                     "Active": [each for each in boxes if each["Status"] != "open"]}}


@answers("payment-box/collect")
def collectBox(call):
    player = whoAsks(call)
    if not player.boxes or player.boxes[0]["Status"] != "collectable":
        raise Refused(400, 78, "No box is full")
    player.takes(player.boxes.pop(0)["Rewards"])
    if player.boxes:
        player.boxes[0]["Status"] = "active"
    send(player.wallet())
    return paymentBoxes(call)


@answers("idleslot/config")
def botConfig(call):
    return {"Data": {"DefaultSpin": 50, "Spins": [10, 50, 100], "DefaultBet": 500, "Bets": BETS}}


def stats(player):
    return {"Won": player.won, "Spins": player.done, "Features": None,
            "Wins": {"Normal": player.done // 2, "Big": player.done // 10, "Mega": 0, "Legendary": 0}}


def slot(player):
    return {"SpinsRemaining": player.left, "Spins": player.done, "ChipsWon": player.won, "Bet": player.bet,
            "Status": "active" if player.run else "finished", "Id": 8_800 + int(player.id),
            "Updated": time.strftime("%Y-%m-%dT%H:%M:%SZ", time.gmtime())}


@answers("idleslot/get")
def botState(call):
    player = whoAsks(call)
    return {"Data": {"Stats": stats(player), **({"Slot": slot(player)} if player.run else {})}}


@answers("idleslot/stats")
def botStats(call):
    return {"Data": stats(whoAsks(call))}


@answers("idleslot/start")
def botStart(call):
    player = whoAsks(call)
    player.bet, player.left, player.done, player.won = call["bet"], call.get("spins", 10), 0, 0

    async def spinAlong():
        while player.left:
            await asyncio.sleep(0.5)
            win = player.bet * 3 if player.done % 4 == 2 else 0
            player.done, player.left = player.done + 1, player.left - 1
            player.won, player.chips = player.won + win, player.chips + win - player.bet
            player.run = player.run if player.left else None
            tellRun(player)

    player.run = asyncio.ensure_future(spinAlong())
    return {"Data": slot(player)}


def tellRun(player):
    data = {**stats(player), "Status": slot(player)["Status"], "SpinsRemaining": player.left}
    send({"target": "user", "type": "idle-slot", "payload": {"event": "stats", "data": data}})
    send(player.wallet())


@answers("idleslot/stop")
def botStop(call):
    player = whoAsks(call)
    if player.run:
        player.run.cancel()
        player.run = None
    return {"Data": slot(player)}


def dailyGifts(player):
    gifts = {str(day): {"Status": "Collected" if day <= player.gifts else "Collectable" if day == 3 else "Locked",
                        "Reward": {"Amount": 1_000 * day, "Type": "Joker" if day == 5 else "Chips"}}
             for day in range(1, 8)}
    return {"Data": {"Rewards": gifts, "CurrentDay": 3, "NextLogin": int(time.time()) + 40_000, "Teaser": "preview",
                     "MultiplierPossible": True, "RequiredLoginsForMultiplier": 5, "SubscriptionRewards": []}}


@answers("login-bonus/get")
def getDailyGifts(call):
    return dailyGifts(whoAsks(call))


@answers("login-bonus/collect")
def collectDailyGift(call):
    player = whoAsks(call)
    player.chips, player.gifts = player.chips + 3_000 * (player.gifts < 3), 3
    send(player.wallet())
    return dailyGifts(player)


def wheel(player):
    return {"amount": 4_400, "nextBook": max(0, player.nextWheel - int(time.time())), "winnerField": 7,
            "Detail": {"bonusMagicwheel_amount": 4_000.0, "bonusMagicwheel_amount_loyalty": 400.0},
            "allFields": {str(field): 4_000 if field == 7 else 500 * field for field in range(20, 0, -1)}}


@answers("bonus")
def spinWheel(call):
    player = whoAsks(call)
    if player.nextWheel > time.time():
        raise Refused(400, 79, "Too early")
    player.chips += 4_400 * (2 if call["doubleReward"] else 1)
    player.nextWheel = int(time.time()) + 900
    return {"magicwheelBonus": wheel(player), "user": {"wallet": {"chips": player.chips}}}


def pack(order, kind, amount, cents, size=2, **more):
    return {"Order": order, "ItemSlug": f"{kind}-{cents}", "Id": f"p{order}", "priceMobile": cents, "Type": kind,
            "Amount": amount, "AmountText": f"{amount} pieces", "Title": f"{amount} {kind}", "view": size,
            "SubType": "regular", "CartId": f"cart-{cents}", "Shelf": "A", **more}


@answers("shop/v2/initData")
def shop(call):
    whoAsks(call)
    soon = int(time.time()) + 5_400
    return {
        "HotDeals": [pack(1, "chips", 600_000, 299, 4, MostPopular=True,
                          Extras=[{"Type": "LoyaltyPoints", "Amount": 40}])],
        "Chips": [pack(n, "chips", 120_000 * n * n, 199 * n, [1, 1, 2][n % 3]) for n in (3, 1, 2, 4)],
        "Jokers": [pack(1, "jackpotJoker", 25, 399, WasAmount=20), pack(2, "moonDust", 7, 499)],
        "Spins": [],
        "Bonus": {"Bonuses": {kind: {"Slug": kind, "Amount": 700, "NextBookTime": soon, "NextBook": 5_400}
                              for kind in ("Chips", "Jokers", "Spins")}},
    }


@answers("purchase/playstore/open")
def openPurchase(call):
    whoAsks(call)
    return {}


@answers("purchase/playstore/close")
def closePurchase(call):
    player = whoAsks(call)
    player.chips += 600_000
    return {"Goods": [{"Type": "Chips", "Amount": 600_000}], "TransactionId": 90_001 + player.spins,
            "User": {"Wallet": {"Chips": player.chips}}}


def letter(number, headline, **more):
    return {"Id": number, "MessageType": "plain-news", "Type": "news", "UserId": 0, "Meta": {
        "sent": int(time.time() * 1_000) - 7_200_000, "MobileEmitter": 'open-feature|{"feature":"shop"}'},
        "template": {"headline": {"": [headline], "de": ["Guten Abend"]}, "body": {"": ["Good evening, {{name}}"]},
                     "text": {"": ["Two lines", "of news"]}, "openButtonText": {"": ["Have a look"]},
                     "parameters": '{"name":"Guest","day":"date|2026-12-24"}'}, **more}


@answers("mailbox/get")
def mailbox(call):
    whoAsks(call)
    return {"data": {"messages": [letter(41, "The harbour opens"), letter(
        42, "A gift for you", Type="system", Rewards=[{"Type": "Chips", "Amount": "1500"}])]}}


@answers("mailbox/read")
def readLetters(call):
    whoAsks(call)
    return {}


@answers("mailbox/collect")
def collectLetter(call):
    player = whoAsks(call)
    player.chips += 1_500
    send({"target": "user", "type": "mailbox", "payload": {
        "event": "rewards-collected", "Id": call["id"], "messageType": call["messageType"],
        "rewards": [{"Type": "Chips", "Amount": "1500"}]}})
    send(player.wallet())
    return {}


@answers("mailbox/delete")
def deleteLetter(call):
    whoAsks(call)
    send({"target": "user", "type": "mailbox", "payload": {"event": "message-deleted", "messageId": call["id"]}})
    return {}


# ---- the push line

line = socketio.AsyncServer(async_mode="aiohttp", cors_allowed_origins="*")


def send(message, event="u"):
    asyncio.ensure_future(line.emit(event, message))


@line.event
async def connect(sid, environ):
    seen.append("line " + environ["QUERY_STRING"])


# ---- the web

routes = web.RouteTableDef()


@routes.get("/page/{slug}")
async def page(request):
    return web.Response(content_type="text/html", text=f"""<!doctype html>
        <body id=gamecontainer style="margin:0; height:100vh; display:grid; place-items:center; background:#246">
        <button style="font:40px sans-serif" onclick="fetch('/spin?{request.query_string}')">Spin
        {request.match_info['slug']}</button>""")


@routes.get("/spin")
async def spin(request):
    spinOnce(next(each for each in Player.byDevice.values() if each.id == request.query["player"]))
    return web.Response(text="spun")


def spinOnce(player):
    player.spins += 1
    win = player.bet * 5 if player.spins % 2 else 0
    player.chips += win - player.bet
    player.points += 400
    send({"s": "suite", "target": "user", "type": "payload", "sequence": player.spins, "payload": {
        "round": {"betAmount": player.bet}, "winAmount": win,
        "user": {"wallet": {"chips": player.chips}, "levelProgress": 0.4, "jackpotData": {
            "jackpots": [{"slug": POT["Slug"], "amount": POT["Amount"] + player.spins * 100}]}}}})
    if player.points >= POINTS[player.loyalty + 1]:
        player.loyalty += 1
        send({"s": "suite", "target": "user", "type": "loyalty", "payload": {"level": player.loyalty}})


def picture(width, height, seed):
    colour = [zlib.crc32(f"{seed}{n}".encode()) % 200 + 30 for n in range(3)]
    rows = b"".join(b"\0" + bytes(c * (2 * height - y) // (2 * height) for c in colour) * width for y in range(height))

    def chunk(kind, data):
        return struct.pack(">I", len(data)) + kind + data + struct.pack(">I", zlib.crc32(kind + data))

    return (b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", struct.pack(">IIBBBBB", width, height, 8, 2, 0, 0, 0))
            + chunk(b"IDAT", zlib.compress(rows)) + chunk(b"IEND", b""))


ART = {"artwork-256x140.jpg": (256, 140), "thumbnail.png": (200, 200), "preview.png": (480, 270), "bg.png": (480, 270)}


@routes.get("/app_production/games-live/{slug}/{name}")
async def art(request):
    slug, name = request.match_info["slug"], request.match_info["name"]
    if name not in ART or slug not in SLUGS or not world["art"]:
        raise web.HTTPNotFound()
    return web.Response(body=picture(*ART[name], slug), content_type="image/png")


@routes.get("/app_production/cv.json")
async def versions(request):
    return web.json_response({f"app_production/games-live/{slug}/{name}": 17 for slug in SLUGS for name in ART})


@routes.get("/app_production/dlc/Catalog.json")
async def catalog(request):
    return web.json_response({"bundles": []})


@routes.get("/localization/{file:.*}")
async def texts(request):
    files = {"textmapping2.ini": "[div]\nok=Fine\n[loyalty]\nlevel_1=First Quartz\n"
                                 "[lobby]\ncategory_popular=Darlings\n",
             "de_DE/default.po": '# two of many\nmsgid "First Quartz"\nmsgstr "Erster Quarz"\n\n'
                                 'msgid "Darlings"\nmsgstr "Lieblinge"\n'}
    if not world["texts"] or request.match_info["file"] not in files:
        raise web.HTTPNotFound()
    return web.Response(text=files[request.match_info["file"]])


@routes.get("/~/set")
async def turn(request):
    for name, value in request.query.items():
        kind, _, path = name.partition(".")
        if path:
            faults[kind, path] = int(value)
        elif name == "spin":
            for player in Player.byDevice.values():
                spinOnce(player)
        elif name == "level":
            for player in Player.byDevice.values():
                player.level = int(value)
                cards = [{"type": "reward", "slug": "chips", "amount": 5_000, "diffAbs": 500},
                         {"type": "feature", "slug": "moon-parade"},
                         {"type": "reward", "slug": "moon-dust", "amount": 3}]
                send({"s": "suite", "target": "user", "type": "payload", "payload": {"user": {
                    "level": player.level, "levelUp": {"newLevel": player.level, "cards": {"newCards": cards}}}}})
        elif name == "box":
            for player in Player.byDevice.values():
                status = "collectable" if value == "100" else "active"
                player.boxes[0].update(Progress=int(value), Status=status)
                send({"type": "payment-box", "target": "user", "s": "suite", "payload": {
                    "status": status, "Progress": int(value), "BoxBought": False, "DisplaySidebar": True}})
        else:
            world[name] = value if name == "update" else int(value)
    return web.json_response(world)


@routes.post("/~/push")
async def push(request):
    send(await request.json(), request.query.get("event", "message"))
    return web.Response()


@routes.get("/~/hangup")
async def hangup(request):
    for sid in list(line.manager.get_participants("/", None)):
        await line.disconnect(sid[0] if isinstance(sid, tuple) else sid)
    return web.Response()


@routes.get("/~/seen")
async def tellSeen(request):
    return web.Response(text="\n".join(seen) + "\n")


@routes.get("/{path:.*}")
async def nothing(request):
    raise web.HTTPNotFound()


@routes.post("/{path:.*}")
async def answer(request):
    path, call = request.match_info["path"], await request.json()
    seen.append(f"{path} {json.dumps(call)}")
    await asyncio.sleep(faults["slow", path] or faults["slow", "all"])
    if status := faults["status", path] or (404 if path not in calls else 0):
        return web.Response(status=status, text="<html>Something is missing here</html>", content_type="text/html")
    if faults["garbled", path]:
        return web.Response(text="<b>moved</b>")
    try:
        if world["maintenance"]:
            raise Refused(406, 0, "We are building")
        if status := faults["refuse", path]:
            raise Refused(status, 12, "Not now")
        return web.json_response({"Node": "b-7", **calls[path](call), "status": 200, "R": True})
    except Refused as refused:
        return web.json_response(refused.answer)


site = web.Application()
line.attach(site)
derby.line.attach(site, "derby")
site.add_routes(routes)
web.run_app(site, sock=door, print=lambda *_: print(f"http://{HERE}", flush=True))
