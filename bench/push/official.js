// The official client, measured in the same way as ours.
const { io } = require("socket.io-client");

const times = {};
const socket = io(process.argv[2], { transports: ["websocket"], query: { userId: "official" } });
socket.on("message", (message) => {
    const now = performance.timeOrigin + performance.now();
    if (message.type !== "done") {
        (times[message.type] ??= []).push(now - message.sent);
        return;
    }
    for (const [type, all] of Object.entries(times)) {
        all.sort((a, b) => a - b);
        console.log(type, all[all.length >> 1].toFixed(3), all[Math.floor(all.length * 0.95)].toFixed(3));
    }
    process.exit();
});
