const P = require("paint");

/** A window on the city at night, between curtains, and the counter below it. */
exports["highroller/lounge"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#0C0414", "#220A2C", "#46143E", "#1A0618"]));
    P.stars(160, 4, 330);
    P.glow(640, 430, 760, 230, "#E8741F", 0.4);
    P.glow(640, 470, 560, 120, "#FFC46A", 0.35);
    // Two rows of towers, the nearer ones darker and with more lights.
    for (const [seed, top, wide, color, lit] of [[3, 250, 66, "#3A1440", 0.35], [8, 320, 88, "#1E0826", 0.6]]) {
        P.sow(seed);
        for (let left = P.LEFT; left < P.RIGHT; left += wide * 0.86) {
            const high = P.rnd(0, 150), w = wide * P.rnd(0.7, 1.1), y = top + high;
            P.rect(left, y, w, 500 - y, P.down(y, 500, [P.lighter(color, 1.35), color]));
            if (P.rnd() < 0.3) P.line([[left + w / 2, y], [left + w / 2, y - 34]], color, 3);
            for (let wy = y + 12; wy < 486; wy += 15)
                for (let wx = left + 8; wx < left + w - 10; wx += 13)
                    if (P.rnd() < lit) P.rect(wx, wy, 6, 8, P.alpha(P.pick(["#FFD98A", "#FFC43A", "#FF9AB8", "#FFF3D0"]), P.rnd(0.25, 0.9)));
        }
    }
    P.headShade("#0A0310", 0.7);
    // Golden ribs of the window.
    for (const rib of [-110, 265, 640, 1015, 1390]) P.rect(rib - 3, 76, 6, 424, P.across(rib - 3, rib + 3, ["#3A1C10", "#8A5A1E", "#B88A3A", "#4A2812"]));
    // The counter.
    P.shade(640, 506, 1100, 26, 0.7);
    P.rect(P.LEFT, 496, 1680, 14, P.down(496, 510, P.GOLD));
    P.rect(P.LEFT, 510, 1680, 210, P.down(510, 720, ["#4A1440", "#240820", "#0E030E"]));
    for (let cx = P.LEFT + 40; cx < P.RIGHT; cx += 120) P.box(cx, 536, 84, 150, 10, P.alpha("#FFC43A", 0.24), 2);
    P.rect(P.LEFT, 512, 1680, 5, P.alpha("#FFE9B0", 0.18));
    P.vignette("#0A0310", 0.5);
});

exports["highroller/stage"] = P.stage(["#FFE9A0", "#C4761A", "#5A1648", "#1A0618"], () => P.heap(154, 470, 250, 130, 26, 5));

exports["highroller/ring"] = P.picture(178, 178, () => {
    P.arc(89, 91, 81, 0, 7, "#6A3A08", 13);
    P.arc(89, 89, 81, 0, 7, P.lin(20, 10, 150, 170, ["#FFF6C9", "#FFC43A", "#C96A08", "#FFE27A", "#B85E04"]), 13);
    P.arc(89, 89, 75, 0, 7, P.alpha("#6A3A08", 0.8), 2);
    for (const i of P.range(24)) P.disc(89 + Math.cos((i * Math.PI) / 12) * 81, 89 + Math.sin((i * Math.PI) / 12) * 81, 2.4, "#FFF9E0");
});

exports["highroller/crest"] = P.picture(200, 200, () => {
    P.glow(100, 100, 100, 100, "#FFC43A", 0.6);
    P.disc(100, 108, 74, P.down(34, 182, P.GOLD));
    P.disc(100, 108, 63, P.down(45, 171, ["#7A2460", "#2A0A2C"]));
    P.arc(100, 108, 57, 0, 7, P.alpha("#FFC43A", 0.5), 2);
    P.crown(100, 148, 108, 0);
    P.sparkles([[150, 56, 13], [44, 92, 9]]);
});
exports["highroller/games"] = P.picture(160, 160, () => { P.kit("1f3b0", 80, 84, 130, { shadow: 4 }); P.crown(82, 40, 60, 8); });
exports["highroller/gift"] = P.picture(160, 160, () => { P.shade(80, 144, 60, 12, 0.6); P.kit("1f381", 80, 82, 132); P.crown(112, 42, 52, 14); });
exports["highroller/offers"] = P.picture(160, 160, () => {
    P.shade(80, 146, 66, 12, 0.6);
    P.kit("1f37e", 52, 76, 120, { turn: -10 });
    P.stacks([[92, 142, 3, 3], [128, 144, 5, 0]], 27);
});
exports["highroller/duel"] = P.picture(160, 160, () => {
    P.shade(80, 146, 70, 12, 0.6);
    P.kit("2694-fe0f", 80, 60, 104);
    P.stacks([[46, 142, 5, 0], [114, 142, 4, 2]], 28);
});
exports["highroller/info"] = P.picture(160, 160, () => { P.shade(80, 146, 56, 10, 0.6); P.kit("1f942", 80, 80, 128); });

// What each offer is about, and the same in grey.
const offers = {
    "chips": () => P.stacks([[76, 150, 10, 0], [138, 144, 13, 3], [106, 178, 6, 2], [166, 180, 5, 1]], 36),
    "joker": () => { P.kit("1f0cf", 82, 112, 118, { turn: -16, shadow: 3 }); P.kit("1f0cf", 136, 108, 126, { turn: 12, shadow: 3 }); },
    "loyalty-points": () => { P.token(80, 124, 52, 5); P.token(132, 96, 58, 4); P.token(146, 150, 40, 3); },
    "freespins": () => { P.kit("1f3b0", 110, 106, 170, { shadow: 4 }); P.sparkles([[176, 40, 15], [40, 70, 11]]); },
    "booster-pack": () => { P.kit("1f680", 118, 98, 158, { shadow: 4 }); P.kit("26a1", 54, 146, 80, { shadow: 2 }); },
    "limited-offer": () => { P.kit("23f3", 76, 104, 128, { turn: -10, shadow: 4 }); P.stacks([[146, 170, 6, 3]], 38); P.crown(150, 82, 80, 10); },
};
for (const [type, draw] of Object.entries(offers)) {
    const scene = () => { P.shade(110, 190, 92, 16, 0.6); draw(); };
    exports[`highroller/offer ${type}`] = P.picture(220, 220, scene);
    exports[`highroller/offer ${type}-disabled`] = P.picture(220, 220, () => P.layer({ grey: true, opacity: 0.45 }, scene));
}

/** A scallop of the awning's golden hem, 40 wide, in the place where it hangs below the top bar. */
exports["tovrin/highroller/hem"] = P.picture(48, 26, () => {
    const edge = P.range(25).map(i => [20 - 18.6 * Math.cos(i / 24 * Math.PI), 64 + 13.4 * Math.sin(i / 24 * Math.PI)]);
    P.line(edge, "#8A4304", 4.6);
    P.line(edge, P.down(62, 78, ["#FFE08A", "#FFC43A", "#F09A1E"]), 3.2);
    P.line(edge.slice(4, 12).map(([x, y]) => [x, y - 0.5]), P.alpha("#FFF6C9", 0.95), 1.2);
    for (const x of [0, 40]) {
        P.disc(x, 64, 3.9, "#8A4304");
        P.disc(x, 64, 3.1, P.rad(x - 1, 63, 3.6, ["#FFF6C9", "#FFC43A", "#D07A12"]));
    }
}, { left: -4, top: 57 });
