// The booster as a reward, alone and with its multiplier.
const P = require("paint");
const { HUES, ball } = require("./parts.js");

for (const multiplier of [1, 2, 3, 5])
    exports["rewards/bingo2-booster" + (multiplier > 1 ? `_x${multiplier}` : "")] = P.picture(128, 128, () => {
        const [cx, cy, r] = multiplier > 1 ? [58, 58, 54] : [64, 64, 60];
        ball(cx, cy, r, HUES[4]);
        P.text(7, cx, cy, r * 0.86, "#1B1160");
        if (multiplier > 1) P.text(`x${multiplier}`, 92, 100, 52, P.gold(74, 126), { edge: "#1A0C58", edgeWidth: 7 });
    });
