const P = require("paint");

const PAPER = ["#FF5C93", "#D81B62", "#8A0640"];
const RIBBON = ["#FFF6C9", "#FFC43A", "#D9780A"];

exports["loyalty/gift box"] = P.picture(250, 190, (x, w, h) => {
    P.box(0, 0, w, h, 14, P.down(0, h, PAPER));
    P.inside(() => {
        for (const i of P.range(40)) P.star((i % 8) * 36 + (Math.floor(i / 8) % 2) * 18, Math.floor(i / 8) * 42 + 22, 7, 0.5, 5, P.alpha("#FFFFFF", 0.16));
        P.rect(0, 0, w, 34, P.down(0, 34, [P.alpha("#3A0220", 0.6), P.alpha("#3A0220", 0)]));
        P.rect(w / 2 - 24, 0, 48, h, P.across(w / 2 - 24, w / 2 + 24, [RIBBON[2], RIBBON[1], RIBBON[0], RIBBON[1], RIBBON[2]]));
        P.rect(0, 0, 20, h, P.across(0, 20, [P.alpha("#FFFFFF", 0.3), P.alpha("#FFFFFF", 0)]));
    }, () => P.box(0, 0, w, h, 14, "#00000000"));
});

// The lid is in the middle, so that it turns around itself; its bow stands above.
exports["loyalty/gift lid"] = P.picture(290, 170, (x, w) => {
    for (const side of [-1, 1])
        P.at(w / 2, 58, [side, 1], 0, () => {
            P.curve([4, 0, 20, -56, 104, -66, 96, -24, 92, 8, 40, 14, 4, 0], P.lin(0, -50, 90, 10, RIBBON));
            P.curve([14, -4, 34, -36, 78, -44, 76, -22, 72, -4, 40, 4, 14, -4], P.alpha("#8A4304", 0.5));
        });
    P.box(8, 58, w - 16, 54, 12, P.down(58, 112, ["#FF7AA8", "#E0246C", "#9A0A48"]));
    P.box(8, 58, w - 16, 9, 5, P.alpha("#FFFFFF", 0.36));
    P.rect(w / 2 - 26, 58, 52, 54, P.across(w / 2 - 26, w / 2 + 26, [RIBBON[2], RIBBON[1], RIBBON[0], RIBBON[1], RIBBON[2]]));
    P.oval(w / 2, 56, 22, 18, P.down(38, 74, RIBBON));
});

/** A small safe, full to the door. */
exports["rewards/vip_reward_chips"] = P.picture(160, 160, () => {
    P.shade(80, 146, 74, 14, 0.6);
    P.box(18, 20, 124, 118, 16, P.down(20, 138, ["#C8D0F5", "#6F78B4", "#343C78"]));
    P.box(28, 30, 104, 98, 10, "#141038");
    P.inside(() => {
        P.glow(80, 110, 70, 60, "#FFC43A", 0.9);
        P.heap(80, 130, 56, 66, 15, 4);
    }, () => P.box(28, 30, 104, 98, 10, "#00000000"));
    P.poly([[132, 28], [156, 16], [156, 142], [132, 130]], P.across(132, 156, ["#8A94D0", "#4A5296"]));
    P.disc(145, 80, 8, P.down(72, 88, P.GOLD));
});

// What each offer is about, beside its chips.
const beside = {
    monthly: () => P.token(176, 104, 60, 4),
    lastchance: () => P.kit("23f3", 178, 100, 128, { turn: 12 }),
    holdstate: () => P.kit("1f6e1-fe0f", 176, 102, 132, { turn: 8 }),
    dropped: () => P.kit("1f6df", 176, 104, 128, { turn: -8 }),
};
for (const [kind, draw] of Object.entries(beside))
    exports[`loyalty/offer ${kind}`] = P.picture(260, 260, () => {
        P.shade(130, 226, 110, 18, 0.6);
        draw();
        P.stacks([[76, 200, 7, 0], [130, 222, 4, 2], [186, 214, 3, 3]], 40);
    });
