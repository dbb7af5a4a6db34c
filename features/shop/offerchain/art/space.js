const P = require("paint");
const { NAMES, SMALL, way, grounds, step, rock, arrow, headline, poster } = require("./parts.js");

const at = file => `offerchain/remote/space/${file}`;
const GOLD = ["#FFFDF0", "#FFE27A", "#FFB726", "#F07A14"];

function planet(cx, cy, r, colors, ring) {
    P.at(cx, cy, r / 100, -18, () => {
        const half = front => P.inside(() => {
            P.x.scale(1, 0.24);
            for (const [radius, width, power] of [[140, 20, 0.75], [168, 22, 0.5], [192, 8, 0.35]]) P.disc(0, 0, radius, P.alpha(ring, power), width);
        }, () => { P.x.beginPath(); P.x.rect(-260, front ? 0 : -100, 520, 100); });
        P.glow(0, 0, 190, 190, colors[1], 0.6);
        if (ring) half(false);
        P.disc(0, 0, 100, P.down(-100, 100, colors));
        P.inside(() => {
            for (const [y, width] of [[-62, 9], [-34, 15], [0, 7], [26, 16], [62, 9]]) {
                P.curve([-110, y - 10, -40, y + 14, 40, y + 14, 110, y - 10]);
                P.stroke(P.alpha("#FFFFFF", 0.16), width);
            }
            P.disc(0, 0, 101, P.rad(-24, -50, 170, [P.alpha("#FFFFFF", 0.3), P.alpha("#14003C", 0), P.alpha("#14003C", 0.8)]));
        });
        if (ring) half(true);
    });
}

function saucer() {
    for (const k of [1, 0.8, 0.55])
        P.poly([154 - 40 * k, 176, 154 + 40 * k, 176, 154 + 200 * k, 500, 154 - 200 * k, 500],
            P.down(176, 500, [P.alpha(k < 1 ? "#C8FFFF" : "#2FD6FF", 0.7), P.alpha("#2FD6FF", 0.2), P.alpha("#2FD6FF", 0)]));
    P.kit("1f6f8", 154, 162, 190, { turn: -4, shadow: 4 });
}

function sky() {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#0A0636", "#1B1070", "#35168F"]));
    P.glow(420, 330, 560, 280, "#D63FC4", 0.6);
    P.glow(900, 520, 620, 300, "#1F9AE8", 0.6);
    P.glow(1180, 170, 360, 240, "#8A3DF5", 0.7);
    P.glow(640, 250, 260, 110, "#FF9AC8", 0.35);
    P.stars(420, 6, 900);
}

const blue = {
    rim: ["#FFFFFF", "#8AF0FF", "#2F9AE8"],
    face: ["#2FB4F0", "#3A4FD6", "#22168A"],
    ground: ["#6A50D0", "#2A1678"],
    top: ["#3FC4E8", "#D8FFFF"],
    light: "#7AE8FF"
};
const violet = { ...blue, rim: ["#FFFFFF", "#E0A8FF", "#8A3DF5"], face: ["#B45CF5", "#7A2BC8", "#3A1494"], top: ["#7A5AE0", "#D0C0FF"], light: "#B48AFF" };

exports[at("header")] = P.backdrop(() => {
    sky();
    planet(596, 222, 92, ["#FFD08A", "#FF7A6A", "#B42F9A"], "#FFD9C0");
    planet(984, 214, 44, ["#B8FBFF", "#2FB4E8", "#3A2FC0"]);
    P.glow(640, 690, 1000, 110, "#7AE8FF", 0.6);
    P.curve([-220, 716, 300, 630, 980, 630, 1500, 716, 1500, 716, 1500, 740, 1500, 740, 1500, 740, -220, 740, -220, 740],
        P.down(650, 720, ["#8A78E8", "#3A2498"]));
    for (const [cx, cy, r] of [[350, 700, 44], [500, 678, 24], [780, 680, 30], [900, 706, 46], [1130, 700, 26]]) {
        P.oval(cx, cy + 2, r + 3, r * 0.24, P.alpha("#C4B8FA", 0.6));
        P.oval(cx, cy, r, r * 0.21, P.down(cy - 8, cy + 8, ["#22126A", "#4A34AE"]));
    }
    way(SMALL, "#8AF0FF", "#D8FFFF");
    saucer();
    grounds(SMALL, rock, blue, violet);
    P.kit("1f680", 1190, 620, 104, { turn: -6, shadow: 4 });
    P.kit("2604-fe0f", 1130, 136, 76);
    P.sparkles([[350, 150, 11], [846, 136, 11], [420, 592, 9], [790, 590, 12]], "#B8FBFF");
}, { wide: true });

for (const size of ["small", "big"]) {
    exports[at(`card_${size}_c1`)] = step(blue);
    exports[at(`card_${size}_c2`)] = step(violet);
}
exports[at("arrow")] = arrow(["#C8FFFF", "#2FB4F0"], "#14106A");
exports[at("progress-currency")] = P.picture(120, 120, () => P.kit("2b50", 60, 60, 112, { shadow: 3 }));
exports[at("footer_icon")] = P.picture(140, 140, () => P.kit("1f6f8", 70, 70, 130, { shadow: 3 }));
exports[at("tile")] = P.picture(180, 180, () => {
    P.kit("1fa90", 100, 74, 130, { shadow: 3 });
    P.kit("1f6f8", 72, 118, 108, { shadow: 4 });
});
for (const [language, words] of Object.entries(NAMES)) {
    exports[at(`headline_${language}`)] = headline(words, GOLD, "#4A1296");
    exports[at(`lobbyteaser_${language}`)] = poster(words, GOLD, "#4A1296", () => {
        P.rect(0, 0, 360, 200, P.down(0, 200, ["#1B1070", "#5A1FA8"]));
        P.glow(180, 80, 200, 100, "#D63FC4", 0.7);
        for (const i of P.range(70)) P.disc(P.rnd(0, 360), P.rnd(0, 200), P.rnd(0.5, 1.8), "#FFFFFF");
        P.kit("1fa90", 266, 62, 96);
        P.kit("1f6f8", 100, 66, 104, { turn: -6 });
    });
}
