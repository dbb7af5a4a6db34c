"""Serves a Socket.IO server on a free port, which it prints."""
import asyncio

from aiohttp import web


async def _serve(server):
    application = web.Application()
    server.attach(application)
    runner = web.AppRunner(application)
    await runner.setup()
    site = web.TCPSite(runner, "127.0.0.1", 0)
    await site.start()
    print(site._server.sockets[0].getsockname()[1], flush=True)
    await asyncio.Event().wait()


def serve(server):
    asyncio.run(_serve(server))
