const P = require("paint");
const { wheel, rim, bulbs, needle, hub } = require("./wheel.js");

const GOLD = ["#FFF9DC", "#FFC43A", "#B85E04"];

/** A velvet curtain in folds. */
function curtain(w, h) {
    P.rect(0, -9, w, h, "#5A0620");
    for (let left = -10; left < w; ) {
        const fold = P.rnd(30, 46);
        P.rect(left, -9, fold + 1, h, P.across(left, left + fold, ["#56051E", [0.4, "#B8143A"], [0.6, "#9E0E32"], "#4A0419"]));
        left += fold;
    }
}

exports["betroulette/panel"] = P.picture(400, 638, () => {
    P.sow(7);
    curtain(400, 638);
    P.glow(200, 250, 280, 280, "#FF5A3C", 0.55);
    P.rect(0, -9, 400, 638, P.down(0, 620, ["#BF240218", [0.16, "#26240218"], [0.6, "#1A240218"], "#CC240218"]));
    P.oval(200, 632, 420, 166, P.down(466, 492, ["#FFE9A0", "#C96A08"]));
    P.oval(200, 637, 420, 166, P.down(478, 620, ["#5A0A2A", "#2A0420"]));
    P.glow(200, 500, 170, 22, "#12010E", 0.9);
    P.glow(200, 100, 150, 60, "#FFC24A", 0.8);
    P.stacks([[200, 112, 7, 1], [162, 112, 6, 0], [238, 112, 5, 2], [126, 120, 4, 2], [274, 120, 4, 1], [181, 126, 5, 2], [220, 126, 4, 0]], 21);
    P.stacks([[32, 478, 10, 1], [66, 482, 4, 0], [368, 478, 9, 0], [334, 482, 5, 1], [31, 490, 3, 2], [369, 490, 3, 2]], 21);
    P.at(0, -9, 1, 0, () => P.corners(22));
}, { top: -9 });

exports["betroulette/pot"] = P.picture(244, 58, () => {
    P.box(0, 0, 244, 58, 28, P.down(0, 58, GOLD));
    P.box(5, 5, 234, 48, 23, P.down(5, 53, ["#8A4304", "#FFE9A0"]));
    P.box(6.5, 6.5, 231, 45, 22, P.down(6, 52, ["#0B0630", "#20145E"]));
});

exports["betroulette/people"] = P.picture(28, 26, () => {
    for (const [cx, color, scale] of [[20, "#C9A0B8", 0.85], [11, "#FFFFFF", 1]])
        P.at(cx, 13, scale, 0, () => {
            P.disc(0, -4.5, 4.4, color);
            P.svg("M-8 8.5 Q-8 1 0 1 Q8 1 8 8.5 Z", color);
        });
});
exports["betroulette/eye"] = P.picture(28, 26, () => {
    P.svg("M2 13 Q14 -1 26 13 Q14 27 2 13 Z", "#FFFFFF");
    P.disc(14, 13, 4.6, "#3A0318");
    P.disc(15.4, 11.6, 1.4, "#FFFFFF");
});

/** White, so that it takes any player's colour. */
function ribbon(tails, face) {
    for (const side of [1, -1])
        P.at(192, 0, [side, 1], 0, () => P.poly([140, 22, 190, 22, 179, 39, 190, 56, 140, 56], tails));
    P.box(28, 2, 328, 58, 14, face);
}
exports["betroulette/ribbon"] = P.picture(384, 64, () => ribbon("#FFFFFF", "#FFFFFF"));
exports["betroulette/ribbon light"] = P.picture(384, 64, () =>
    ribbon("#59000000", P.down(2, 60, ["#99FFFFFF", [0.15, "#1AFFFFFF"], [0.5, "#0D000000"], "#4D000000"])));

const SLICES = [[0.17, "#8D3BF0"], [0.24, "#10C0E6"], [0.09, "#F542B8"], [0.2, "#FF8A1E"], [0.12, "#22CC5A"], [0.18, "#2E6BFF"]];

/** The whole wheel, as a thing. */
function whole(cx, cy, size, turn) {
    P.at(cx, cy, size / 340, 0, () => {
        rim();
        wheel(SLICES);
        bulbs();
        P.at(0, 0, 1, turn, needle);
        hub();
    });
}
exports["betroulette/tile"] = P.picture(160, 160, () => {
    P.glow(80, 80, 80, 80, "#FF5A7A", 0.7);
    whole(80, 76, 136, 40);
    P.stacks([[34, 146, 4, 1], [62, 150, 2, 2], [126, 146, 5, 0]], 17);
});
exports["betroulette/hero"] = P.picture(260, 260, () => {
    whole(130, 120, 224, 40);
    P.stacks([[42, 226, 7, 1], [80, 236, 4, 2], [216, 228, 8, 0], [180, 240, 3, 1]], 24);
    P.sparkles([[206, 40, 16], [48, 62, 10]], "#FFE27A");
});

const help = draw => P.picture(240, 176, draw);
exports["betroulette/help stake"] = help(() => {
    P.glow(120, 110, 110, 70, "#FFC24A", 0.7);
    P.stacks([[120, 132, 8, 1], [78, 138, 5, 0], [162, 138, 6, 2], [100, 152, 4, 2], [142, 152, 4, 0]], 25);
    P.chips([[74, 34, 20, 0.7, -20, 1], [122, 22, 20, 0.9, 10, 2], [168, 40, 20, 0.6, 24, 0]]);
});
exports["betroulette/help slice"] = help(() => {
    P.at(120, 88, 0.5, 0, () => {
        rim();
        wheel([[0.42, "#10C0E6"], [0.12, "#F542B8"], [0.16, "#FF8A1E"], [0.13, "#22CC5A"], [0.17, "#8D3BF0"]], 0);
        bulbs();
        hub();
    });
});
exports["betroulette/help needle"] = help(() => {
    whole(120, 90, 168, 52);
    P.sparkle(166, 52, 13, "#FFE27A");
});
exports["betroulette/help bank"] = help(() => {
    P.glow(120, 90, 110, 80, "#FFC24A", 0.8);
    P.kit("1f3c6", 104, 80, 128, { shadow: 5 });
    P.stacks([[44, 156, 5, 1], [84, 164, 3, 2], [132, 160, 6, 0]], 21);
    P.kit("1f3e6", 196, 124, 76, { shadow: 4 });
    P.stacks([[196, 163, 1, 3]], 15);
});
