const P = require("paint");

exports["registration/backdrop"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 720, ["#5A2BC4", "#D8489E", "#FF9A7A", "#FFE0A0"]));
    P.glow(320, 340, 460, 400, "#FFF0B8", 0.7);
    P.confetti(70, 0, 60, 1280, 520);
    P.heap(300, 760, 520, 130, 26, 3);
    P.heap(1060, 770, 420, 100, 26, 5);
    P.headShade("#2A0F66", 0.7);
});

exports["registration/letter"] = P.picture(520, 470, () => {
    P.glow(260, 250, 240, 210, "#FFF6C8", 0.8);
    for (const i of P.range(15)) {
        const angle = Math.PI * (1.04 + (0.92 * i) / 14), reach = i % 2 ? 160 : 218;
        P.chip(260 + Math.cos(angle) * reach, 262 + Math.sin(angle) * reach, i % 2 ? 27 : 35, 0.55 + (i % 3) * 0.2, i * 40, i % 4);
    }
    P.heap(260, 230, 130, 100, 26, 2);
    P.kit("1f48c", 260, 300, 350, { turn: -6, shadow: 8 });
    P.sparkles([[60, 300, 20], [470, 320, 16], [130, 50, 14], [420, 60, 20]]);
});

exports["registration/plate"] = P.picture(480, 124, () => {
    P.box(0, 8, 480, 116, 34, "#8A4304");
    P.box(0, 0, 480, 116, 34, P.gold(0, 116));
    P.box(16, 16, 448, 84, 22, P.down(16, 100, ["#4A0F5C", "#8A1C74"]));
    for (const i of P.range(12)) for (const y of [8, 108]) P.bulb(42 + i * 36, y, 3.4, true);
});
